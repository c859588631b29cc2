/** Runs every check that must pass before a change lands; independent checks run in parallel. */
import { readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { findBrowser } from './browser.mjs';
import { root, runTool } from './runTool.mjs';

const results = [];
// Before anything starts: the tests that need it come last.
const browser = findBrowser();

function run(name, command, args, env = {}) {
  const started = Date.now();
  return new Promise(resolve => {
    const child = runTool(command, args, {
      env: { CI: '1', ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    const lines = [];
    child.stdout.on('data', chunk => lines.push(chunk));
    child.stderr.on('data', chunk => lines.push(chunk));
    child.on('exit', code => {
      const passed = code === 0;
      const seconds = ((Date.now() - started) / 1000).toFixed(0);
      console.log(`${passed ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`);
      if (!passed) console.log(Buffer.concat(lines).toString());
      results.push({ name, passed });
      resolve(passed);
    });
  });
}

function bundle(platform) {
  const folder = join('dist', platform);
  rmSync(join(root, folder), { recursive: true, force: true });
  return run(`bundle for ${platform}`, 'expo/bin/cli', [
    'export',
    '--platform',
    platform,
    '--output-dir',
    folder,
  ]);
}

async function bundlesAndE2E() {
  if (await bundle('web')) {
    const testFiles = readdirSync(join(root, 'e2e'))
      .filter(file => file.endsWith('.test.ts'))
      .map(file => join('e2e', file));
    await run(
      'end-to-end tests',
      'tsx/dist/cli.mjs',
      // Unlike the default for a pipe, this reporter repeats the failures at the end.
      ['--test', '--test-concurrency=3', '--test-reporter=spec', ...testFiles],
      { CHROMIUM_PATH: browser },
    );
  }
  await bundle('android');
  await bundle('ios');
}

async function checks() {
  await run('format and lint', '@biomejs/biome/bin/biome', ['check', '.']);
  await run('types', 'typescript/bin/tsc', ['--noEmit']);
  await run('unit tests', 'jest/bin/jest.js', ['--maxWorkers=4']);
  await run('native smoke test', 'jest/bin/jest.js', [
    '--config',
    'e2e/native/jest.config.js',
    '--silent',
  ]);
}

await Promise.all([bundlesAndE2E(), checks()]);
const failed = results.filter(result => !result.passed);
console.log(`\n${results.length - failed.length} passed, ${failed.length} failed`);
process.exit(failed.length ? 1 : 0);
