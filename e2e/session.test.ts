import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { E2E_SETTINGS, follow, SIGN_IN, waitForScreen } from './e2eBridge';
import { type Harness, startHarness } from './harness';

/** Makes browsers with the cookie "full" refuse every write. */
const FULL_BROWSER = `if (document.cookie.includes('full')) {
  const refuse = () => {
    throw new DOMException('The quota has been exceeded.', 'QuotaExceededError');
  };
  Storage.prototype.setItem = refuse;
  Object.assign(IDBObjectStore.prototype, { add: refuse, put: refuse });
}`;

let harness: Harness;

before(async () => {
  harness = await startHarness(FULL_BROWSER);
});
afterEach(() => harness.reset());
after(() => harness.close());

const signIn = async (settings = {}): Promise<Page> => {
  const page = await harness.open({
    path: `/${SIGN_IN}`,
    settings: { ...E2E_SETTINGS, ...settings },
  });
  await page.getByText('Continue watching', { exact: false }).waitFor();
  return page;
};

/** Everything in the page's browser storage, as a string. */
const readStorage = (page: Page): Promise<string> =>
  page.evaluate(async () => {
    const parts = [JSON.stringify({ ...localStorage, ...sessionStorage }), document.cookie];
    for (const { name = '' } of await indexedDB.databases()) {
      const database = await new Promise<IDBDatabase>(resolve => {
        const opening = indexedDB.open(name);
        opening.onsuccess = () => resolve(opening.result);
      });
      for (const store of database.objectStoreNames) {
        const all = database.transaction(store).objectStore(store).getAll();
        await new Promise(resolve => {
          all.onsuccess = resolve;
        });
        parts.push(JSON.stringify(all.result));
      }
      database.close();
    }
    return parts.join('\n');
  });

test('signing out clears the session even when the API is unreachable', async () => {
  const page = await signIn();
  assert.doesNotMatch(await readStorage(page), /eyJ[\w-]+\.eyJ/, 'no readable token is kept');
  const old = harness.service.requests.find('/navigation/menu').at(-1)?.authorization;
  assert.ok(old);

  harness.service.faults.add({ path: '*', kind: 'hangUp' });
  await page.getByRole('button', { name: 'Menu' }).first().click();
  await page.getByRole('button', { name: 'Logout' }).click();
  await page.getByRole('tab').first().waitFor({ state: 'detached' });
  await page.getByRole('tab').first().waitFor();
  harness.service.faults.clear();
  harness.service.requests.clear();

  await page.reload();
  await waitForScreen(page, 'home');
  await page.getByText('Live and upcoming', { exact: false }).first().waitFor();
  const { entries } = harness.service.requests;
  assert.ok(entries.length > 3);
  const token = old.replace('Bearer ', '');
  assert.deepEqual(
    entries.filter(({ authorization }) => authorization?.includes(token)),
    [],
  );
  assert.equal(await page.getByText('Continue watching', { exact: false }).count(), 0);
});

test('switching language in another realm changes labels and layout direction, and persists offline', async () => {
  const page = await signIn({ APP_REALM: 'qor.second' });
  await page.evaluate(() => {
    const { store, LanguageThunks } = window.vantorTest;
    store.dispatch(
      LanguageThunks.updateAppLanguage({
        locale: 'ar_AE',
        shouldFetchMenu: true,
        shouldFetchTranslations: true,
        shouldUpdatePreferences: true,
      }),
    );
  });
  const isArabic = async () => {
    await page.getByRole('tab', { name: 'الرئيسية' }).waitFor();
    const [first, last] = [page.getByRole('tab').first(), page.getByRole('tab').last()];
    const places = await Promise.all([first.boundingBox(), last.boundingBox()]);
    assert.ok((places[0]?.x ?? 0) > (places[1]?.x ?? 0), 'the first tab is on the right');
  };
  await isArabic();
  await page.getByText('متابعة المشاهدة').waitFor();
  // The store is persisted after a delay.
  await page.waitForFunction(() => {
    const saved = Object.entries(localStorage).filter(([, value]) => value.includes('الرئيسية'));
    return ['services', 'menu'].every(slice => saved.some(([key]) => key.endsWith(slice)));
  });

  harness.service.faults.add({ path: '*', kind: 'hangUp' });
  await page.reload();
  await isArabic();
  harness.service.faults.clear();
});

test('a full device lets a new viewer sign in, and keeps them signed in', async () => {
  const cookie = { name: 'full', value: '1', domain: '127.0.0.1', path: '/', expires: -1 };
  const flags = { httpOnly: false, secure: false, sameSite: 'Lax' as const };
  const storageState = { cookies: [{ ...cookie, ...flags }], origins: [] };
  const page = await harness.open({ settings: E2E_SETTINGS, context: { storageState } });
  await waitForScreen(page, 'home');
  await follow(page, SIGN_IN);
  await page.getByText('Continue watching', { exact: false }).waitFor();

  for (const _ of [1, 2]) {
    harness.service.accounts.expireTokens();
    const refreshed = page.waitForResponse(/\/token\/refresh$/);
    await page.evaluate(() =>
      window.vantorTest.store.dispatch({ type: '[Account] FETCH_ACCOUNT_INFORMATION_REQUEST' }),
    );
    assert.equal((await refreshed).status(), 200);
  }
});
