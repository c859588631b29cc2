import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { TestIDs } from '../src/base/TestIDs';
import { type Harness, startHarness } from './harness';

let harness: Harness;

before(async () => {
  harness = await startHarness();
});
afterEach(() => harness.reset());
after(() => harness.close());

const isUsable = async (page: Page) => {
  await page.getByRole('tab', { selected: true }).waitFor();
  await page.getByRole('tab').nth(3).click({ timeout: 10_000 });
  await page.getByRole('tab', { selected: true }).nth(0).waitFor();
};

/** The contents of the page's unencrypted storage. */
const readPlainStorage = (page: Page) =>
  page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }));

test('the first launch ends on the menu tabs', async () => {
  const page = await harness.open();
  await isUsable(page);
  assert.doesNotMatch(await readPlainStorage(page), /eyJ[\w-]+\.eyJ/, 'no token in plain storage');
});

test('the page looks like the splash while its scripts load', async () => {
  const page = await (await harness.browser.newContext()).newPage();
  await page.route('**/*.js', route => route.abort());
  await page.goto(harness.origin);
  const color = await page.evaluate(
    () => getComputedStyle(document.body, '::after').backgroundColor,
  );
  assert.equal(color, 'rgb(255, 8, 10)');
});

test('the second launch restores the session', async () => {
  const page = await harness.open();
  await isUsable(page);
  harness.service.requests.clear();
  await page.reload();
  await isUsable(page);
  assert.deepEqual(harness.service.requests.find('/guest'), [], 'nobody checks in again');
});

test('the app stays usable when every API request fails', async () => {
  harness.service.faults.add({ path: '*', kind: 'error', status: 500 });
  const page = await harness.open();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK', exact: true }).click();
  await isUsable(page);
});

test('one Retry completes a failed first start of each client', async () => {
  harness.service.faults.add({ path: '/api/*', kind: 'error', status: 500 });
  const retry = (page: Page) => page.getByRole('button', { name: 'Retry' }).first();
  const openFailed = async (settings?: Record<string, string>) => {
    const page = await harness.open({ settings });
    await page.getByRole('alertdialog').getByRole('button', { name: 'OK', exact: true }).click();
    await retry(page).click({ trial: true });
    return page;
  };
  const withGuests = await openFailed();
  const withoutGuests = await openFailed({ APP_REALM: 'qor.second' });
  harness.service.faults.clear();

  await Promise.all([retry(withGuests).click(), retry(withoutGuests).click()]);
  await withGuests.getByRole('main').getByRole('heading').nth(1).waitFor();
  await withoutGuests.getByTestId(TestIDs.SPLASH_SCREEN).waitFor({ state: 'detached' });
});

test('the app starts offline from persisted state', async () => {
  const page = await harness.open();
  await isUsable(page);
  await harness.reloadOffline(page);
  await isUsable(page);
  await page.getByText('No internet').filter({ visible: true }).waitFor();
  await page.context().setOffline(false);
});

test('an event appears if it goes live before the connection, on it or during an outage', async () => {
  const page = await harness.open();
  let connect = () => {};
  const mayConnect = new Promise<void>(resolve => {
    connect = resolve;
  });
  // A request of the page before the reload can't be continued.
  await page.route(/\/pubnub-\w+\.js$/, route =>
    mayConnect.then(() => route.continue()).catch(() => {}),
  );
  await page.reload();
  await isUsable(page);
  const { events } = harness.service;
  const button = page.getByRole('button', { name: /^live/i }).first();
  const count = Number((await button.innerText()).match(/\d+/)?.[0]);
  const [first, second, third] = events.getShows().filter(show => !events.isLive(show));
  assert.ok(count && first && second && third);
  events.start(first.id);
  connect();
  await button.getByText(`(${count + 1})`).waitFor();
  events.start(second.id);
  await button.getByText(`(${count + 2})`).waitFor();
  await page.context().setOffline(true);
  await page.getByText('No internet').filter({ visible: true }).waitFor();
  events.start(third.id);
  await page.context().setOffline(false);
  await button.getByText(`(${count + 3})`).waitFor();
});

test('an error thrown before the reporting SDK has loaded is reported', async () => {
  const settings = { APP_ERROR_REPORTS: `https://${'0'.repeat(32)}@reports.vantor.example/1` };
  const page = await harness.open({ settings });
  await page.route('https://reports.vantor.example/**', route => route.fulfill({ json: {} }));
  await page.addInitScript(() => {
    // The live connection's SDK opens a frame, in which this script runs too.
    if (self !== top) return;
    // QA mode sends every report, not a sample.
    localStorage.setItem('enableQA', 'true');
    addEventListener('load', () => Promise.reject(new Error('Early failure')));
  });
  const [report] = await Promise.all([
    page.waitForRequest(request => !!request.postData()?.includes('Early failure')),
    page.reload(),
  ]);
  assert.match(report.postData() ?? '', /"realm":"qor.vantor"/);
  assert.match(harness.pageErrors.splice(0).join(), /Early failure/);
});
