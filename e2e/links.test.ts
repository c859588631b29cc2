import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { E2E_SETTINGS, follow, SIGN_IN, waitForScreen } from './e2eBridge';
import { type Harness, startHarness } from './harness';

let harness: Harness;

before(async () => {
  harness = await startHarness();
});
afterEach(() => harness.reset());
after(() => harness.close());

const open = (path: string): Promise<Page> => harness.open({ path, settings: E2E_SETTINGS });

test('a URL opens its screen, and an unknown path opens the tabs', async () => {
  const video = await open('/video/900001');
  await video.getByText('A fight that people still talk about').first().waitFor();
  await waitForScreen(await open('/section/browse'), 'browse');
  await waitForScreen(await open('/nowhere/1?x=2'), 'home');
});

test('a link that needs an account waits for sign-in and then opens', async () => {
  const page = await open('/favourites');
  await page.getByText('have permission', { exact: false }).first().waitFor();
  await follow(page, SIGN_IN);
  await waitForScreen(page, 'favourites');
  assert.doesNotMatch(page.url(), /secret/, 'a used link leaves no secret in the address bar');
});

test('a link that acts leaves nothing in the history', async () => {
  const getHistory = (page: Page) =>
    page.evaluate(() =>
      window.navigation
        .entries()
        .map(({ url }) => url)
        .join(' '),
    );
  const query = '?id=fan@vantor.example&secret=first-bell';
  const pages = await Promise.all([
    open(`/directLogin${query}`),
    open(`/#/directLogin${query}`),
    open('/logout'),
  ]);
  for (const page of pages) {
    await waitForScreen(page, 'home');
    await page.evaluate(link => {
      location.hash = link;
    }, `/directLogin${query}`);
    assert.doesNotMatch(await getHistory(page), /directLogin|logout/);
  }
});
