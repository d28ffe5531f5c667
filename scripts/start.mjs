/*
 * Installs the packages, builds the browser app and then runs the backend as a child process,
 * passing on arguments and signals.
 */
import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { fail, installPackages } from './lib/install.mjs';
import { root } from './lib/root.mjs';

installPackages();
/**
 * Imported only now, because a static import would be loaded before installPackages has run.
 */
const { buildWeb } = await import('./lib/webBuild.mjs');
const { code, output } = await buildWeb();
if (code !== 0) fail(`${output}\nThe browser app could not be built; the messages above say why.`);

const server = spawn(
  process.execPath,
  ['--import', 'tsx', join(root, 'backend', 'serve.ts'), ...process.argv.slice(2)],
  {
    cwd: root,
    stdio: 'inherit',
  },
);
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
// A child ended by a signal has a null status, which becomes 0 here.
server.on('exit', (status) => process.exit(status ?? 0));
