import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import type { RootState } from '#/base/store';
import { waitUntil } from '../src/testing/waitUntil';
import { E2E_SETTINGS, follow, SIGN_IN, signInLink, waitForUser } from './e2eBridge';
import { FEATURE_PRESETS, featureTour, findShown, perform } from './featureTour';
import { type Harness, startHarness } from './harness';
import { waitForAnimations } from './waitForAnimations';

/** Added to every title and name that the first user sends or receives. */
const MARK = 'of-the-first-user';

/** Held requests must not run into the client's timeout of ten seconds. */
const POSTPONE_TIMEOUTS = `{
  const { setTimeout } = window;
  window.setTimeout = (run, delay, ...rest) => setTimeout(run, delay === 10000 ? 600000 : delay, ...rest);
}`;

let harness: Harness;

before(async () => {
  harness = await startHarness(POSTPONE_TIMEOUTS);
});
afterEach(() => harness.reset());
after(() => harness.close());

async function waitForHome(page: Page, claim: string): Promise<void> {
  await waitForUser(page, claim);
  await findShown(page, 'HOME_SCREEN').waitFor();
}

/** After the sign-in, which would otherwise ask who is watching. Returns the clean-up. */
async function addProfile(page: Page): Promise<() => void> {
  const fan = harness.service.accounts.findByEmail('fan@vantor.example');
  assert.ok(fan);
  fan.profiles.push(fan.makeProfile('juno', 'SECONDARY', 'CHILD', 'Juno'));
  await page.evaluate(() =>
    window.vantorTest.store.dispatch({ type: '[User Profile] FETCH_LIST_REQUEST' }),
  );
  await page.waitForFunction(
    () => (window.vantorTest.store.getState() as RootState).userProfile.ids.length === 2,
  );
  return () => void fan.profiles.pop();
}

/** Marks and holds the responses to the current token. Returns a function that delivers them. */
async function holdResponses(page: Page): Promise<() => Promise<void>> {
  const token = await page.evaluate(() => {
    const { authentication } = window.vantorTest.store.getState() as RootState;
    return authentication.session.tokens.authorisationToken;
  });
  const held: (() => Promise<void>)[] = [];
  await page.route(/\/api\/v\d\//, async route => {
    const request = route.request();
    const isSwitch = request.method() === 'POST' && /\/profile\/./.test(request.url());
    if (isSwitch || request.headers().authorization !== `Bearer ${token}`) return route.fallback();
    const fetching = route.fetch();
    held.push(async () => {
      const response = await fetching;
      const body = (await response.text()).replace(/"(title|\w*[nN]ame)":"/g, `$&${MARK} `);
      await route.fulfill({ response, body });
      await (await request.response())?.finished();
    });
  });
  return async () => {
    assert.ok(held.length > 10, `only ${held.length} requests were under way`);
    await Promise.all(held.map(deliver => deliver()));
  };
}

/** Opens every feature's screen, starts a download and saves a preference. */
async function startRequests(page: Page): Promise<void> {
  const getScreen = () => page.evaluate(() => window.vantorTest.NavigationState.componentId);
  for (const [step] of featureTour) {
    if ('press' in step) continue;
    const previous = await getScreen();
    await perform(page, step);
    if (!('call' in step)) await waitUntil(async () => (await getScreen()) !== previous, 30_000);
    await waitForAnimations(page);
  }
  await page.evaluate(mark => {
    const { dispatch } = window.vantorTest.store;
    const preferences = { audioLanguage: mark };
    dispatch({ type: '[Account] UPDATE_USER_PREFERENCES_REQUEST', payload: preferences });
    dispatch({ type: '[Account] FETCH_ACCOUNT_INFORMATION_REQUEST' });
  }, MARK);
}

/** Where the page still holds something of the first user. */
const findTraces = (page: Page, mark: string): Promise<string[]> =>
  page.evaluate(wanted => {
    const places = {
      ...window.vantorTest.store.getState(),
      localStorage,
      page: document.body.innerHTML,
    };
    return Object.entries(places).flatMap(([place, value]) =>
      JSON.stringify(value).includes(wanted) ? [place] : [],
    );
  }, mark);

const changes: Record<string, (page: Page) => Promise<void>> = {
  'signs in': async page => {
    await page.evaluate(
      title => window.vantorTest.sheets.showActionSheetMenu?.({ options: [title] }),
      MARK,
    );
    await page.getByText(MARK).waitFor();
    await follow(page, 'logout');
    await waitForHome(page, '"gue":true');
    await follow(page, signInLink('free@vantor.example'));
    await waitForHome(page, 'user-free');
  },
  'selects their profile': async page => {
    await page.getByRole('button', { name: 'Select Profile Juno' }).click();
    await waitForHome(page, 'user-fan-juno');
  },
};

for (const [name, change] of Object.entries(changes)) {
  test(`late responses leave no trace when another user ${name}`, async context => {
    const visit = { path: `/${SIGN_IN}`, preset: FEATURE_PRESETS, settings: E2E_SETTINGS };
    const page = await harness.open(visit);
    await waitForHome(page, 'user-fan');
    context.after(await addProfile(page));
    const deliver = await holdResponses(page);
    await startRequests(page);
    await change(page);
    await deliver();

    // The second user has no watchlists, and this round trip outlasts the late responses' effects.
    await perform(page, { open: 'watchlists' });
    await findShown(page, 'NO_RESULTS').waitFor();
    assert.equal(await page.getByRole('alertdialog').count(), 0);
    assert.deepEqual(await findTraces(page, MARK), []);
    await page.context().close();
  });
}

test('a session that ended while the app was closed leaves nothing to the next user', async () => {
  const fan = harness.service.accounts.findByEmail('fan@vantor.example');
  assert.ok(fan);
  // The first one is kept in protected storage, the second one in plain storage.
  fan.mainProfile.preferences = { parentalPin: MARK, videoBackgroundAutoPlay: MARK };
  const page = await harness.open({ path: `/${SIGN_IN}`, settings: E2E_SETTINGS });
  await waitForHome(page, 'user-fan');
  await page.waitForFunction(mark => JSON.stringify(localStorage).includes(mark), MARK);
  fan.mainProfile.preferences = {};
  await page.close();
  harness.service.accounts.endSessions();

  const next = await harness.openTab(page.context(), `/${signInLink('free@vantor.example')}`);
  await waitForHome(next, 'user-free');
  assert.deepEqual(await findTraces(next, MARK), []);
  await next.reload();
  await waitForHome(next, 'user-free');
  assert.deepEqual(await findTraces(next, MARK), []);
});

test("a guest's chat profile stays behind when they sign in", async () => {
  const page = await harness.open({ path: '/plugin/fan-zone', settings: E2E_SETTINGS });
  const readTokens = async () => {
    const tokens = await page.waitForFunction(() => {
      const state = window.vantorTest?.store.getState() as RootState | undefined;
      return state?.account.userPreferences?.data?.pluginAccessTokens;
    });
    return String(await tokens.jsonValue());
  };
  const { vantor: token } = JSON.parse(await readTokens());
  await follow(page, SIGN_IN);
  await waitForHome(page, 'user-fan');
  assert.deepEqual(await findTraces(page, token), []);
  await follow(page, 'plugin/fan-zone');
  assert.ok(!(await readTokens()).includes(token));
});
