// npm test                       everything
// npm test -- lint phones        only these steps: types, lint, format, unit, phones, flows
// npm test -- app/cards quiz     only the test files whose path contains one of these words
import { globSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, sep } from 'node:path';

import { buildPhones, buildWeb } from './build.ts';
import { type Outcome, root, runNode, stopAll, tools } from './processes.ts';
import { type TestCounts, countTests } from './testSummary.ts';

type Result = TestCounts & { output: string };

const check = ({ ok, output }: Outcome): Result => ({ passed: ok ? 1 : 0, failed: ok ? 0 : 1, output });

async function vitest(args: string[]): Promise<Result> {
  const folder = mkdtempSync(join(tmpdir(), 'kovira-report-'));
  const file = join(folder, 'report.json');
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${file}`];
  const { ok, output } = await runNode([tools.vitest, 'run', ...reporters, ...args]);
  try {
    return { ...countTests(JSON.parse(readFileSync(file, 'utf8')), ok), output };
  } catch {
    return check({ ok: false, output });
  } finally {
    rmSync(folder, { recursive: true });
  }
}

/** Test files, and the builds that they need. */
const builds = {
  'tests/{*,editor/*}.test.ts': [() => buildWeb('app')],
  'tests/gallery/*.test.ts': [() => buildWeb('gallery')],
  'tests/phone/*.test.ts': [buildPhones],
};

async function afterBuilding(needed: (() => Promise<Outcome>)[], args: string[]): Promise<Result> {
  // One after the other: the second build reuses the first one's cache.
  for (const build of needed) {
    const outcome = await build();
    if (!outcome.ok) return check(outcome);
  }
  return vitest(args);
}

const steps: Record<string, () => Promise<Result>> = {
  types: () => runNode([tools.tsc, '--noEmit']).then(check),
  lint: () => runNode([tools.oxlint]).then(check),
  format: () => runNode([tools.prettier, '--check', '.']).then(check),
  unit: () => vitest(['--project=app', '--project=server', '--maxWorkers=4']),
  phones: () => afterBuilding(builds['tests/phone/*.test.ts'], ['--project=phones']),
  flows: () =>
    afterBuilding(
      [() => buildWeb('app'), () => buildWeb('gallery')],
      ['--project=flows', '--maxWorkers=75%'],
    ),
};

function chooseSteps(words: string[]): typeof steps {
  if (words.length === 0) return steps;
  const chosen = Object.fromEntries(Object.entries(steps).filter(([name]) => words.includes(name)));
  // On Windows, users type either slash, but `globSync` returns backslashes.
  // Vitest ignores upper and lower case, too.
  const plain = (path: string) => path.replaceAll(sep, '/').toLowerCase();
  const filters = words.filter((word) => !(word in steps)).map(plain);
  if (filters.length > 0) {
    const isChosen = (file: string) => filters.some((word) => plain(file).includes(word));
    const needed = Object.entries(builds).flatMap(([files, own]) =>
      globSync(files, { cwd: root }).some(isChosen) ? own : [],
    );
    chosen[filters.join(' ')] = () => afterBuilding(needed, filters);
  }
  return chosen;
}

for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => stopAll(1));
const chosen = Object.entries(chooseSteps(process.argv.slice(2)));
console.log(`Running side by side: ${chosen.map(([name]) => name).join(', ')}`);

const total: TestCounts = { passed: 0, failed: 0 };
await Promise.all(
  chosen.map(async ([name, run]) => {
    const { passed, failed, output } = await run();
    if (failed > 0) console.log(output);
    const verdict = failed > 0 ? `FAILED (${failed} of ${passed + failed})` : `ok (${passed})`;
    console.log(`${name}: ${verdict} after ${Math.round(process.uptime())} s`);
    total.passed += passed;
    total.failed += failed;
  }),
);
console.log(`${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed > 0 ? 1 : 0;
