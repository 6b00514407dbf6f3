import { spawn } from 'node:child_process';

const SIGNALS = ['SIGINT', 'SIGTERM', 'SIGHUP'];

/**
 * Runs a command to its end and answers with its status. A signal to end goes to the command, and
 * once that has ended, so does this. Commands are named as npm finds them: `npx` would put a shell
 * between, which keeps the signal to itself.
 *
 * @param {string} command
 * @param {string[]} args
 * @param {import('node:child_process').SpawnOptions} [options]
 * @returns {Promise<number>}
 */
export function runCommand(command, args, options) {
  const child = spawn(command, args, { stdio: 'inherit', ...options });
  let isEnding = false;
  const pass = (signal) => {
    isEnding = true;
    child.kill(signal);
  };
  SIGNALS.forEach((signal) => process.on(signal, pass));
  return new Promise((resolve, reject) => {
    child.on('error', reject);
    child.on('close', (status) => {
      SIGNALS.forEach((signal) => process.off(signal, pass));
      if (isEnding) process.exit(status ?? 1);
      resolve(status ?? 1);
    });
  });
}
