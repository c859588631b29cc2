import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { findBrowser } from '../../scripts/browser.mjs';
import type { Measurement } from './types';

const SIZES = [100, 1000, 10_000];
const root = join(__dirname, '..', '..');
const script = join(root, 'dist', 'bench', 'timeSections.js');

/** Builds the script as the application is built. */
function buildScript(): void {
  const cli = join(root, 'node_modules', 'expo', 'bin', 'cli');
  const entry = join(__dirname, 'timeSections.ts');
  const what = ['--platform', 'web', '--dev', 'false', '--entry-file', entry];
  execFileSync(process.execPath, [cli, 'export:embed', ...what, '--bundle-output', script], {
    cwd: root,
    env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}

async function timeSections(): Promise<number[][]> {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const page = await browser.newPage();
    await page.addScriptTag({ path: script });
    return await page.evaluate(`timeSections(${JSON.stringify(SIZES)})`);
  } finally {
    await browser.close();
  }
}

function getMedian(values: number[]): number {
  const sorted = [...values].sort((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? 0;
}

/** A record must cost the same in a section of any size. */
export async function measureSection(): Promise<Measurement[]> {
  buildScript();
  const medians = (await timeSections()).map(getMedian);
  const [fastest, slowest] = [Math.min(...medians), Math.max(...medians)];
  return [
    ...SIZES.map((size, index) => ({
      name: `Storing and reading back a section of ${size} records`,
      value: medians[index] ?? 0,
      unit: 'µs a record',
    })),
    {
      name: 'The most that these differ',
      value: (slowest / fastest - 1) * 100,
      unit: '%',
      target: 20,
    },
  ];
}
