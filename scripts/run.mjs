// Runs one of the project's commands, installing the packages first when they are missing or older
// than the lock file. Needs nothing but Node, so that every command works on a fresh clone. npm starts
// it with `exec`: a shell between the two would keep a signal to end to itself.
import { existsSync, mkdirSync, rmdirSync, statSync, utimesSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import { runCommand } from './runCommand.mjs';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');
const lockFile = join(root, 'package-lock.json');
const installedMark = join(root, 'node_modules', '.package-lock.json');
const installing = join(root, '.installing');
const ABANDONED_AFTER = 10 * 60_000;

const isInstalled = () =>
  existsSync(installedMark) && statSync(installedMark).mtimeMs >= statSync(lockFile).mtimeMs;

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
  const endTurn = () => rmdirSync(installing);
  process.on('exit', endTurn);
  const status = await runCommand('npm', ['ci', '--no-audit', '--no-fund'], { cwd: root });
  process.off('exit', endTurn);
  endTurn();
  if (status !== 0) process.exit(status);
  const now = new Date();
  utimesSync(installedMark, now, now);
}

const [task, ...args] = process.argv.slice(2);
const command = ['--import', 'tsx', join('scripts', `${task}.mts`), ...args];
// Our own commands read the library's sources; plain Node gets what was made of them at the install.
const options = `${process.env.NODE_OPTIONS ?? ''} --conditions=tavro-source`;
const env = { ...process.env, NODE_OPTIONS: options };
process.exit(await runCommand(process.execPath, command, { cwd: root, env }));
