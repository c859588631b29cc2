/**
 * Installs packages, builds the web app and runs a script from `e2e` against it, forwarding extra
 * arguments.
 */
import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { findBrowser } from './browser.mjs';
import { installPackages, root } from './install.mjs';

const [script, ...given] = process.argv.slice(2);

function run(command, args, stdio) {
  const { status } = spawnSync(process.execPath, [join(root, 'node_modules', command), ...args], {
    cwd: root,
    env: {
      ...process.env,
      CHROMIUM_PATH: findBrowser(),
      CI: '1',
      EXPO_NO_TELEMETRY: '1',
      EXPO_NO_TYPESCRIPT_SETUP: '1',
      EXPO_OFFLINE: '1',
    },
    stdio,
  });
  if (status !== 0) process.exit(status ?? 1);
}

installPackages();
console.log('Building the page …');
run(
  'expo/bin/cli',
  ['export', '--platform', 'web', '--output-dir', join('dist', 'web')],
  ['ignore', 'ignore', 'inherit'],
);
run('tsx/dist/cli.mjs', [join('e2e', script), ...given], 'inherit');
