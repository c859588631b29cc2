import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { E2E_SETTINGS, follow, waitForScreen } from './e2eBridge';
import { type Harness, startHarness } from './harness';

const CHUNK = /\/featureTable-\w+\.js$/;

let harness: Harness;

before(async () => {
  harness = await startHarness();
});
afterEach(() => harness.reset());
after(() => harness.close());

const getRetry = (page: Page) =>
  page.getByTestId('NO_RESULTS').getByRole('button', { name: 'Retry' });

/** Opens the home screen while the feature chunk can't be fetched. */
async function openWithoutChunk(): Promise<Page> {
  const page = await harness.open({ settings: E2E_SETTINGS });
  await page.route(CHUNK, route => route.abort());
  await Promise.all([page.waitForRequest(CHUNK), page.reload()]);
  await waitForScreen(page, 'home');
  await page.locator('img[src*="/wide/"]').first().waitFor();
  return page;
}

async function retryWithChunk(page: Page, name: string): Promise<void> {
  const retry = getRetry(page);
  await retry.click({ trial: true });
  await harness.screenshot(page, name);
  await page.unroute(CHUNK);
  await retry.click();
}

test('the initial download has neither the player nor the heavy libraries', () => {
  const web = join(__dirname, '..', 'dist', 'web');
  const code = [...readFileSync(join(web, 'index.html'), 'utf8').matchAll(/src="([^"]+\.js)"/g)]
    .map(([, path = '']) => readFileSync(join(web, path), 'utf8'))
    .join();
  const markers = {
    'the player': 'PlayerHost:',
    "the player's controls": 'haldenPlayPauseButton',
    'react-native-gesture-handler': 'onGestureHandlerStateChange',
    marked: 'markedjs',
  };
  const found = Object.entries(markers).filter(([, marker]) => code.includes(marker));
  assert.deepEqual(found, []);
});

test('a screen whose chunk fails to load offers Retry', async () => {
  const page = await openWithoutChunk();
  await follow(page, 'playlist/801');
  await retryWithChunk(page, 'chunk-error');
  await getRetry(page).waitFor({ state: 'detached' });
  await page.locator('img[src*="/images/"]').filter({ visible: true }).first().waitFor();
});

test('a video opened without the chunk can be closed, and plays after Retry', async () => {
  const page = await openWithoutChunk();
  await follow(page, 'video/900001');
  await page.getByRole('button', { name: 'Close' }).click();
  await follow(page, 'video/900001');
  await retryWithChunk(page, 'chunk-error-video');
  await page.getByTestId('haldenPlayPauseButton').waitFor({ state: 'attached' });
  await waitForScreen(page, 'videoOverlay');
  await page.goBack();
  await waitForScreen(page, 'home');
});

test('the side menu follows a swipe without the chunk', async () => {
  const page = await openWithoutChunk();
  const client = await page.context().newCDPSession(page);
  const swipe = (x: number, xDistance: number) =>
    client.send('Input.synthesizeScrollGesture', {
      x,
      y: 400,
      xDistance,
      gestureSourceType: 'touch',
    });
  const login = page.getByRole('button', { name: 'Login' });
  await page.getByRole('tab').first().click({ trial: true });
  await swipe(5, 250);
  await login.click({ trial: true });
  await swipe(240, -220);
  await login.waitFor({ state: 'hidden' });
});
