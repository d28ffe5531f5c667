import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { installPackages } from './lib/install.mjs';
import { root } from './lib/root.mjs';
import { run } from './lib/run.mjs';

installPackages();
const { buildWeb, exportApp } = await import('./lib/webBuild.mjs');
const { ensureChromium } = await import('./lib/chromium.mjs');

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
  const seconds = ((Date.now() - started) / 1000).toFixed(1);
  console.log(`${good ? '✓' : '✗'} ${name} (${seconds} s)`);
  if (!good) console.log(output);
  return good;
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

const chromium = ensureChromium();
const browserTestFiles = readdirSync(join(root, 'e2e'))
  .filter((name) => name.endsWith('.e2e.ts'))
  .map((name) => join('e2e', name));

const mainRoads = ['login', 'cart', 'quickOrder', 'checkout'];

function browserTests(name, files, settings) {
  if (!chromium) {
    const output = 'Chromium is missing. Install it (Debian: apt-get install chromium) or set CHROMIUM.';
    return check(name, Promise.resolve({ code: 1, output }));
  }
  const options = ['--test-reporter=spec', '--test-timeout=600000', '--test-force-exit'];
  const command = run('npx', ['tsx', '--test', ...options, ...files], { CHROMIUM: chromium, ...settings });
  return check(name, command, nodeCount);
}

async function bundles() {
  const isBuilt = await check('browser bundle', buildWeb());
  await check('Android and iOS bundles', exportApp(['android', 'ios'], join(root, 'dist', 'native')));
  return isBuilt;
}

const [isBuilt] = await Promise.all([
  bundles(),
  check('type check', run('npx', ['tsc', '--noEmit'])),
  check('lint', run('npx', ['biome', 'ci', '--colors=off', '--error-on-warnings', '.'])),
  check('unit and component tests', run('npx', ['jest']), jestCount),
]);
// These come last and alone: they use the app in real time, as a cashier does.
if (isBuilt) {
  await browserTests('browser tests', browserTestFiles);
  // Each road meets other gaps.
  const rough = (road, turn) =>
    browserTests(`${road}, with a backend that leaves out what it may`, [join('e2e', `${road}.e2e.ts`)], {
      ROUGH: String(turn),
    });
  await Promise.all(mainRoads.map(rough));
}

console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed === 0 ? 0 : 1);
