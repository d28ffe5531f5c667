/*
 * Runs npm ci only when the lock file differs from the one last installed. A hash of the lock
 * file, kept inside node_modules, remembers that one, and it disappears together with the packages
 * when the folder is deleted.
 */
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './root.mjs';

const stamp = join(root, 'node_modules', '.installed-lock');

/** Installs the packages of the lock file, unless they are there already. */
export function installPackages() {
  const [major] = process.versions.node.split('.').map(Number);
  if (major < 20) fail(`Node 20 or later is needed; this is ${process.version}.`);
  const wanted = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;
  console.log('Installing packages …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  // A status of null, when npm couldn't even start, counts as failure too. As fail ends the
  // process, the stamp is written only after a success, and a failed run is tried again next time.
  if (status !== 0) fail('The packages could not be installed; npm says why above.');
  mkdirSync(join(root, 'node_modules'), { recursive: true });
  writeFileSync(stamp, wanted);
}

export function fail(message) {
  console.error(message);
  process.exit(1);
}
