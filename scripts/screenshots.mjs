/**
 * Takes screenshots of the matching stops: `phone` and `tablet` in a browser, the others as a phone
 * lays them out. CONTRIBUTING.md lists the variants.
 *
 * npm run screenshots -- [variant,…|all] [pattern of stop names]
 */
import { once } from 'node:events';
import { runTool } from './runTool.mjs';

const [names = 'all', pattern = ''] = process.argv.slice(2);
const all = ['phone', 'tablet', 'android', 'ios', 'android-tablet', 'ios-tablet'];
const variants = names === 'all' ? all.flatMap(name => [name, `${name}-arabic`]) : names.split(',');
const inBrowser = variants.filter(name => /^(phone|tablet)/.test(name));

for (const variant of variants.filter(name => !inBrowser.includes(name))) {
  const [platform] = variant.split('-');
  const args = [
    'e2e/stops',
    ...['--config', 'e2e/native/jest.config.js', '--selectProjects', platform],
  ];
  const jest = runTool('jest/bin/jest.js', [...args, '--silent', '--testNamePattern', pattern], {
    env: { SCREENSHOT_VARIANT: variant },
    stdio: 'inherit',
  });
  const [code] = await once(jest, 'exit');
  if (code !== 0) process.exitCode = 1;
}
if (inBrowser.length > 0) {
  process.argv.splice(2, Number.POSITIVE_INFINITY, 'screenshots.ts', inBrowser.join(), pattern);
  await import('./browse.mjs');
}
