import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './root.mjs';
import { run } from './run.mjs';

export const webFolder = join(root, 'dist', 'web');
const inputs = [
  'app',
  'index.ts',
  'app.config.js',
  'babel.config.js',
  'metro.config.js',
  'public',
  'scripts/lib/sharpWebAssets.cjs',
  'scripts/lib/webBuild.mjs',
  'package-lock.json',
];

/** Builds the browser app with its component gallery. */
export const buildWeb = () =>
  unlessBuilt('web', async () => {
    console.log('Building the browser app …');
    const result = await exportApp('web', webFolder);
    if (result.code === 0) putOffSharedCode(join(webFolder, 'index.html'));
    return result;
  });

/** Builds the page that `npm run measure` compares the app with. Nothing that makes the app faster changes it. */
export const buildBarePage = () =>
  unlessBuilt('bare', () => exportApp('web', join(root, 'dist', 'bare'), ['--', 'scripts/barePage']), [
    'scripts/barePage/app.json',
    'scripts/barePage/index.tsx',
    'package-lock.json',
  ]);

/** Builds the scripts of the app for phones, to see that it can be done. Nobody waits for them, so they give way. */
export const buildNative = (platform) =>
  unlessBuilt(platform, () =>
    exportApp(platform, join(root, 'dist', platform), ['--max-workers', '2'], true),
  );

/** Nothing is built again while all that it's made of is as it was. */
async function unlessBuilt(platform, build, madeOf = inputs) {
  const stamp = join(root, 'dist', `${platform}-build`);
  const state = fingerprint(madeOf);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === state) return { code: 0, output: 'up to date' };
  const result = await build();
  if (result.code === 0) {
    mkdirSync(join(root, 'dist'), { recursive: true });
    writeFileSync(stamp, state);
  }
  return result;
}

function exportApp(platform, folder, options = [], givesWay = false) {
  const args = ['expo', 'export', '-p', platform, '--output-dir', folder, ...options];
  const settings = { EXPO_PUBLIC_GALLERY: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' };
  return run('npx', args, settings, givesWay);
}

/** The page names the file of shared code instead of loading it: see `app/platform/sharedCode`. */
function putOffSharedCode(page) {
  const script = /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/;
  writeFileSync(page, readFileSync(page, 'utf8').replace(script, '<meta name="shared-code" content="$1">'));
}

function fingerprint(madeOf) {
  const hash = createHash('sha256');
  for (const [name, value] of Object.entries(process.env).sort()) {
    if (name.startsWith('EXPO_PUBLIC_')) hash.update(`${name}=${value}\n`);
  }
  const visit = (path) => {
    const file = statSync(join(root, path));
    if (file.isDirectory()) for (const name of readdirSync(join(root, path)).sort()) visit(join(path, name));
    // Tests are no part of the app.
    else if (!/\.test\.tsx?$/.test(path)) hash.update(`${path} ${file.mtimeMs} ${file.size}\n`);
  };
  madeOf.forEach(visit);
  return hash.digest('hex');
}
