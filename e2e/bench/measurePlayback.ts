import type { Page } from 'playwright-core';
import { type Harness, PHONE, startHarness } from '../harness';
import { buildScript } from './buildScript';
import { getMedian } from './getMedian';
import { limitTime } from './limitTime';
import type { Measurement } from './types';

const RUNS = 5;
/** Matches videos that guests can watch. */
const FREE_VIDEO = / knocks out /;

/** Runs in the page: milliseconds from the next press until the new video advances a frame. */
function timeNextFrame(): Promise<number> {
  const before = new Set(document.querySelectorAll('video'));
  return new Promise(resolve => {
    const watch = (video: HTMLVideoElement, pressedAt: number) => {
      let first: number | undefined;
      const see: VideoFrameRequestCallback = (_now, { expectedDisplayTime, mediaTime }) => {
        first ??= mediaTime;
        if (mediaTime > first) resolve(expectedDisplayTime - pressedAt);
        else video.requestVideoFrameCallback(see);
      };
      video.requestVideoFrameCallback(see);
    };
    const find = (pressedAt: number) => {
      const video = [...document.querySelectorAll('video')].find(found => !before.has(found));
      if (video) watch(video, pressedAt);
      else requestAnimationFrame(() => find(pressedAt));
    };
    const onPress = () => find(performance.now());
    addEventListener('click', onPress, { capture: true, once: true });
  });
}

async function timePress(page: Page, name: string | RegExp): Promise<number> {
  const button = page.getByRole('button', { name }).first();
  await button.scrollIntoViewIfNeeded();
  // Let background work finish so that it doesn't count towards the press.
  await page.waitForTimeout(1000);
  const time = page.evaluate(timeNextFrame);
  await button.click();
  return limitTime(time, 'a moving picture');
}

/** Each run gets its own browser context, so no segment is cached. */
async function timeRun(harness: Harness, open: (page: Page) => Promise<string | RegExp>) {
  const context = await harness.browser.newContext({ viewport: PHONE });
  const page = await context.newPage();
  // tsx wraps functions in a `__name` helper that the page doesn't define.
  await page.addInitScript('globalThis.__name = value => value');
  const time = await timePress(page, await open(page));
  await context.close();
  return time;
}

/** Time from a tap on a card to moving video, compared with a bare page. */
export async function measurePlayback(): Promise<Measurement[]> {
  const harness = await startHarness();
  const script = buildScript('barePlayback.ts');
  const times = { application: [] as number[], bare: [] as number[] };
  let played = '';
  const openApplication = async (page: Page) => {
    page.on('request', request => {
      played = /\/vod\/(\d+)/.exec(request.url())?.[1] ?? played;
    });
    // The app fetches hls.js when idle, and the bare page has it from the start.
    await Promise.all([page.waitForResponse(/\/hls-\w+\.js$/), page.goto(harness.origin)]);
    return FREE_VIDEO;
  };
  const openBare = async (page: Page) => {
    await page.goto(`${harness.service.origin}/control/requests`);
    await page.setContent('<!doctype html>');
    await page.addScriptTag({ path: script });
    await page.evaluate(`openBarePlayback('${harness.service.origin}', ${played})`);
    return 'Play';
  };
  try {
    for (let run = 0; run <= RUNS; run += 1) {
      times.application.push(await timeRun(harness, openApplication));
      times.bare.push(await timeRun(harness, openBare));
    }
  } finally {
    await harness.close();
  }
  // The first run warms up the browser and the mock server.
  const bare = getMedian(times.bare.slice(1));
  const application = getMedian(times.application.slice(1));
  return [
    { name: 'From a press to a moving picture, with hls.js alone', value: bare, unit: 'ms' },
    { name: 'From a tap on a card to a moving picture', value: application, unit: 'ms' },
    {
      name: 'The player against hls.js alone',
      value: application / bare,
      unit: 'times',
      target: 1.1,
    },
  ];
}
