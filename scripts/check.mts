/*
 * Runs the project's checks side by side, each as an npx process of its own, and prints a check's
 * result as soon as it ends. A failing check doesn't stop the others, so one run shows what is
 * wrong in all of them. The process ends with 0 when all have passed, else with 1.
 */
import { spawn } from 'node:child_process';

const sources = ['tavro_library', 'src', 'sandbox', 'scripts', 'e2e', 'index.ts'];

const checks: Record<string, string[]> = {
  types: ['tsc', '--noEmit'],
  'types for portals': ['tsc', '--noEmit', '-p', 'tavro_library/types.json'],
  lint: ['eslint', '--max-warnings', '0', '.'],
  format: ['prettier', '--check', '--log-level', 'warn', '.'],
  'import rules': ['depcruise', '--config', '.dependency-cruiser.js', ...sources],
  texts: ['tsx', 'scripts/checkTexts.mts'],
};

/** What a check printed, and whether it passed. */
function runCheck(command: string[]): Promise<{ passed: boolean; output: string }> {
  const child = spawn('npx', command, { stdio: ['ignore', 'pipe', 'pipe'] });
  let output = '';
  child.stdout.on('data', (text) => (output += text));
  child.stderr.on('data', (text) => (output += text));
  // Waits for "close", when both streams have ended, so that no output is cut off. A check killed
  // by a signal closes with null and counts as failed.
  return new Promise((resolve) =>
    child.on('close', (code) => resolve({ passed: code === 0, output })),
  );
}

const results = await Promise.all(
  Object.entries(checks).map(async ([name, command]) => {
    const { passed, output } = await runCheck(command);
    console.log(passed ? `✓ ${name}` : `✗ ${name}\n${output}`);
    return passed;
  }),
);
process.exit(results.every(Boolean) ? 0 : 1);
