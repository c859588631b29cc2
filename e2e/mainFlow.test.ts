import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { waitUntil } from '../src/testing/waitUntil';
import { E2E_SETTINGS, follow, waitForScreen } from './e2eBridge';
import { FEATURE_PRESETS, featureTour, findShown, type Move, perform } from './featureTour';
import { type Harness, startHarness } from './harness';
import { waitForAnimations } from './waitForAnimations';

let harness: Harness;

before(async () => {
  harness = await startHarness();
});
afterEach(() => harness.reset());
after(() => harness.close());

const isRendered = (page: Page): Promise<boolean> =>
  page.evaluate(() => {
    const isShown = (element: Element) =>
      element.checkVisibility({ visibilityProperty: true }) && !element.closest('[inert]');
    const images = [...document.querySelectorAll('img[src*="/images/"], video')];
    return images.some(image => isShown(image) && image.clientWidth > 60);
  });

/** Presses Retry or OK, as a user would, until the screen shows content. */
async function persist(page: Page, stop: string): Promise<void> {
  const offers = page.getByRole('button').filter({ hasText: /^(retry|ok)$/i });
  const offer = offers.filter({ visible: true }).last();
  try {
    await waitUntil(async () => {
      if (!(await offer.isVisible())) return isRendered(page);
      await offer.click({ timeout: 1000 }).catch(() => {});
      return false;
    }, 20_000);
  } catch {
    await harness.screenshot(page, 'dead-end');
    assert.fail(`${stop} is a dead end`);
  }
}

test('the main flow works while one request in five fails and the rest are slow', async () => {
  harness.service.faults.add({ path: '/api/*', kind: 'error', every: 5 });
  harness.service.faults.add({ path: '*', delay: 200 });
  const page = await harness.open({ settings: E2E_SETTINGS });
  await waitForScreen(page, 'home');
  await persist(page, 'home');
  const stops: [link: string, screen: string][] = [
    ['browse', 'browse'],
    ['live', 'live'],
    ['schedule', 'schedule'],
    ['news', 'news'],
    ['playlist/801', 'playlist'],
    ['season/241', 'season'],
    ['video/900001', 'videoOverlay'],
  ];
  for (const [link, screen] of stops) {
    await follow(page, link);
    await waitForScreen(page, screen);
    await waitForAnimations(page);
    await persist(page, link);
  }
  for (const _ of stops) {
    await page.goBack();
    await waitForAnimations(page);
    await persist(page, 'the way back');
  }
});

test('Retry plays a video whose stream request failed', async () => {
  const recover = harness.service.faults.add({ path: '/api/*/stream/event/401', kind: 'error' });
  const page = await harness.open({ path: '/live/401', settings: E2E_SETTINGS });
  await page.getByText('There was an error loading this video').waitFor();
  recover();
  await page
    .getByRole('button')
    .filter({ hasText: /^retry$/i })
    .click();
  await page.waitForFunction(() => {
    const video = document.querySelector<HTMLVideoElement>('[data-testid=haldenPlayerView] video');
    return video?.paused === false && video.currentTime > 0;
  });
});

const isLoading = (page: Page): Promise<boolean> =>
  page.evaluate(() =>
    [...document.querySelectorAll('[data-testid=LOADER], [aria-busy=true]')].some(loader => {
      // A list's footer waits off screen until it is scrolled to.
      const { left, top } = loader.getBoundingClientRect();
      const isShown = loader.checkVisibility({ visibilityProperty: true });
      return isShown && !loader.closest('[inert]') && left < innerWidth && top < innerHeight;
    }),
  );

/** Returns false if the button went away or is still covered. */
const tryPress = (button: Locator): Promise<boolean> =>
  button.click({ timeout: 1000 }).then(
    () => true,
    () => false,
  );

/** Makes the move, and presses Retry until it has led to its goal. After an alert, makes it again. */
async function insist(page: Page, [step, testID]: Move): Promise<void> {
  const ok = page.getByRole('alertdialog').getByRole('button', { name: /^ok$/i });
  const retry = page
    .getByRole('button')
    .filter({ hasText: /^retry$/i })
    .last();
  const goal = findShown(page, testID);
  let isMade = false;
  let isDue = true;
  try {
    await waitUntil(async () => {
      if (await ok.isVisible()) {
        if (await tryPress(ok)) isDue = true;
      } else if (await retry.isVisible()) await tryPress(retry);
      else if (isMade && (await goal.isVisible())) return !(await isLoading(page));
      else if (isDue && (await perform(page, step))) [isMade, isDue] = [true, false];
      return false;
    }, 40_000);
  } catch {
    await harness.screenshot(page, `dead-end-${testID}`);
    assert.fail(`${JSON.stringify(step)} never led to ${testID}`);
  }
  await waitForAnimations(page);
}

const signInWithForm: Move[] = [
  [{ waitFor: 'HOME_SCREEN' }, 'HOME_SCREEN'],
  [{ link: 'login' }, 'FORM_EMAIL'],
  [{ fill: 'FORM_EMAIL', text: 'fan@vantor.example' }, 'FORM_EMAIL'],
  [{ fill: 'FORM_PASSWORD', text: 'first-bell' }, 'FORM_PASSWORD'],
  [{ press: 'SUBMIT_BUTTON' }, 'HOME_SCREEN'],
];

/**
 * Other seeds fail other requests. One that fails the start-up data after the sign-in ends the tour
 * early, because the next Retry restarts the app.
 */
const seed = Number(process.env.FAULT_SEED ?? 1);

test('every feature recovers while one request in five fails and the rest are slow', async () => {
  for (const path of ['/api/*', '/1/indexes/*', '/engagement/*']) {
    harness.service.faults.add({ path, kind: 'error', every: 5, seed });
    harness.service.faults.add({ path, delay: 100 });
  }
  const page = await harness.open({ preset: FEATURE_PRESETS, settings: E2E_SETTINGS });
  for (const move of [...signInWithForm, ...featureTour]) await insist(page, move);
});
