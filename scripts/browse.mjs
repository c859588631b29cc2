/** Builds the web app and runs a script from `e2e` against it, forwarding extra arguments. */
import { once } from 'node:events';
import { join } from 'node:path';
import { findBrowser } from './browser.mjs';
import { runTool } from './runTool.mjs';

const [script, ...given] = process.argv.slice(2);

async function run(command, args, stdio) {
  const env = { CHROMIUM_PATH: findBrowser(), CI: '1' };
  const [code] = await once(runTool(command, args, { env, stdio }), 'exit');
  if (code !== 0) process.exit(code ?? 1);
}

console.log('Building the page …');
const folder = join('dist', 'web');
await run(
  'expo/bin/cli',
  ['export', '--platform', 'web', '--output-dir', folder],
  ['ignore', 'ignore', 'inherit'],
);
await run('tsx/dist/cli.mjs', [join('e2e', script), ...given], 'inherit');
