/*
 * Builds the app and the bare page, finds a browser, then runs the TypeScript measurements with
 * the same arguments and ends with their exit status.
 */
import { spawn } from 'node:child_process';
import { ensureChromium } from './lib/chromium.mjs';
import { fail, installPackages } from './lib/install.mjs';
import { root } from './lib/root.mjs';

installPackages();
const { buildBarePage, buildWeb } = await import('./lib/webBuild.mjs');
for (const build of [buildWeb, buildBarePage]) {
  const { code, output } = await build();
  if (code !== 0) fail(output);
}
const chromium = ensureChromium();
if (!chromium) fail('Chromium is missing. Install it (Debian: apt-get install chromium) or set CHROMIUM.');
// A child ended by a signal has no status, so that counts as 1.
spawn(process.execPath, ['--import', 'tsx', 'scripts/measure.ts', ...process.argv.slice(2)], {
  cwd: root,
  stdio: 'inherit',
  env: { ...process.env, CHROMIUM: chromium },
}).on('exit', (status) => process.exit(status ?? 1));
