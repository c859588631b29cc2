import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import type { RootState } from '#/base/store';
import { waitUntil } from '../src/testing/waitUntil';
import { E2E_SETTINGS, follow, SIGN_IN, signInLink, waitForScreen } from './e2eBridge';
import { type Harness, startHarness } from './harness';

/** One minute long: 15 segments for each track. */
const VIDEO = 21_001;

let harness: Harness;

before(async () => {
  harness = await startHarness();
});
afterEach(() => harness.reset());
after(() => harness.close());

/** A download's requests for this video segment hang until the returned function is called. */
async function stallAt(segment: number, start: () => Promise<unknown>): Promise<() => void> {
  const { faults, requests } = harness.service;
  const release = faults.add({ path: `/streams/*/${VIDEO}/*/${segment}.m4s`, kind: 'silent' });
  requests.clear();
  await start();
  await waitUntil(() => requests.find(`/${VIDEO}/video-720/${segment}.m4s`).length > 0);
  return release;
}

/** `sub` is an account id, or "guest". */
const waitForUser = (page: Page, sub: string) =>
  page.waitForFunction(wanted => {
    const { store, NavigationState, DownloadManager } = window.vantorTest ?? {};
    if (!DownloadManager?.enabled || NavigationState.componentName !== 'home') return false;
    const { authentication, data } = store.getState() as RootState;
    const { user } = authentication.session;
    const isBusy = data.app.isLoggingIn || data.app.isLoggingOut || data.app.showSplashOverlay;
    return !isBusy && (user?.gue ? 'guest' : user?.sub) === wanted;
  }, sub);

async function openSignedIn(): Promise<Page> {
  const page = await harness.open({ path: `/${SIGN_IN}`, settings: E2E_SETTINGS });
  await waitForUser(page, 'user-fan');
  return page;
}

/** Starts on the downloads screen. */
async function switchUser(page: Page, name: string): Promise<void> {
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByTestId('SIDE_MENU_BUTTON').first().click();
  await page.getByTestId('LOGOUT_BUTTON').click();
  await waitForUser(page, 'guest');
  await follow(page, signInLink(`${name}@vantor.example`));
  await waitForUser(page, `user-${name}`);
}

async function openDownloads(page: Page): Promise<void> {
  await page.getByTestId('SIDE_MENU_BUTTON').first().click();
  await page.getByTestId('MENU_VIEW_DOWNLOADS').click();
  await waitForScreen(page, 'downloads');
}

const download = (page: Page) =>
  page.evaluate(id => window.vantorTest.DownloadManager.download({ id }).catch(() => {}), VIDEO);
const getCard = (page: Page) => page.getByTestId(`DOWNLOAD_CARD_${VIDEO}_DOWNLOADED`).first();
const listStoredDownloads = (page: Page) =>
  page.evaluate(async () => (await caches.keys()).filter(name => /-\d+$/.test(name)));
const getCacheUsage = (page: Page) =>
  page.evaluate(async () => {
    const estimate = await navigator.storage.estimate();
    return (estimate as { usageDetails?: { caches?: number } }).usageDetails?.caches ?? 0;
  });

test('a download survives a reload, going offline and expired credentials, and plays offline', async () => {
  const { accounts, requests, tickets } = harness.service;
  const page = await openSignedIn();
  const context = page.context();

  (await stallAt(3, () => download(page)))();
  (await stallAt(7, () => page.goto(harness.origin).then(() => waitForUser(page, 'user-fan'))))();
  await context.setOffline(true);
  accounts.expireTokens();
  (await stallAt(11, () => context.setOffline(false)))();

  // The stream URL expires between two segments.
  harness.service.faults.add({ path: `/streams/*/subtitles-en/0.vtt`, delay: 300, times: 1 });
  await context.setOffline(true);
  await context.setOffline(false);
  await waitUntil(() => requests.find('/subtitles-en/0.vtt').length > 0);
  tickets.expire();
  await openDownloads(page);
  await getCard(page).waitFor();
  assert.ok(requests.find(`/${VIDEO}/subtitles`).some(({ status }) => status === 403));

  await context.setOffline(true);
  const streamRequests: string[] = [];
  page.on('request', request => {
    if (/\/streams\/|\.m3u8|\.m4s/.test(request.url())) streamRequests.push(request.url());
  });
  await getCard(page).click();
  const player = page.getByTestId('haldenPlayerView').last();
  const video = player.locator('video');
  const getTime = () => video.evaluate((element: HTMLVideoElement) => element.currentTime);
  await waitUntil(async () => (await getTime()) > 0.2);
  await player.hover({ position: { x: 100, y: 100 } });
  await page.getByTestId('haldenSettingsButton').click();
  await page.getByTestId('haldenSettingsSubtitleButton').click();
  await page.getByTestId('haldenSettingsSubtitlesItem').last().click();
  await video.evaluate((element: HTMLVideoElement) => {
    element.currentTime = 57;
  });
  await page.getByText('Mañana a las seis, entonces.').waitFor();
  await waitUntil(() => video.evaluate((element: HTMLVideoElement) => element.ended));
  const audioBytes = await video.evaluate(element =>
    Reflect.get(element, 'webkitAudioDecodedByteCount'),
  );
  assert.ok(audioBytes > 0);
  assert.deepEqual(streamRequests, []);
  await context.close();
});

test('a download belongs to its account, and deleting it frees the space', async () => {
  const page = await openSignedIn();
  await download(page);
  await openDownloads(page);
  await getCard(page).waitFor();
  const usage = await getCacheUsage(page);
  assert.ok(usage > 1_000_000);

  await switchUser(page, 'free');
  await openDownloads(page);
  await page.getByText('You don’t have any downloads yet').waitFor();

  await switchUser(page, 'fan');
  await openDownloads(page);
  await page.getByRole('button', { name: 'Edit' }).click();
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: 'Remove (1)' }).click();
  await page.getByRole('button', { name: 'Remove', exact: true }).click();
  await page.getByText('You don’t have any downloads yet').waitFor();
  // The few files that were opened keep their space until garbage collection.
  await waitUntil(async () => (await getCacheUsage(page)) < usage / 5);
  assert.deepEqual(await listStoredDownloads(page), []);
});

test('a refusal and a full disk each show their message and leave nothing stored', async () => {
  const { downloads } = harness.service;
  const page = await openSignedIn();
  const expectAlert = async (message: string) => {
    await page.getByText(message).waitFor();
    await page.getByRole('button', { name: 'OK', exact: true }).click();
    assert.deepEqual(await listStoredDownloads(page), []);
  };

  downloads.revoked.add(VIDEO);
  await download(page);
  await expectAlert('This content is not available to download');
  downloads.revoked.clear();

  const devTools = await page.context().newCDPSession(page);
  const { usage = 0 } = await page.evaluate(() => navigator.storage.estimate());
  const quota = { origin: harness.origin, quotaSize: usage + 800_000 };
  await devTools.send('Storage.overrideQuotaForOrigin', quota);
  await download(page);
  await expectAlert('The download failed, please try again!');
});
