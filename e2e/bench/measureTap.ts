import type { CDPSession, Page } from 'playwright-core';
import { E2E_SETTINGS, waitForScreen } from '../e2eBridge';
import { startHarness } from '../harness';
import { getMedian } from './getMedian';
import { limitTime } from './limitTime';
import type { Measurement } from './types';

const TAPS = 5;
const CPU_THROTTLE_RATE = 4;
/** A playlist further down the home page. */
const CARD = 'Lights out';

/** Runs in the page before the tap: `next` resolves once the next screen has text and was painted. */
function watchForNextScreen(): { next: Promise<void> } {
  const known = new Set(document.querySelectorAll('main'));
  const isThere = () =>
    [...document.querySelectorAll('main')].some(
      screen => !known.has(screen) && screen.textContent.trim(),
    );
  const next = new Promise<void>(resolve => {
    const look = () => requestAnimationFrame(isThere() ? () => resolve() : look);
    look();
  });
  return { next };
}

/** Scrolls to the card and returns its centre. */
async function findCard(page: Page): Promise<[x: number, y: number]> {
  const card = page.getByRole('button', { name: CARD }).first();
  while (!(await card.count())) {
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(200);
  }
  await card.scrollIntoViewIfNeeded();
  // Let background work finish so that it doesn't count towards the tap.
  await page.waitForTimeout(1500);
  const { x = 0, y = 0, width = 0, height = 0 } = (await card.boundingBox()) ?? {};
  return [x + width / 2, y + height / 2];
}

/** Total script execution time in milliseconds. */
async function readScriptTime(session: CDPSession): Promise<number> {
  const { metrics } = await session.send('Performance.getMetrics');
  return 1000 * (metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0);
}

/** Script time between a tap on a card and the next screen, with CPU throttling. */
export async function measureTap(): Promise<Measurement[]> {
  const harness = await startHarness();
  try {
    const page = await harness.open({ settings: E2E_SETTINGS });
    await waitForScreen(page, 'home');
    await page.mouse.move(200, 500);
    const session = await page.context().newCDPSession(page);
    await session.send('Performance.enable');
    const times: number[] = [];
    for (let tap = 0; tap < TAPS; tap += 1) {
      const [x, y] = await limitTime(findCard(page), `the card "${CARD}"`);
      await session.send('Emulation.setCPUThrottlingRate', { rate: CPU_THROTTLE_RATE });
      const watch = await page.evaluateHandle(watchForNextScreen);
      const start = await readScriptTime(session);
      await page.mouse.click(x, y);
      await limitTime(
        watch.evaluate(({ next }) => next),
        'the next screen',
      );
      times.push((await readScriptTime(session)) - start);
      await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
      await page.goBack();
      await waitForScreen(page, 'home');
    }
    return [
      {
        name: 'Script from a tap to the next screen, slowed four times',
        value: getMedian(times),
        unit: 'ms',
        target: 80,
      },
    ];
  } finally {
    await harness.close();
  }
}
