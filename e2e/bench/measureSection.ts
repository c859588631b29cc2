import { chromium } from 'playwright-core';
import { findBrowser } from '../../scripts/browser.mjs';
import { buildScript } from './buildScript';
import { getMedian } from './getMedian';
import type { Measurement } from './types';

const SIZES = [100, 1000, 10_000];
async function timeSections(): Promise<number[][]> {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const page = await browser.newPage();
    await page.addScriptTag({ path: buildScript('timeSections.ts') });
    return await page.evaluate(`timeSections(${JSON.stringify(SIZES)})`);
  } finally {
    await browser.close();
  }
}

/** The cost per record must not depend on the section's size. */
export async function measureSection(): Promise<Measurement[]> {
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
