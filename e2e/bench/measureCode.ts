import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { startHarness } from '../harness';
import type { Measurement } from './types';

const root = join(__dirname, '..', '..');
const MEGABYTE = 1024 ** 2;

/** Builds the native bundle and returns its size in MB. */
function measureNativeBundleSize(): number {
  const folder = join('dist', 'bench', 'phone');
  rmSync(join(root, folder), { recursive: true, force: true });
  const cli = join(root, 'node_modules', 'expo', 'bin', 'cli');
  execFileSync(process.execPath, [cli, 'export', '--platform', 'android', '--output-dir', folder], {
    cwd: root,
    env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  const scripts = join(root, folder, '_expo', 'static', 'js', 'android');
  const sizes = readdirSync(scripts).map(name => statSync(join(scripts, name)).size);
  return Math.max(...sizes) / MEGABYTE;
}

/** The gzipped size, in kB, of the scripts that index.html loads; the chunks follow later. */
function measureInitialScriptSize(): number {
  const web = join(root, 'dist', 'web');
  const scripts = readFileSync(join(web, 'index.html'), 'utf8').matchAll(/src="([^"]+\.js)"/g);
  const sizes = [...scripts].map(([, path = '']) => gzipSync(readFileSync(join(web, path))).length);
  return sizes.reduce((sum, size) => sum + size, 0) / 1000;
}

/** Counts the modules evaluated before the first card's image appears. */
async function countFirstModules(): Promise<number> {
  const harness = await startHarness('globalThis.modulesRun = 0');
  try {
    const page = await harness.browser.newPage();
    await page.route('**/*.js', async route => {
      const response = await route.fetch();
      const script = await response.text();
      const body = script.replace(/^__d\(function\([^)]*\)\{/gm, '$&modulesRun++;');
      await route.fulfill({ response: response, body });
    });
    await page.goto(harness.origin);
    await page.locator('img[src*="/wide/"]').first().waitFor({ state: 'attached' });
    return await page.evaluate('modulesRun');
  } finally {
    await harness.close();
  }
}

/** Measures the bundle size and how much code runs before the first card. */
export async function measureCode(): Promise<Measurement[]> {
  return [
    { name: 'The phone bundle', value: measureNativeBundleSize(), unit: 'MB' },
    {
      name: 'Scripts before the first card, gzipped',
      value: measureInitialScriptSize(),
      unit: 'kB',
      target: 700,
    },
    { name: 'Modules run before the first card', value: await countFirstModules(), unit: '' },
  ];
}
