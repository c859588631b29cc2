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

async function open(link: string): Promise<Page> {
  const page = await harness.open({ path: `/${SIGN_IN}`, preset: 'pages', settings: E2E_SETTINGS });
  await page.getByText('Continue watching').waitFor();
  await follow(page, link);
  return page;
}

/** Holds back the next response whose URL matches, until the returned function is called. */
async function hold(page: Page, url: RegExp, send: () => Promise<void>) {
  let release = () => {};
  const released = new Promise<void>(resolve => {
    release = resolve;
  });
  await page.route(url, route => released.then(() => route.continue()));
  await Promise.all([page.waitForRequest(url), send()]);
  return async () => {
    const arrived = page.waitForEvent('requestfinished', request => url.test(request.url()));
    release();
    await arrived;
    await page.evaluate(
      () => new Promise(resolve => requestAnimationFrame(() => requestAnimationFrame(resolve))),
    );
  };
}

async function choose(page: Page, toggle: string, ...names: string[]) {
  await page.getByTestId(toggle).filter({ visible: true }).click();
  const sheet = page.getByTestId('ACTION_SHEET_CONTAINER');
  for (const name of names) await sheet.getByText(name).click();
  await sheet.waitFor({ state: 'detached' });
}

test('search shows the last query, filter and order when responses arrive out of order', async () => {
  const page = await open('search');
  const results = page
    .getByTestId('CMS_SEARCH_SCREEN')
    .getByTestId('SCROLLABLE_LIST')
    .getByRole('button');
  const field = page.getByTestId('SEARCH_BAR_FIELD');
  const held = [
    await hold(page, /query=six$|query=six&/, () => field.fill('six')),
    await hold(page, /^(?!.*facet).*query=gym/, () => field.fill('gym')),
    await hold(page, /^(?!.*sort).*facet/, () =>
      choose(page, 'SEARCH_FILTER_TOGGLE', 'Series', 'Apply'),
    ),
  ];
  await choose(page, 'SEARCH_SORT_TOGGLE', 'Title, A to Z');
  await results.first().waitFor();
  for (const release of held) await release();

  const titles = (await results.allInnerTexts()).map(text => text.split(',')[0]);
  assert.deepEqual(titles, ['First Gym', 'Six Weeks']);
  await results.first().click();
  await waitForScreen(page, 'cmsSeason');
});

test('a series page shows the season chosen last, and pages through its episodes', async () => {
  const page = await open('season/212');
  const screen = page.getByTestId('CMS_SEASON_SCREEN');
  const pick = async (season: string) => {
    await screen.getByRole('combobox').click();
    const sheet = page.getByTestId('ACTION_SHEET_CONTAINER');
    await sheet.getByText(season).click();
    await sheet.waitFor({ state: 'detached' });
  };
  const release = await hold(page, /seasonId=211/, () => pick('Season 1'));
  await pick('Season 3');
  await screen.getByText('Season 3', { exact: true }).waitFor();
  await release();
  assert.equal(await screen.getByText('Season 1', { exact: true }).count(), 0);
  await screen.getByTestId('SCROLLABLE_LIST').evaluate(list => list.scrollBy(0, 2000));
  await screen
    .getByRole('button', { name: /Week 8/ })
    .first()
    .waitFor();
});

test('a series page keeps its season while another season is open above it', async () => {
  const page = await open('season/211');
  const screen = page.getByTestId('CMS_SEASON_SCREEN');
  const waitForEpisode = (name: RegExp) =>
    screen.last().getByRole('button', { name }).waitFor({ timeout: 10_000 });
  await waitForEpisode(/^Episode 1, .*Castellave/);
  await follow(page, 'season/213');
  await waitForEpisode(/^Episode 1, .*Rehorkan/);

  await page.getByTestId('BACK_BUTTON').last().click();
  await screen.nth(1).waitFor({ state: 'detached' });
  await waitForEpisode(/^Episode 1, .*Castellave/);
});

test('a series opens at the wanted season, and keeps it when a refresh fails', async () => {
  const page = await open('season/211');
  const screen = page.getByTestId('CMS_SEASON_SCREEN');
  const close = async () => {
    await page.getByTestId('BACK_BUTTON').last().click();
    await screen.waitFor({ state: 'detached' });
  };
  await screen.getByText('Continue S1:E2').waitFor();
  await close();
  const release = await hold(page, /seasonId=213/, () => follow(page, 'season/213'));
  await screen.getByRole('progressbar').first().waitFor();
  assert.equal(await screen.getByText('Continue').count(), 0);
  await release();
  await screen.getByText('Continue S3:E2').waitFor();
  await close();

  harness.service.faults.add({ path: '*/view', kind: 'error' });
  const failure = page.waitForResponse(response => response.status() === 500);
  await follow(page, 'season/213');
  await failure;
  await screen.getByRole('button', { name: /^Episode 1, / }).waitFor();
  assert.equal(await screen.getByRole('button', { name: 'Retry' }).count(), 0);
});

test('a search keeps a word whose response another search above it has cut off', async () => {
  const page = await open('search');
  const screen = page.getByTestId('CMS_SEARCH_SCREEN');
  const field = page.getByTestId('SEARCH_BAR_FIELD');
  await hold(page, /query=six/, () => field.fill('six'));
  await follow(page, 'search?query=gym');
  await screen
    .last()
    .getByRole('button', { name: /First Gym/ })
    .first()
    .waitFor();
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  await page.getByTestId('BACK_BUTTON').last().click();
  await screen
    .getByRole('button', { name: /Week 5/ })
    .first()
    .waitFor();
  assert.equal(await field.inputValue(), 'six');
});

test('a grid keeps its cards when the next page fails, and retries it', async () => {
  const page = await open('grid/1');
  const list = page.getByTestId('CMS_GRID_SCREEN').getByTestId('SCROLLABLE_LIST');
  await list.getByRole('button', { name: 'Countdown to' }).waitFor();
  harness.service.faults.add({ path: '*/content-grid', kind: 'error', times: 1 });
  const retry = list.getByRole('button', { name: 'Retry' });
  while (!(await retry.isVisible())) await list.evaluate(node => node.scrollBy(0, 400));
  assert.ok((await list.getByRole('button').count()) > 8);
  const [response] = await Promise.all([page.waitForResponse(/lastSeen/), retry.click()]);
  assert.equal(response.status(), 200);
  await retry.waitFor({ state: 'detached' });
});

test('a refused review is sent again without retyping', async () => {
  const page = await open('search?query=Ansaldera%20classic');
  await waitForScreen(page, 'cmsSearch');
  await page
    .getByTestId('CMS_SEARCH_SCREEN')
    .getByRole('button', { name: /The classic/ })
    .first()
    .click();
  await page.getByTestId('tab-reviews').click();
  await page.getByTestId('button-writeReview').click();
  await page.getByTestId('review-name').fill('Robin');
  await page.getByTestId('review-comment').fill('What a finish');
  await page.getByRole('radio').nth(3).click();

  harness.service.faults.add({ path: '*/reviews', method: 'POST', kind: 'error', times: 1 });
  await page.getByTestId('button-reviewSubmit').dblclick();
  await page.getByText("couldn't be submitted").waitFor();
  assert.equal(await page.getByTestId('review-comment').inputValue(), 'What a finish');

  const [request] = await Promise.all([
    page.waitForRequest(sent => sent.method() === 'POST' && sent.url().endsWith('/reviews')),
    page.getByTestId('button-reviewSubmit').click(),
  ]);
  const { contentId: _contentId, ...review } = request.postDataJSON();
  assert.deepEqual(review, { review: 'What a finish', rating: 4, displayName: 'Robin' });
  await page.getByText('Thanks for submitting!').waitFor();
  assert.equal(harness.service.requests.find('/v1/reviews', 'POST').length, 2);
});

test('a video page shares its link and plays its trailer', async () => {
  const page = await open('video/900001');
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.getByTestId('button-share').click();
  await page.getByText('Link copied').waitFor();
  const link = await page.evaluate(() => navigator.clipboard.readText());
  assert.equal(link, 'https://www.vantor.example/video/900001');

  await page.getByTestId('button-trailer').click();
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0);
  // The trailer closes the player when it ends, and the toast must not pass for the page below.
  await page.evaluate(() => {
    const video = document.querySelector('video');
    if (video) video.currentTime = video.duration - 0.5;
  });
  await waitForScreen(page, 'cmsInterstitial');
});

test('an arrow of the schedule keeps the focus while the months change', async () => {
  const page = await open('releases');
  await page.getByRole('button', { name: 'Next month' }).focus();
  for (const month of ['Nov 2026', 'Dec 2026']) {
    await page.keyboard.press('Enter');
    await page.getByText(month).waitFor();
  }
});
