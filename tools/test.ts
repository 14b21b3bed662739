import { spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';

/** What vitest's JSON report says; a file that could not be loaded fails without having tests. */
interface Report {
  numPassedTests: number;
  numFailedTests: number;
  testResults: { name: string; status: string; assertionResults: TestResult[] }[];
}
interface TestResult {
  status: string;
  fullName: string;
  /** Those of a first try, too, when the second one passed. */
  failureMessages: string[];
}
interface Result {
  passed: number;
  failed: number;
  /** The tests that passed only at their second try, each with its first error. */
  lucky: string[];
}

const folder = mkdtempSync(join(tmpdir(), 'selvo-tests-'));
const filters = process.argv.slice(2);

/** Runs the tests of one configuration and counts them; whatever else went wrong counts as one failure. */
function run(config: string): Result {
  const report = join(folder, 'report.json');
  rmSync(report, { force: true });
  const vitest = ['node_modules/vitest/vitest.mjs', 'run', '--config', config, '--passWithNoTests'];
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${report}`];
  const { status } = spawnSync(process.execPath, [...vitest, ...reporters, ...filters], { stdio: 'inherit' });
  try {
    const { numPassedTests, numFailedTests, testResults }: Report = JSON.parse(readFileSync(report, 'utf8'));
    const broken = testResults.filter((file) => file.status === 'failed' && !file.assertionResults.length).length;
    const lucky = testResults.flatMap(({ name, assertionResults }) =>
      assertionResults
        .filter((test) => test.status === 'passed' && test.failureMessages.length)
        .map((test) => `${relative('', name)}: ${test.fullName}\n${test.failureMessages[0]}`),
    );
    return { passed: numPassedTests, failed: Math.max(numFailedTests + broken, status ? 1 : 0), lucky };
  } catch {
    return { passed: 0, failed: 1, lucky: [] };
  }
}

const results = ['vitest.config.ts', 'tests/vitest.journeys.config.ts'].map(run);
rmSync(folder, { recursive: true });
const passed = results.reduce((sum, result) => sum + result.passed, 0);
const failed = results.reduce((sum, result) => sum + result.failed, 0);
const nothing = `No test has "${filters.join('" or "')}" in its path.`;
console.log(passed || failed || !filters.length ? `${passed} passed, ${failed} failed` : nothing);
for (const test of results.flatMap(({ lucky }) => lucky)) console.log(`\nPassed only at its second try: ${test}`);
process.exitCode = failed || !passed ? 1 : 0;
