import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { E2E_SETTINGS, follow, SIGN_IN, waitForScreen } from './e2eBridge';
import { type Harness, startHarness } from './harness';

const SEARCH_PATH = '/1/indexes/*';

let harness: Harness;

before(async () => {
  harness = await startHarness();
});
afterEach(() => harness.reset());
after(() => harness.close());

async function openSignedIn(): Promise<Page> {
  const page = await harness.open({ path: `/${SIGN_IN}`, settings: E2E_SETTINGS, preset: 'lists' });
  await page.waitForFunction(() => {
    const { store, NavigationState } = window.vantorTest ?? {};
    const state = store?.getState() as { authentication?: { session: { user?: { sub: string } } } };
    const isFan = state?.authentication?.session.user?.sub === 'user-fan';
    return isFan && NavigationState.componentName === 'home';
  });
  // The guest's home is still current while the root is replaced; only the fan's has this row.
  await page.getByRole('heading', { name: 'Continue watching' }).click({ trial: true });
  return page;
}

function getStoredItems(name: string) {
  const fan = harness.service.accounts.findByEmail('fan@vantor.example');
  return fan?.getLibrary(fan.mainProfile).watchlists.find(list => list.name === name)?.items ?? [];
}

test('of two removals, only the one that was not undone reaches the server', async () => {
  const [first, second, third] = getStoredItems('Title fights');
  const page = await openSignedIn();
  await page.getByTestId('SIDE_MENU_BUTTON').first().click();
  await page.getByText('Watchlists').click();
  await waitForScreen(page, 'watchlists');
  await page.getByRole('button', { name: 'Title fights', exact: true }).click();

  const deleted = page.waitForResponse(response => response.request().method() === 'DELETE');
  await page.getByTestId('DELETE_ITEM_BUTTON_2').click();
  await page.getByRole('button', { name: 'Undo' }).waitFor();
  await page.getByTestId('DELETE_ITEM_BUTTON_1').click();
  await page.getByRole('button', { name: 'Undo' }).nth(1).waitFor();
  await page.getByRole('button', { name: 'Undo' }).first().click();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await page.getByTestId('WATCHLIST_SCREEN').waitFor({ state: 'detached' });

  await deleted;
  assert.deepEqual(getStoredItems('Title fights'), [first, third]);
  const deletions = harness.service.requests.find('/watchlist/', 'DELETE');
  assert.deepEqual(
    deletions.map(({ path }) => path.split('/').at(-1)),
    [String(second?.id)],
  );
});

test('search shows the latest query, and recovers from a failure and from being offline', async () => {
  const page = await openSignedIn();
  await follow(page, 'search');
  const field = page.getByTestId('SEARCH_BAR_FIELD');
  const results = page.getByTestId('SEARCH_RESULTS');
  await page.getByText('Popular Videos').waitFor();

  // The responses for the first query arrive after those for the second.
  const held: (() => Promise<unknown>)[] = [];
  await page.route('**/queries?*', route => {
    if (!route.request().postData()?.includes('vallarin')) return route.continue();
    held.push(async () => {
      await route.continue();
      await (await route.request().response())?.finished();
    });
  });
  await Promise.all([page.waitForRequest('**/queries?*'), field.fill('vallarin')]);
  await field.fill('curling');
  await page.getByTestId('NO_RESULTS').waitFor();
  assert.equal(held.length, 5);
  await Promise.all(held.map(release => release()));
  await page.unrouteAll();
  assert.equal(await results.count(), 0);
  assert.ok(await field.evaluate(input => input === document.activeElement));

  const restore = harness.service.faults.add({ path: SEARCH_PATH, kind: 'error' });
  await field.fill('vallarin');
  await page.getByText('Sorry, something went wrong.').waitFor();
  restore();
  await page.getByRole('button', { name: 'Retry' }).click();
  await results.waitFor();

  await page.context().setOffline(true);
  await field.fill('the');
  await page.getByText('Please check your internet connection').waitFor();
  await page.context().setOffline(false);
  await results.waitFor();
});

test('a search hit plays, although the index has no access levels', async () => {
  const page = await openSignedIn();
  await follow(page, 'search?query=vallarin');
  await page.getByTestId('SEARCH_RESULTS').getByRole('button').first().click();
  await waitForScreen(page, 'videoOverlay');
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0);
});
