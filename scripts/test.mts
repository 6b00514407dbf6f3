// Library, component and browser tests. Arguments choose files, as `npm test -- session`.
import { readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { runCommand } from './runCommand.mjs';

interface Counts {
  passed: number;
  failed: number;
}

const wanted = process.argv.slice(2);
/**
 * The process id keeps the reports of two runs at the same time apart.
 */
const report = (name: string) => join(tmpdir(), `tavro-${name}-${process.pid}.json`);

function readReport<Report>(file: string, count: (report: Report) => Counts): Counts {
  try {
    return count(JSON.parse(readFileSync(file, 'utf8')) as Report);
  } catch {
    // A runner that broke off before writing its report counts as one failure, so the run can't
    // end as passed.
    return { passed: 0, failed: 1 };
  } finally {
    rmSync(file, { force: true });
  }
}

const unitReport = report('unit');
// The status is left aside, here and for the browser tests: the report decides, and both kinds run
// even if the first fails.
await runCommand('jest', ['--json', '--outputFile', unitReport, '--passWithNoTests', ...wanted]);
/**
 * A run can fail with no failed test, as when a test file doesn't load: max(0, 1) still counts
 * one.
 */
const unit = readReport<{ numPassedTests: number; numFailedTests: number; success: boolean }>(
  unitReport,
  ({ numPassedTests, numFailedTests, success }) => ({
    passed: numPassedTests,
    failed: success ? 0 : Math.max(numFailedTests, 1),
  }),
);

const browserReport = report('browser');
await runCommand('playwright', ['test', '--pass-with-no-tests', ...wanted], {
  env: { ...process.env, PLAYWRIGHT_JSON_OUTPUT_FILE: browserReport },
});
/**
 * A flaky test passed on a retry and counts as passed. With 10 expected, 1 flaky and 1 error
 * outside the tests, this gives 11 passed and 1 failed.
 */
const browser = readReport<{
  stats: { expected: number; unexpected: number; flaky: number };
  errors: unknown[];
}>(browserReport, ({ stats, errors }) => ({
  passed: stats.expected + stats.flaky,
  failed: stats.unexpected + errors.length,
}));

const failed = unit.failed + browser.failed;
console.log(`\n${unit.passed + browser.passed} passed, ${failed} failed`);
process.exit(failed === 0 ? 0 : 1);
