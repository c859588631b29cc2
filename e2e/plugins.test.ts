import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Frame, Page } from 'playwright-core';
import { ENDLESS_SHOW_ID } from '../mock-server/content/shows';
import { translate } from '../mock-server/labels/translate';
import { waitUntil } from '../src/testing/waitUntil';
import { E2E_SETTINGS, follow } from './e2eBridge';
import { type Harness, PHONE, startHarness, type Visit } from './harness';

const VIDEO = '[data-testid=haldenPlayerView] video';

let harness: Harness;

before(async () => {
  harness = await startHarness();
});
afterEach(() => harness.reset());
after(() => harness.close());

const waitForVideo = (page: Page, isPaused: boolean) =>
  page.waitForFunction(
    ({ isPaused, selector }) => {
      const video = document.querySelector<HTMLVideoElement>(selector);
      return video?.paused === isPaused && video.currentTime > 0;
    },
    { isPaused, selector: VIDEO },
  );

async function openVideo(path: string, visit: Visit = {}): Promise<Page> {
  const page = await harness.open({ ...visit, path, settings: E2E_SETTINGS });
  await waitForVideo(page, false);
  // The splash screen blocks presses until it is dismissed.
  await page.waitForFunction(
    selector => !document.querySelector(selector)?.closest('[inert]'),
    VIDEO,
  );
  return page;
}

async function getFrame(page: Page, testID: string): Promise<Frame> {
  const element = await page.getByTestId(testID).locator('iframe').elementHandle();
  const frame = await element?.contentFrame();
  assert.ok(frame);
  await frame.locator('main').waitFor({ state: 'attached' });
  return frame;
}

/** Messages between two windows keep their order, so this outlasts those that were posted before. */
async function flushMessages(from: Page | Frame, to: Page | Frame, target: string): Promise<void> {
  await to.evaluate(
    `addEventListener('message', ({ data }) => { window.isFlushed = data === '{}'; }); window.isFlushed = false`,
  );
  await from.evaluate(`${target}.postMessage('{}', '*')`);
  await to.waitForFunction('window.isFlushed');
}

test("two viewers see each other's message and vote, once", async () => {
  const pages = await Promise.all(
    [1, 2].map(() => harness.open({ path: '/plugin/fan-zone', settings: E2E_SETTINGS })),
  );
  await Promise.all(
    pages.map(async (page, index) => {
      // A click waits for the splash screen to go, which `fill` doesn't.
      await page.getByTestId('chatInput').click();
      await page.getByTestId('chatInput').fill(`Viewer ${index} <b>here</b>`);
      await page.getByTestId('chatSend').click();
    }),
  );
  for (const page of pages) {
    for (const index of [0, 1]) await page.getByText(`Viewer ${index} <b>here</b>`).waitFor();
  }
  // It arrives after any echo of the two messages.
  harness.service.engagement.postMessage('main', { nickname: 'Studio' }, 'Last word');
  for (const page of pages) {
    await page.getByText('Last word').waitFor();
    assert.equal(await page.getByText(/Viewer \d/).count(), 2);
    await page.getByTestId('LIVE_LIKE_CHAT_corner').click();
    await page.getByText('No messages yet').waitFor();
    await page.getByTestId('LIVE_LIKE_TIMELINE').click();
    await page.getByTestId('widget-text-poll').getByTestId('widgetOption-a').click();
  }
  // The sample audience gave the first option 9 of 19 votes; 11 of 21 is 52%.
  for (const page of pages) await page.getByTestId('widget-text-poll').getByText('52%').waitFor();
});

test("a plugin page pauses and resumes the video; other windows and origins can't", async () => {
  const page = await openVideo('/video/900021');
  await page.getByTestId('PLUGIN_TAB_predictor').click();
  const frame = await getFrame(page, 'pluginPage');
  await frame.getByRole('button', { name: 'Pause' }).click();
  await waitForVideo(page, true);
  await frame.getByText('"type":"VOD","state":"paused"').waitFor();
  await frame.getByRole('button', { name: 'Nonsense' }).click();
  await frame.getByRole('button', { name: 'Play' }).click();
  await waitForVideo(page, false);

  const pause = `top.postMessage('{"method":"PAUSE_CURRENT_VIDEO"}', '*')`;
  // Another window of the plugin's own origin, such as an advertisement inside the page.
  await frame.evaluate(
    `document.body.appendChild(document.createElement('iframe')).contentWindow.eval(${JSON.stringify(pause)})`,
  );
  await page.evaluate(pause);
  // The plugin's own window, on another origin.
  await frame.goto(frame.url().replace('127.0.0.1', 'localhost'));
  await frame.getByRole('button', { name: 'Pause' }).click();
  await flushMessages(frame, page, 'top');
  assert.equal(
    await page.locator(VIDEO).evaluate((video: HTMLVideoElement) => video.paused),
    false,
  );
});

test('the betting page gets its token back, but not after it has navigated elsewhere', async () => {
  const page = await openVideo(`/live/${ENDLESS_SHOW_ID}`, { preset: 'betting' });
  await page.getByTestId('EMBET_TAB').click();
  const frame = await getFrame(page, 'bettingPage');
  await frame.getByText('"clientId": "vantor-bets"').waitFor();
  await frame.getByText(`"customId": "${ENDLESS_SHOW_ID}"`).waitFor();
  await frame.goto(`${frame.url()}?again`);
  await frame.getByText('"userToken": "bet-1"').waitFor();

  const iframe = page.getByTestId('bettingPage').locator('iframe');
  await iframe.evaluate(element =>
    element.addEventListener('load', () => element.setAttribute('data-loaded', '')),
  );
  await frame.goto(frame.url().replace('127.0.0.1', 'localhost'));
  await iframe.and(page.locator('[data-loaded]')).waitFor();
  await flushMessages(
    page,
    frame,
    `document.querySelector('[data-testid=bettingPage] iframe').contentWindow`,
  );
  assert.equal(await frame.locator('#init').textContent(), '');
});

test('only a new widget pops up, leaves the controls usable and closes on time', async () => {
  const { engagement, requests } = harness.service;
  requests.clear();
  const page = await openVideo('/video/900021');
  const isLongPoll = ({ path }: { path: string }) => /tt=[1-9]/.test(path);
  await waitUntil(() => requests.find('engagement_program_main').some(isLongPoll), 30_000);
  engagement.publishWidget('main', 'alert');
  // The controls of a paused video don't fade.
  await page.keyboard.press('Space');
  await waitForVideo(page, true);
  const listening = page.waitForResponse(/\/latest$/);
  await page.getByTestId('haldenFullscreenButton').click();
  await listening;
  await page.setViewportSize({ width: PHONE.height, height: PHONE.width });
  const popup = page.getByTestId('widgetPopup');
  assert.equal(await popup.count(), 0);

  engagement.publishWidget('main', 'text-quiz', 600);
  await popup.getByTestId('widgetOption-b').click();
  await popup.getByText('Correct!').waitFor();

  engagement.publishWidget('main', 'text-ask', 600);
  await popup.getByTestId('widgetText').pressSequentially('f f');
  assert.equal(await popup.getByTestId('widgetText').inputValue(), 'f f');
  await page.getByTestId('haldenExternalOverlayButton').click();
  const box = await popup.boundingBox();
  for (const id of ['haldenRewindButton', 'haldenPlayPauseButton', 'haldenFullscreenButton']) {
    const button = await page.getByTestId(id).boundingBox();
    assert.ok(box && button && button.y >= box.y + box.height, id);
    await page.getByTestId(id).click({ trial: true });
  }

  engagement.publishWidget('main', 'text-poll', 1);
  await popup.waitFor({ state: 'detached' });
});

test('a broken payload, an unknown programme and a failing service leave the video playing', async () => {
  const page = await openVideo('/video/900025');
  await page.getByText(translate('en', 'classicDescription').slice(0, 20)).last().waitFor();
  assert.equal(await page.getByTestId('PLUGIN_TAB_predictor').count(), 0);

  const failure = page.getByText('LiveLike failed to load program');
  await follow(page, 'video/900027');
  await failure.waitFor();
  await waitForVideo(page, false);

  harness.service.faults.add({ path: '/engagement/*', kind: 'error' });
  await follow(page, 'video/900026');
  await (await getFrame(page, 'addOnPage')).getByRole('heading', { name: 'Prizes' }).waitFor();
  await follow(page, 'video/900028');
  await failure.waitFor();
  await waitForVideo(page, false);

  harness.service.faults.clear();
  await page.getByTestId('NO_RESULTS').getByRole('button', { name: 'Retry' }).click();
  await page.getByTestId('widget-text-poll').waitFor();
});
