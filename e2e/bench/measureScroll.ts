import type { CDPSession, Page } from 'playwright-core';
import { E2E_SETTINGS, follow, waitForScreen } from '../e2eBridge';
import { PHONE, startHarness } from '../harness';
import type { Measurement } from './types';

/** The mock server's test section with 60 rows of 40 cards. */
export const LONG_PAGE = 'section/trial-60x40';
/** Points per second: a fast swipe. */
const SPEED = 1500;
const STRIDE = 1500;
const CPU_THROTTLE_RATE = 4;

export interface Seen {
  late: number;
  frames: number;
  mostCards: number;
  /** Longest time that part of the viewport had no card, in milliseconds. */
  longestGap: number;
}

/** Runs in the page: samples every frame and returns a getter for the stats. */
export function watchFrames(isGapWanted: boolean): () => Seen {
  const list = [...document.querySelectorAll('[data-testid=SCROLLABLE_LIST]')].at(-1);
  const seen = { late: 0, frames: 0, mostCards: 0, longestGap: 0 };
  let last = performance.now();
  let fullAt = last;
  /** Rows are less than a third of the viewport apart, so each third should show part of one. */
  const isFull = (cards: Element[]) => {
    const third = innerHeight / 3;
    const places = cards.map(card => card.getBoundingClientRect());
    return [0, 1, 2].every(part =>
      places.some(({ top, bottom }) => top < (part + 1) * third && bottom > part * third),
    );
  };
  const look = (now: number) => {
    const cards = [...(list?.querySelectorAll('button') ?? [])];
    seen.frames += 1;
    // At least one frame was dropped.
    if (now - last > 25) seen.late += 1;
    seen.mostCards = Math.max(seen.mostCards, cards.length);
    if (!isGapWanted || isFull(cards)) fullAt = now;
    seen.longestGap = Math.max(seen.longestGap, now - fullAt);
    last = now;
    requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
  return () => seen;
}

export async function swipe(session: CDPSession, direction: 1 | -1): Promise<void> {
  await session.send('Input.synthesizeScrollGesture', {
    x: PHONE.width / 2,
    y: PHONE.height / 2,
    yDistance: -direction * STRIDE,
    speed: SPEED,
    gestureSourceType: 'mouse',
  });
}

async function scroll(page: Page, session: CDPSession, direction: 1 | -1): Promise<void> {
  const getPlace = () =>
    page.evaluate(
      () => [...document.querySelectorAll('[data-testid=SCROLLABLE_LIST]')].at(-1)?.scrollTop,
    );
  let place: number | undefined;
  for (let next = await getPlace(); next !== place; next = await getPlace()) {
    place = next;
    await swipe(session, direction);
  }
}

/** Scrolls to the last row and back to the first. */
async function watchWay(page: Page, session: CDPSession, isGapWanted: boolean): Promise<Seen> {
  const watch = await page.evaluateHandle(watchFrames, isGapWanted);
  await scroll(page, session, 1);
  await scroll(page, session, -1);
  return watch.evaluate(tell => tell());
}

export const getShare = ({ late, frames }: Seen): number => (100 * late) / frames;

/** Measures fast scrolling on a long page, with and without CPU throttling. */
export async function measureScroll(): Promise<Measurement[]> {
  const harness = await startHarness();
  try {
    const page = await harness.open({ settings: E2E_SETTINGS });
    await waitForScreen(page, 'home');
    await follow(page, LONG_PAGE);
    await page.getByText('Row 3', { exact: true }).waitFor();
    const session = await page.context().newCDPSession(page);
    // Load every page of rows before measuring.
    await scroll(page, session, 1);
    await scroll(page, session, -1);

    const quick = await watchWay(page, session, false);
    await session.send('Emulation.setCPUThrottlingRate', { rate: CPU_THROTTLE_RATE });
    const slow = await watchWay(page, session, false);
    const { longestGap } = await watchWay(page, session, true);
    const mostCards = Math.max(quick.mostCards, slow.mostCards);
    return [
      { name: 'Scrolling 60 rows: late frames', value: getShare(quick), unit: '%', target: 2 },
      { name: 'Scrolling 60 rows: most cards mounted', value: mostCards, unit: '', target: 100 },
      { name: 'The same, slowed four times: late frames', value: getShare(slow), unit: '%' },
      {
        name: 'The same, slowed four times: longest gap without cards',
        value: longestGap,
        unit: 'ms',
        target: 150,
      },
    ];
  } finally {
    await harness.close();
  }
}
