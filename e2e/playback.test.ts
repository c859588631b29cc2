import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { waitUntil } from '../src/testing/waitUntil';
import { E2E_SETTINGS, follow, waitForScreen } from './e2eBridge';
import { type Harness, startHarness } from './harness';
import { waitForAnimations } from './waitForAnimations';

/** A video that guests can watch. */
const VIDEO = 900_001;
const CLASSICS = [900_001, 900_002];

let harness: Harness;

before(async () => {
  harness = await startHarness();
});
afterEach(() => harness.reset());
after(() => harness.close());

const getPlayer = (page: Page): Locator => page.getByTestId('haldenPlayerView').last();
const getImage = (page: Page): Locator => getPlayer(page).locator('video');
const isPaused = (page: Page): Promise<boolean> =>
  getImage(page).evaluate((video: HTMLVideoElement) => video.paused);

/** Waits until the video is playing, optionally past a position in seconds. */
const waitForPlayback = (page: Page, after = 0) =>
  page.waitForFunction(
    place =>
      [...document.querySelectorAll<HTMLVideoElement>('[data-testid=haldenPlayerView] video')].some(
        ({ currentTime, paused, readyState }) => currentTime > place && !paused && readyState > 2,
      ),
    after,
  );

async function openVideo(context = {}): Promise<Page> {
  const page = await harness.open({ path: `/video/${VIDEO}`, settings: E2E_SETTINGS, context });
  await waitForPlayback(page);
  // The splash screen blocks presses until it is dismissed.
  await page.waitForFunction(
    () => !document.querySelector('[data-testid=haldenPlayerView]')?.closest('[inert]'),
  );
  return page;
}

/** The controls hide when idle and reappear on hover. */
async function press(page: Page, id: string): Promise<void> {
  await getPlayer(page).hover({ position: { x: 100, y: 100 } });
  await page.getByTestId(id).click();
}

test('playback recovers from a missing segment, an expired URL and a lost connection', async () => {
  const page = await openVideo();
  const seek = (seconds: number) =>
    page.evaluate(
      payload => void window.vantorTest.store.dispatch({ type: '[Video] SEEK_TO', payload }),
      seconds,
    );
  const { faults, origin } = harness.service;
  faults.add({ path: '/streams/*/130.m4s', kind: 'error', status: 404 });
  await seek(518);
  await waitForPlayback(page, 524);

  await fetch(`${origin}/control/streams/expire`, { method: 'POST' });
  await seek(900);
  await waitForPlayback(page, 900.2);

  faults.add({ path: '*', kind: 'hangUp' });
  const failure = page.waitForEvent('requestfailed', request => /\/37\d\.m4s/.test(request.url()));
  await seek(1500);
  await failure;
  faults.clear();
  await waitForPlayback(page, 1500.2);
});

test('consecutive videos share one video element and leak nothing', async () => {
  const page = await harness.open({ settings: E2E_SETTINGS });
  // The first video is a preview, which must give way to the player.
  await page.locator('video').waitFor({ state: 'attached' });
  const counts = await page.evaluateHandle(() => {
    const seen = { most: 0 };
    new MutationObserver(() => {
      seen.most = Math.max(seen.most, document.querySelectorAll('video').length);
    }).observe(document, { childList: true, subtree: true });
    return seen;
  });
  await follow(page, `video/${VIDEO}`);
  await page.waitForFunction(() => document.querySelector('[data-testid=haldenPlayPauseButton]'));
  await waitForPlayback(page);

  const client = await page.context().newCDPSession(page);
  await client.send('Performance.enable');
  const countListeners = async () => {
    // The last part of the screen to render.
    await page.getByText('Round 2').waitFor();
    await client.send('HeapProfiler.collectGarbage');
    const { metrics } = await client.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'JSEventListeners')?.value ?? 0;
  };
  const watch = async (rounds: number) => {
    for (let round = 0; round < rounds; round += 1) {
      await press(page, 'haldenBackButton');
      await getImage(page).waitFor({ state: 'detached' });
      await follow(page, `video/${CLASSICS[round % CLASSICS.length]}`);
      await waitForPlayback(page);
    }
  };
  await watch(2);
  const before = await countListeners();
  await watch(4);
  assert.ok((await countListeners()) <= before + 10);
  assert.deepEqual(await counts.jsonValue(), { most: 1 });
});

test('the mini player can be dragged without interrupting playback', async () => {
  const page = await harness.open({ settings: E2E_SETTINGS });
  await waitForScreen(page, 'home');
  await page.evaluate(() =>
    window.vantorTest.navigation.push?.('BottomTabsStack_0', { name: 'lab' }),
  );
  await page.getByRole('switch', { name: 'Enable Mini Player' }).click();
  // The toast covers the spot where the mini player will appear.
  await page.getByText('Supported Features updated').waitFor();
  await page.getByText('Supported Features updated').waitFor({ state: 'detached' });
  await follow(page, `video/${VIDEO}`);
  await waitForPlayback(page);
  const stops = await getImage(page).evaluateHandle((video: HTMLVideoElement) => {
    const events: string[] = [];
    for (const name of ['pause', 'emptied', 'seeking']) {
      video.addEventListener(name, () => events.push(name));
    }
    return events;
  });
  const getBox = async () => {
    await waitForAnimations(page);
    return (await getImage(page).boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  };
  const drag = async (dx: number, dy: number) => {
    const { x, y } = await getBox();
    await page.mouse.move(x + 90, y + 30);
    await page.mouse.down();
    // Move in small, even steps like a real drag.
    for (let step = 0.1; step <= 1; step += 0.1) {
      await page.mouse.move(x + 90 + dx * step, y + 30 + dy * step);
      await page.evaluate(() => new Promise(requestAnimationFrame));
    }
    await page.mouse.up();
    return getBox();
  };

  await press(page, 'haldenBackButton');
  assert.equal((await getBox()).width, 196);
  assert.ok((await drag(-20, -450)).y < 100, 'it rests at the top');
  assert.ok((await drag(-180, 0)).x < 20, 'and on the left');
  const { x, y } = await getBox();
  await page.mouse.click(x + 90, y + 30);
  assert.equal((await getBox()).width, 390);
  assert.deepEqual(await stops.jsonValue(), []);

  await press(page, 'haldenBackButton');
  await page.getByRole('button', { name: 'Close' }).click();
  await getImage(page).waitFor({ state: 'detached' });
});

test('the player is accessible by keyboard and screen reader', async () => {
  const page = await openVideo();
  await page.keyboard.press(' ');
  assert.equal(await isPaused(page), true);
  await page.keyboard.press(' ');
  assert.equal(await isPaused(page), false);

  await page.getByRole('button', { name: 'Settings' }).focus();
  await page.keyboard.press('Enter');
  await page.getByRole('dialog', { name: 'Settings' }).waitFor();
  await page.getByRole('button', { name: 'Subtitles' }).press('Enter');
  await page.getByRole('radio', { name: 'English' }).press('Enter');
  await page.addScriptTag({ path: require.resolve('axe-core') });
  const pageErrors = await page.evaluate(async () => {
    const { violations } = await (
      window as unknown as {
        axe: { run(): Promise<{ violations: { id: string; impact: string }[] }> };
      }
    ).axe.run();
    return violations.filter(({ impact }) => ['serious', 'critical'].includes(impact));
  });
  assert.deepEqual(
    pageErrors.map(({ id }) => id),
    [],
  );

  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // It takes the focus back after the next paint.
  await page.locator('[aria-label=Settings]:focus').waitFor();
  // On a busy machine playback is already past the cue.
  await getImage(page).evaluate((video: HTMLVideoElement) => {
    video.currentTime = 0;
  });
  await getPlayer(page).getByText('Red takes the middle of the ring.').first().waitFor();
});

test('the player handles taps and rotation on a phone', async () => {
  const page = await openVideo({ isMobile: true });
  const button = page.getByTestId('haldenPlayPauseButton');
  const { x, y, width, height } = (await button.boundingBox()) ?? {
    x: 0,
    y: 0,
    width: 0,
    height: 0,
  };
  const waitForControls = (areVisible: boolean) =>
    waitUntil(async () => {
      const isVisible = await button.evaluate(own =>
        own.checkVisibility({ opacityProperty: true }),
      );
      return isVisible === areVisible;
    });
  await waitForControls(false);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  assert.equal(await isPaused(page), false, 'the first tap only brings the controls');
  // A second tap any sooner would be a double tap.
  const tappedAt = await getImage(page).evaluate((video: HTMLVideoElement) => video.currentTime);
  await waitForPlayback(page, tappedAt + 0.4);
  await waitForControls(true);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.waitForFunction(() => document.querySelector('video')?.paused);

  await page.setViewportSize({ width: 844, height: 390 });
  await page.getByRole('button', { name: 'Turn full screen off' }).waitFor();
  assert.deepEqual(await getImage(page).boundingBox(), { x: 0, y: 0, width: 844, height: 390 });
  await page.setViewportSize({ width: 390, height: 844 });
  await page.getByRole('button', { name: 'Turn full screen on' }).waitFor();
});

test('a video and a live event share their links', async () => {
  const { events } = harness.service;
  const live = events.getShows().find(show => show.access === 'OPEN' && events.isLive(show));
  for (const path of [`video/${VIDEO}`, `live/${live?.id}`]) {
    const page = await harness.open({ path: `/${path}` });
    await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
    await page.getByRole('button', { name: 'Share' }).last().click();
    await page.getByText('Link copied').waitFor();
    const link = await page.evaluate(() => navigator.clipboard.readText());
    assert.equal(link, `https://www.vantor.example/${path}`);
  }
});

test('a live event starts playing while the user waits, and shows when it has ended', async () => {
  const { events } = harness.service;
  const isOpen = ({ access }: { access: string }) => access === 'OPEN';
  const next = events.getShows().find(show => isOpen(show) && !events.isLive(show));
  const page = await harness.open({ path: `/live/${next?.id}` });
  await page.getByText('Event starts in').waitFor();
  // The event starts 10 s after the message, and for each viewer up to another 10 s later.
  page.setDefaultTimeout(60_000);
  events.start(next?.id ?? 0);
  await waitForPlayback(page);
  events.end(next?.id ?? 0);
  await page.getByText('This event has ended').waitFor();
  await getImage(page).waitFor({ state: 'detached' });
});

test('a premiere starts playing while the user waits', async () => {
  const { getCatalogue, now } = harness.service;
  const premiere = getCatalogue('qor.vantor').getVideo(900_002);
  assert.ok(premiere);
  const page = await harness.open();
  await page.getByRole('tab').first().waitFor();
  premiere.release = { kind: 'PREMIERE', offset: now() + 15_000 };
  try {
    await follow(page, `video/${premiere.id}`);
    await getPlayer(page).getByText('Event starts in').waitFor();
    page.setDefaultTimeout(60_000);
    await waitForPlayback(page);
    // The session is loaded up to 10 s after the start, and mustn't end the video.
    await waitForPlayback(page, 12);
  } finally {
    premiere.release = undefined;
  }
});
