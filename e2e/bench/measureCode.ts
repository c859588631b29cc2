import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { startHarness } from '../harness';
import type { Measurement } from './types';

const root = join(__dirname, '..', '..');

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

/** Measures how much code a browser loads and runs before the first card. */
export async function measureCode(): Promise<Measurement[]> {
  return [
    {
      name: 'Scripts before the first card, gzipped',
      value: measureInitialScriptSize(),
      unit: 'kB',
      target: 700,
    },
    { name: 'Modules run before the first card', value: await countFirstModules(), unit: '' },
  ];
}
