import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import type { RootState } from '#/base/store';
import { waitUntil } from '../src/testing/waitUntil';
import { E2E_SETTINGS, follow, SIGN_IN, signInLink } from './e2eBridge';
import { type Harness, startHarness } from './harness';

let harness: Harness;

before(async () => {
  harness = await startHarness();
});
afterEach(() => harness.reset());
after(() => harness.close());

const find = (page: Page, testID: string) =>
  page.getByTestId(testID).filter({ visible: true }).last();

async function waitForHome(page: Page, user: string): Promise<void> {
  await page.waitForFunction(wanted => {
    const state = window.vantorTest?.store.getState() as RootState | undefined;
    return JSON.stringify(state?.authentication.session.user)?.includes(wanted);
  }, user);
  await find(page, 'HOME_SCREEN').waitFor();
}

/** Opens two tabs of one browser, both signed in as the sample member. */
async function openTabs(): Promise<[Page, Page]> {
  const first = await harness.open({ path: `/${SIGN_IN}`, settings: E2E_SETTINGS });
  await waitForHome(first, 'user-fan');
  const second = await harness.openTab(first.context());
  await waitForHome(second, 'user-fan');
  return [first, second];
}

/** Requests the account's information, and returns whether it arrived. */
async function loadsAccount(tab: Page): Promise<boolean> {
  await tab.evaluate(() =>
    window.vantorTest.store.dispatch({ type: '[Account] FETCH_ACCOUNT_INFORMATION_REQUEST' }),
  );
  const result = await tab.waitForFunction(() => {
    const { account } = window.vantorTest.store.getState() as RootState;
    const { isFetching, error } = account.accountInformation ?? {};
    return isFetching === false ? { hasLoaded: !error } : undefined;
  });
  return (await result.jsonValue())?.hasLoaded === true;
}

test('a tab restarts when another one signs someone else in', async () => {
  const [first, second] = await openTabs();
  await follow(first, 'account');
  await find(first, 'NAVIGATE_TO_DELETE_ACCOUNT').click();
  await find(first, 'NEXT_BUTTON').click();
  await find(first, 'CONFIRM_BUTTON').waitFor();

  await follow(second, 'logout');
  await waitForHome(second, '"gue":true');
  await follow(second, signInLink('free@vantor.example'));
  await waitForHome(second, 'user-free');
  await waitForHome(first, 'user-free');
  await find(first, 'CONFIRM_BUTTON').waitFor({ state: 'detached' });
});

test('tabs that load together with an expired token stay signed in', async () => {
  const tabs = await openTabs();
  harness.service.accounts.expireTokens();
  await Promise.all(tabs.map(tab => tab.reload()));
  await Promise.all(tabs.map(tab => waitForHome(tab, 'user-fan')));
  // Only the next request shows whether the stored pair still works.
  await Promise.all(tabs.map(tab => tab.reload()));
  await Promise.all(tabs.map(tab => waitForHome(tab, 'user-fan')));
});

test('tabs stay signed in when the browser has no space for a refreshed token', async () => {
  const tabs = await openTabs();
  for (const tab of tabs) {
    await tab.evaluate(() => {
      IDBObjectStore.prototype.put = () => {
        throw new DOMException('The quota has been exceeded.', 'QuotaExceededError');
      };
    });
  }
  for (const tab of [...tabs, ...tabs]) {
    harness.service.accounts.expireTokens();
    // If the other tab's new pair has expired before this tab received it, only the next request
    // refreshes it.
    await waitUntil(() => loadsAccount(tab));
  }
  await tabs[0].reload();
  await Promise.all(tabs.map(tab => waitForHome(tab, 'user-fan')));
});
