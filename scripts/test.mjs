import { readdirSync, statSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { installPackages } from './lib/install.mjs';
import { root } from './lib/root.mjs';
import { run } from './lib/run.mjs';

installPackages();
const { buildNative, buildWeb } = await import('./lib/webBuild.mjs');
const { ensureChromium } = await import('./lib/chromium.mjs');

const chromium = ensureChromium();
let passed = 0;
let failed = 0;

/** Runs one check. `count` reads the numbers of a test runner's own report; other checks count as one. */
async function check(name, work, count = () => undefined) {
  const started = Date.now();
  const { code, output } = await work;
  const counted = count(output);
  const good = code === 0 && counted?.passed !== 0;
  passed += counted ? counted.passed : Number(good);
  failed += Math.max(counted?.failed ?? 0, Number(!good));
  const seconds = (Date.now() - started) / 1000;
  console.log(`${good ? '✓' : '✗'} ${name} (${seconds.toFixed(1)} s)`);
  if (!good) console.log(output);
  return { isGood: good, output, seconds };
}

const numberAfter = (output, pattern) => Number(output.match(pattern)?.[1] ?? 0);
const jestCount = (output) => ({
  passed: numberAfter(output, /^Tests:.*?(\d+) passed/m),
  failed: numberAfter(output, /^Tests:.*?(\d+) failed/m),
});
const nodeCount = (output) => ({
  passed: numberAfter(output, /^\S* ?pass (\d+)$/m),
  failed: numberAfter(output, /^\S* ?fail (\d+)$/m),
});

/** Jest names the files that took long. */
const slowUnitTests = ({ output }) =>
  [...output.matchAll(/^(?:PASS|FAIL) .*?(\S+) \(([\d.]+) s\)$/gm)].map(([, name, seconds]) => ({
    name,
    seconds: Number(seconds),
  }));

function tellSlowest(files) {
  const slowest = files.sort((a, b) => b.seconds - a.seconds).slice(0, 5);
  const told = slowest.map(({ name, seconds }) => `${name} ${Math.round(seconds)} s`);
  if (told.length > 0) console.log(`  The slowest: ${told.join(', ')}`);
}

const browserTests = readdirSync(join(root, 'e2e'))
  .filter((name) => name.endsWith('.e2e.ts'))
  .map((name) => ({ name: `e2e/${name}`, file: join('e2e', name), settings: {} }));

/** The main roads again, with a backend that leaves out what it may: something else in each file. */
const roughTests = ['login', 'cart', 'quickOrder', 'checkout'].map((name, turn) => ({
  name: `e2e/${name}.e2e.ts with ROUGH=${turn}`,
  file: join('e2e', `${name}.e2e.ts`),
  settings: { ROUGH: String(turn) },
}));

async function runBrowserTests() {
  const options = ['--test-reporter=spec', '--test-timeout=600000', '--test-force-exit'];
  const lengthOf = ({ file }) => statSync(join(root, file)).size;
  // Long ones first, or the last one would run alone.
  const waiting = [...browserTests, ...roughTests].sort((a, b) => lengthOf(b) - lengthOf(a));
  const files = [];
  const work = async () => {
    for (let next = waiting.shift(); next; next = waiting.shift()) {
      const { name, file, settings } = next;
      const command = ['--import', 'tsx', '--test', ...options, file];
      const tests = run(process.execPath, command, { CHROMIUM: chromium, ...settings });
      files.push({ name, ...(await check(name, tests, nodeCount)) });
    }
  };
  // Each has a browser and a backend, and taps in real time: one processor stays free for whatever else there is to do.
  await Promise.all(Array.from({ length: Math.max(1, availableParallelism() - 1) }, work));
  tellSlowest(files);
}

const native = ['Android', 'iOS'].map((name) => check(`${name} bundle`, buildNative(name.toLowerCase())));
const [web, unit] = await Promise.all([
  check('browser bundle', buildWeb()),
  check('unit and component tests', run('npx', ['jest']), jestCount),
  check('type check', run('npx', ['tsc', '--noEmit'])),
  check('lint', run('npx', ['biome', 'ci', '--colors=off', '--error-on-warnings', '.'])),
]);
tellSlowest(slowUnitTests(unit));

// These use the app in real time, as a cashier does. Only what gives way to them may still be going on.
const missing = 'Chromium is missing. Install it (Debian: apt-get install chromium) or set CHROMIUM.';
if (!chromium) await check('browser tests', Promise.resolve({ code: 1, output: missing }));
else if (web.isGood) await runBrowserTests();
await Promise.all(native);

console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed === 0 ? 0 : 1);
