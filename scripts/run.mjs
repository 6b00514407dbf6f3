// Runs one of the project's commands, installing the packages first when they are missing or older
// than the lock file. Needs nothing but Node, so that every command works on a fresh clone.
import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, rmdirSync, statSync, utimesSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');
const lockFile = join(root, 'package-lock.json');
const installedMark = join(root, 'node_modules', '.package-lock.json');
const installing = join(root, '.installing');
const ABANDONED_AFTER = 10 * 60_000;

const isInstalled = () =>
  existsSync(installedMark) && statSync(installedMark).mtimeMs >= statSync(lockFile).mtimeMs;

/**
 * Runs a command to its end. A signal to end goes to the command, which then ends this too. It comes
 * from npm, which starts this with `exec`: a shell between the two would keep it to itself.
 */
function run(command, args) {
  const child = spawn(command, args, { cwd: root, stdio: 'inherit' });
  const signals = ['SIGINT', 'SIGTERM', 'SIGHUP'];
  const pass = (signal) => child.kill(signal);
  signals.forEach((signal) => process.on(signal, pass));
  return new Promise((resolve) => {
    child.on('close', (status) => {
      signals.forEach((signal) => process.off(signal, pass));
      resolve(status ?? 1);
    });
  });
}

/** True for the one process that may install; others wait until it has ended. */
function takeTurn() {
  try {
    mkdirSync(installing);
    return true;
  } catch {
    if (Date.now() - statSync(installing, { throwIfNoEntry: false })?.mtimeMs > ABANDONED_AFTER)
      rmdirSync(installing);
    return false;
  }
}

while (!isInstalled()) {
  if (!takeTurn()) {
    await wait(500);
    continue;
  }
  console.log('Installing packages …');
  const status = await run('npm', ['ci', '--no-audit', '--no-fund']);
  rmdirSync(installing);
  if (status !== 0) process.exit(status);
  const now = new Date();
  utimesSync(installedMark, now, now);
}

const [task, ...args] = process.argv.slice(2);
process.exit(
  await run(process.execPath, ['--import', 'tsx', join('scripts', `${task}.mts`), ...args]),
);
