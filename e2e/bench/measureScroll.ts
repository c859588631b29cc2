import type { CDPSession, Page } from 'playwright-core';
import { E2E_SETTINGS, follow, waitForScreen } from '../e2eBridge';
import { type Harness, PHONE, startHarness } from '../harness';
import { limitTime } from './limitTime';
import type { Measurement } from './types';

/** The mock server's test section with 60 rows of 40 cards. */
export const LONG_PAGE = 'section/trial-60x40';
const LAST_ROW = 'Row 60';
/** Points per second: a fast swipe. */
const SPEED = 1500;
const STRIDE = 1500;
/** The list keeps 31 viewports of four rows; a row counts three cards and their download buttons. */
const MAX_MOUNTED_CARDS = 750;
const CPU_THROTTLE_RATE = 4;

export interface Seen {
  late: number;
  frames: number;
  mostCards: number;
  /** Longest time that part of the viewport had no card, in milliseconds. */
  longestGap: number;
}

/** Runs in the page: samples every frame and returns a function that stops and returns the stats. */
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
    frame = requestAnimationFrame(look);
  };
  let frame = requestAnimationFrame(look);
  return () => {
    cancelAnimationFrame(frame);
    return seen;
  };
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

/** Scrolls to the first or the last row, waiting for the next page of rows where it must. */
async function scroll(page: Page, session: CDPSession, direction: 1 | -1): Promise<void> {
  const isAtEnd = () =>
    page.evaluate(
      ({ isDown, title }) => {
        const list = [...document.querySelectorAll('[data-testid=SCROLLABLE_LIST]')].at(-1);
        if (!list || !isDown) return !list?.scrollTop;
        const isAtBottom = list.scrollHeight - list.scrollTop - list.clientHeight < 1;
        return isAtBottom && list.textContent.includes(title);
      },
      { isDown: direction === 1, title: LAST_ROW },
    );
  while (!(await isAtEnd())) await swipe(session, direction);
}

export const getShare = ({ late, frames }: Seen): number => (100 * late) / frames;

/** Returns the main thread's CPU time so far, in milliseconds, however busy the machine is. */
async function readCpuTime(session: CDPSession): Promise<number> {
  const { metrics } = await session.send('Performance.getMetrics');
  return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0);
}

/** Scrolls down a newly opened long page, then up and down again over the rows already seen. */
async function watchLongPage(harness: Harness, rate: number, isGapWanted = false) {
  const page = await harness.open({ settings: E2E_SETTINGS });
  await waitForScreen(page, 'home');
  await follow(page, LONG_PAGE);
  await page.getByText('Row 3', { exact: true }).waitFor();
  // Let start-up finish so that it doesn't count towards the scroll.
  await page.waitForTimeout(2000);
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const watch = async (...directions: (1 | -1)[]): Promise<Seen> => {
    const stop = await page.evaluateHandle(watchFrames, isGapWanted);
    for (const direction of directions) {
      await limitTime(scroll(page, session, direction), 'the end of the long page');
    }
    return stop.evaluate(getSeen => getSeen());
  };
  const start = await readCpuTime(session);
  const first = await watch(1);
  const cpuTime = (await readCpuTime(session)) - start;
  const ways = { first, cpuTime, again: await watch(-1, 1) };
  await page.context().close();
  return ways;
}

/** Pages a far longer page to its end: the mounted cards must not grow with it. */
async function countCardsAtEnd(harness: Harness): Promise<number> {
  const page = await harness.open({ settings: E2E_SETTINGS });
  await waitForScreen(page, 'home');
  await follow(page, 'section/trial-400x12');
  await page.getByText('Row 3', { exact: true }).waitFor();
  const stop = await page.evaluateHandle(watchFrames, false);
  const scrollToLastRow = () => {
    const list = [...document.querySelectorAll('[data-testid=SCROLLABLE_LIST]')].at(-1);
    list?.scrollBy(0, 2 * innerHeight);
    return list?.textContent.includes('Row 400');
  };
  await page.waitForFunction(scrollToLastRow, undefined, { polling: 100, timeout: 300_000 });
  const { mostCards } = await stop.evaluate(getSeen => getSeen());
  await page.context().close();
  return mostCards;
}

/** Measures fast scrolling on a long page, with and without CPU throttling. */
export async function measureScroll(): Promise<Measurement[]> {
  const harness = await startHarness();
  try {
    const quick = await watchLongPage(harness, 1);
    const slow = await watchLongPage(harness, CPU_THROTTLE_RATE);
    const gaps = await watchLongPage(harness, CPU_THROTTLE_RATE, true);
    return [
      {
        name: 'Scrolling 60 rows: late frames',
        value: getShare(quick.first),
        unit: '%',
        target: 2,
      },
      { name: 'Scrolling 60 rows: CPU time', value: quick.cpuTime, unit: 'ms' },
      {
        name: 'Scrolling 60 rows: most cards mounted',
        value: quick.again.mostCards,
        unit: '',
      },
      {
        name: 'Scrolling 400 rows: most cards mounted',
        value: await countCardsAtEnd(harness),
        unit: '',
        target: MAX_MOUNTED_CARDS,
      },
      {
        name: 'The same, slowed four times: late frames',
        value: getShare(slow.first),
        unit: '%',
        target: 8,
      },
      {
        name: 'The same, over rows seen before: late frames',
        value: getShare(slow.again),
        unit: '%',
        target: 5,
      },
      {
        name: 'The same, over rows seen before: longest gap without cards',
        value: gaps.again.longestGap,
        unit: 'ms',
        target: 150,
      },
    ];
  } finally {
    await harness.close();
  }
}
