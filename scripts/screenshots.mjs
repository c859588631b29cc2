/**
 * Takes screenshots of the matching stops: `phone` and `tablet` in a browser, `android` and `ios` as
 * a phone lays them out. See CONTRIBUTING.md for the other variants.
 *
 * npm run screenshots -- [variant,…|all] [pattern of stop names]
 */
import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { root } from './runTool.mjs';

const [names = 'all', pattern = ''] = process.argv.slice(2);
const all = ['phone', 'tablet', 'android', 'ios', 'android-tablet', 'ios-tablet'];
const variants = names === 'all' ? all.flatMap(name => [name, `${name}-arabic`]) : names.split(',');
const isNative = name => /^(android|ios)/.test(name);

function run(args, env) {
  const options = { cwd: root, env: { ...process.env, ...env }, stdio: 'inherit' };
  if (spawnSync(process.execPath, args, options).status !== 0) process.exitCode = 1;
}

const browserVariants = variants.filter(name => !isNative(name));
if (browserVariants.length > 0) {
  run([join('scripts', 'browse.mjs'), 'screenshots.ts', browserVariants.join(), pattern]);
}
for (const variant of variants.filter(isNative)) {
  const platform = variant.split('-')[0];
  const jest = ['node_modules/jest/bin/jest.js', '--config', 'e2e/native/jest.config.js'];
  const options = [
    '--forceExit',
    '--silent',
    '--verbose=false',
    '--selectProjects',
    platform,
    '--testNamePattern',
    pattern,
  ];
  run([...jest, ...options], { SCREENSHOT_VARIANT: variant });
}
