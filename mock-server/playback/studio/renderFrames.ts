import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { findBrowser } from '../../../scripts/browser.mjs';
import { DEFS, HEIGHT, WIDTH } from './hall';
import type { Shot } from './Shot';

export const RATE = 25;

/** Draws the frame at a given time. */
function draw(shots: readonly Shot[], time: number): string {
  let start = 0;
  for (const { draw, seconds } of shots) {
    if (time < start + seconds) return draw(time - start);
    start += seconds;
  }
  return '';
}

/** Renders every frame of a film into a folder, as 00000.png and so on. */
export async function renderFrames(shots: readonly Shot[], folder: string): Promise<void> {
  const count = shots.reduce((sum, { seconds }) => sum + seconds, 0) * RATE;
  const browser = await chromium.launch({ executablePath: findBrowser() });
  let next = 0;
  const work = async () => {
    const page = await browser.newPage({ viewport: { width: WIDTH, height: HEIGHT } });
    await page.setContent(
      `<style>body{margin:0;background:#000}svg{display:block}</style><svg width="${WIDTH}" height="${HEIGHT}"><defs>${DEFS}</defs><g id="film"></g></svg>`,
    );
    while (next < count) {
      const frame = next;
      next += 1;
      const image = draw(shots, frame / RATE);
      await page.evaluate(`document.getElementById('film').innerHTML = ${JSON.stringify(image)}`);
      await page.screenshot({ path: join(folder, `${String(frame).padStart(5, '0')}.png`) });
    }
    await page.close();
  };
  await Promise.all(Array.from({ length: availableParallelism() }, work));
  await browser.close();
}
