import type { Page } from 'playwright-core';
import { type Harness, PHONE, startHarness } from '../harness';
import { buildScript } from './buildScript';
import { getMedian } from './getMedian';
import type { Measurement } from './types';

const RUNS = 5;
/** Whoever opens the application may watch these. */
const FREE_VIDEO = / knocks out /;

/** Runs in the page: milliseconds from the next press until a picture that it has brought moves. */
function timeNextPicture(): Promise<number> {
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
  // Whatever the page still does for itself is no part of the answer to the press.
  await page.waitForTimeout(1000);
  const time = page.evaluate(timeNextPicture);
  await button.click();
  return time;
}

/** Each run has a browser's memory of its own: no piece of the stream is there already. */
async function timeRun(harness: Harness, open: (page: Page) => Promise<string | RegExp>) {
  const context = await harness.browser.newContext({ viewport: PHONE });
  const page = await context.newPage();
  // The compiler of these files marks functions with a helper that the page doesn't have.
  await page.addInitScript('globalThis.__name = value => value');
  const time = await timePress(page, await open(page));
  await context.close();
  return time;
}

/** From the tap on a card to a picture that moves, against a page that does nothing else. */
export async function measurePlayback(): Promise<Measurement[]> {
  const harness = await startHarness();
  const script = buildScript('barePlayback.ts');
  const times = { application: [] as number[], bare: [] as number[] };
  let played = '';
  const openApplication = async (page: Page) => {
    page.on('request', request => {
      played = /\/vod\/(\d+)/.exec(request.url())?.[1] ?? played;
    });
    await page.goto(harness.origin);
    // Whoever has looked around has seen a preview, and that has brought what playing takes.
    await page.locator('video').waitFor({ state: 'attached' });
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
  // The first run warms up the browser and the service.
  const bare = getMedian(times.bare.slice(1));
  const application = getMedian(times.application.slice(1));
  return [
    { name: 'From a press to a moving picture, with hls.js alone', value: bare, unit: 'ms' },
    { name: 'From a tap on a card to a moving picture', value: application, unit: 'ms' },
    {
      name: 'The player against hls.js alone',
      value: application / bare,
      unit: 'times',
      target: 1.3,
    },
  ];
}
