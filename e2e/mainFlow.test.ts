import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { E2E_SETTINGS, follow, waitForScreen } from './e2eBridge';
import { type Harness, startHarness } from './harness';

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
  for (let attempt = 0; attempt < 40; attempt += 1) {
    await page.waitForTimeout(500);
    const offer = offers.filter({ visible: true }).last();
    if (await offer.isVisible()) await offer.click({ timeout: 1000 }).catch(() => {});
    else if (await isRendered(page)) return;
  }
  await harness.screenshot(page, 'dead-end');
  assert.fail(`${stop} is a dead end`);
}

test('the main flow works while one request in five fails and the rest are slow', async () => {
  harness.service.faults.add({ path: '/api/*', kind: 'error', every: 5 });
  harness.service.faults.add({ path: '*', delay: 200 });
  const page = await harness.open({ settings: E2E_SETTINGS });
  await waitForScreen(page, 'home');
  await persist(page, 'home');
  const stops = [
    'browse',
    'live',
    'schedule',
    'news',
    'playlist/801',
    'season/241',
    'video/900001',
  ];
  for (const stop of stops) {
    await follow(page, stop);
    await page.waitForTimeout(1000);
    await persist(page, stop);
  }
  for (const _ of stops) {
    await page.goBack();
    await persist(page, 'the way back');
  }
});
