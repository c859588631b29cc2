import type { CDPSession, Page } from 'playwright-core';
import { E2E_SETTINGS, follow, waitForScreen } from '../e2eBridge';
import { startHarness } from '../harness';
import { getShare, type Seen, swipe, watchFrames } from './measureScroll';
import type { Measurement } from './types';

const CARDS = 2000;
const SWIPES = 6;

interface GridState {
  view: { data?: Record<string, { fetchedPageSizes?: number[] }> };
}

/** Runs in the page: scrolls towards the end, and returns whether it has been reached. */
function scrollToEnd(cards: number): boolean {
  const list = [...document.querySelectorAll('[data-testid=SCROLLABLE_LIST]')].at(-1);
  if (!list) return false;
  const previous = list.scrollTop;
  list.scrollTop = list.scrollHeight;
  const { data = {} } = (window.vantorTest.store.getState() as unknown as GridState).view;
  const sizes = Object.values(data ?? {}).flatMap(view => view.fetchedPageSizes ?? []);
  return list.scrollTop === previous && sizes.reduce((sum, size) => sum + size, 0) >= cards;
}

/** Swipes back from the current position, then forward again. */
async function watchSwipes(page: Page, session: CDPSession): Promise<Seen> {
  const watch = await page.evaluateHandle(watchFrames, false);
  for (const direction of [-1, 1] as const) {
    for (let count = 0; count < SWIPES; count += 1) await swipe(session, direction);
  }
  return watch.evaluate(getSeen => ({ ...getSeen() }));
}

/** Pages a grid to its end and swipes there. */
export async function measureGrid(): Promise<Measurement[]> {
  const harness = await startHarness();
  try {
    const page = await harness.open({ settings: E2E_SETTINGS });
    await waitForScreen(page, 'home');
    await follow(page, `grid?gridViewConfigId=trial-${CARDS}`);
    await waitForScreen(page, 'grid');
    const session = await page.context().newCDPSession(page);
    const watchAfter = async (cards: number) => {
      await page.waitForFunction(scrollToEnd, cards, { polling: 50, timeout: 300_000 });
      return watchSwipes(page, session);
    };
    const early = await watchAfter(CARDS / 10);
    const late = await watchAfter(CARDS);
    return [
      { name: 'Grid of 200 cards: most cards mounted', value: early.mostCards, unit: '' },
      {
        name: 'Grid of 2,000 cards: most cards mounted',
        value: late.mostCards,
        unit: '',
        target: 100,
      },
      {
        name: 'Grid of 2,000 cards: late frames',
        value: getShare(late),
        unit: '%',
        target: 0.5,
      },
    ];
  } finally {
    await harness.close();
  }
}
