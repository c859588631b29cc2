import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { waitUntil } from '../src/testing/waitUntil';
import { E2E_SETTINGS, follow, waitForScreen } from './e2eBridge';
import { type Harness, startHarness } from './harness';
import { waitForAnimations } from './waitForAnimations';

let harness: Harness;

before(async () => {
  harness = await startHarness();
});
after(async () => {
  assert.deepEqual(harness.pageErrors, []);
  await harness.close();
});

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
