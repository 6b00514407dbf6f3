import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { startSandbox } from '../sandbox/server';

test('the program that docs/use-the-library.md shows credits a wallet', async () => {
  const sandbox = await startSandbox();
  try {
    const { stdout } = await promisify(execFile)(process.execPath, [
      // The library's sources, which may be newer than what the install made of them.
      ...['--conditions=tavro-source', '--import', 'tsx'],
      'docs/credit-a-wallet.mjs',
      sandbox.address,
    ]);
    expect(stdout).toBe('966500000001 has SAR 25 more\n');
  } finally {
    await sandbox.close();
  }
});
