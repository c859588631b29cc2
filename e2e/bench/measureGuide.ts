import type { Page } from 'playwright-core';
import { getClockScript } from '../clock';
import { E2E_SETTINGS, follow, waitForScreen } from '../e2eBridge';
import { type Harness, PHONE, startHarness } from '../harness';
import { buildScript } from './buildScript';
import { getMedian } from './getMedian';
import { limitTime } from './limitTime';
import type { Measurement } from './types';

const OPENINGS = 3;
const CPU_THROTTLE_RATE = 4;

/** The test ids of the views that scroll across and down. */
type Scrollers = [across: string, down: string];

/** Runs in the page: the time from the response's last byte to the frame after the first cell. */
async function timeFirstCells(): Promise<number> {
  let responseEnd = Number.NaN;
  new PerformanceObserver(list => {
    const entry = list.getEntries().find(({ name }) => name.includes('/content/trial-guide'));
    if (entry) responseEnd = entry.startTime + entry.duration;
  }).observe({ type: 'resource' });
  while (!document.querySelector('[data-testid^=epgProgramme]')) {
    await new Promise(requestAnimationFrame);
  }
  await new Promise(requestAnimationFrame);
  return performance.now() - responseEnd;
}

/** Runs in the page: scrolls diagonally at 1500 points per second, out and back. */
async function scrollDiagonally(ids: Scrollers) {
  const [across, down] = ids.map(id =>
    [...document.querySelectorAll(`[data-testid=${id}]`)].at(-1),
  );
  if (!across || !down) throw new Error('The grid is missing');
  const [seconds, speed] = [14, 1500 / Math.SQRT2];
  const [left, top] = [across.scrollLeft, down.scrollTop];
  const mounted: number[] = [];
  let late = 0;
  const start = await new Promise<number>(requestAnimationFrame);
  for (let last = start; last - start < seconds * 1000; ) {
    const now = await new Promise<number>(requestAnimationFrame);
    // At least one frame was dropped.
    if (now - last > 25) late += 1;
    last = now;
    const elapsed = (now - start) / 1000;
    const distance = Math.max(0, Math.min(elapsed, seconds - elapsed)) * speed;
    mounted.push(across.getElementsByTagName('button').length);
    across.scrollLeft = left + distance;
    down.scrollTop = top + distance;
  }
  const most = (from: number, to: number) =>
    Math.max(...mounted.slice(from * mounted.length, to * mounted.length));
  return { late: (100 * late) / mounted.length, early: most(0, 0.2), most: most(0, 1) };
}

async function measure(open: () => Promise<[Page, number]>, scrollers: Scrollers) {
  const times: number[] = [];
  for (let opening = 1; opening < OPENINGS; opening += 1) {
    const [page, time] = await open();
    times.push(time);
    await page.context().close();
  }
  const [page, time] = await open();
  const quick = await page.evaluate(scrollDiagonally, scrollers);
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: CPU_THROTTLE_RATE });
  const slow = await page.evaluate(scrollDiagonally, scrollers);
  await page.context().close();
  return { first: getMedian([...times, time]), quick, slow };
}

async function openBare(harness: Harness, script: string): Promise<[Page, number]> {
  const page = await (await harness.browser.newContext({ viewport: PHONE })).newPage();
  await page.addInitScript('globalThis.__name = value => value');
  await page.addInitScript(getClockScript(harness.service.now() - Date.now()));
  // Any document of the mock server's origin will do.
  await page.goto(`${harness.service.origin}/api/bare-guide`);
  await page.setContent('<!doctype html><div id="root"></div>');
  await page.addScriptTag({ path: script });
  const time = page.evaluate(timeFirstCells);
  await page.evaluate(`showGuide('${harness.service.origin}')`);
  return [page, await limitTime(time, 'the first cells of the bare grid')];
}

async function openApp(harness: Harness): Promise<[Page, number]> {
  const page = await harness.open({ settings: E2E_SETTINGS });
  await waitForScreen(page, 'home');
  // Lets home settle. The network may never go idle, because live messages use a long poll.
  await page.waitForTimeout(2000);
  const time = page.evaluate(timeFirstCells);
  await follow(page, 'section/trial-guide');
  return [page, await limitTime(time, 'the first cells of the guide')];
}

/** Compares a guide row of 300 channels over 48 hours with a bare windowed grid. */
export async function measureGuide(): Promise<Measurement[]> {
  const script = buildScript('bareGuide.tsx');
  const harness = await startHarness();
  try {
    const bare = await measure(() => openBare(harness, script), ['bareGrid', 'bareGrid']);
    const app = await measure(() => openApp(harness), ['epgTimeline', 'SCROLLABLE_LIST']);
    const row = (name: string, value: number, unit: string, target?: number): Measurement => ({
      name: `Guide: ${name}`,
      value,
      unit,
      target: target && Number(target.toFixed(2)),
    });
    return [
      row('first cells of a bare grid', bare.first, 'ms'),
      row('first cells of the application', app.first, 'ms', 3 * bare.first),
      row('late frames of a bare grid', bare.quick.late, '%'),
      row('late frames of the application', app.quick.late, '%', 2),
      row('slowed four times, bare grid', bare.slow.late, '%'),
      row('slowed four times, application', app.slow.late, '%', 10),
      row('most cells mounted early in the scroll', app.quick.early, ''),
      row('most cells mounted in the whole scroll', app.quick.most, '', 1.2 * app.quick.early),
    ];
  } finally {
    await harness.close();
  }
}
