import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import type { RootState } from '#/base/store';
import { assertAccessible } from './assertAccessible';
import { E2E_SETTINGS, follow, signInLink, waitForScreen } from './e2eBridge';
import { type Harness, startHarness } from './harness';
import { tabTo } from './tabTo';

let harness: Harness;
let page: Page;

before(async () => {
  harness = await startHarness();
});
afterEach(() => harness.reset());
after(() => harness.close());

/** Launches with a stored session, which saves the guest's start-up and the sign-in. */
async function open(preset: string, user?: string): Promise<void> {
  await page?.context().close();
  const account = user && getAccount(user);
  const tokens = account && harness.service.accounts.issue(account, 'qor.vantor');
  const localStorage = tokens
    ? [
        { name: 'authToken', value: tokens.authorisationToken },
        { name: 'refresh', value: tokens.refreshToken },
      ]
    : [];
  const storageState = { cookies: [], origins: [{ origin: harness.origin, localStorage }] };
  page = await harness.open({
    preset,
    settings: E2E_SETTINGS,
    context: { reducedMotion: 'reduce', storageState },
  });
  page.setDefaultTimeout(20_000);
}

const find = (testID: string) => page.getByTestId(testID).filter({ visible: true }).last();
const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
const getAccount = (user: string) => harness.service.accounts.findByEmail(`${user}@vantor.example`);

/** Waits until the app has restarted on a screen, with a session whose claims contain the text. */
const waitForSession = (claim: string, screen = 'home') =>
  page.waitForFunction(
    wanted => {
      const { store, NavigationState } = window.vantorTest ?? {};
      if (NavigationState?.componentName !== wanted.screen) return false;
      const { authentication, data } = store.getState() as RootState;
      const isBusy = data.app.isLoggingIn || data.app.isLoggingOut || data.app.showSplashOverlay;
      return !isBusy && JSON.stringify(authentication.session.user).includes(wanted.claim);
    },
    { claim, screen },
  );

async function answerAlert(text: RegExp, name: string | RegExp = /ok/i): Promise<void> {
  const alert = page.getByRole('alertdialog');
  assert.match(await alert.innerText(), text);
  await alert.getByRole('button', { name }).click();
}

/** By keyboard alone: the input takes the focus by itself. */
async function typeCode(code: string): Promise<void> {
  await page.locator('[data-testid=PIN_INPUT]:focus').waitFor();
  await page.keyboard.type(code);
}

async function enterPin(pin: string): Promise<void> {
  await typeCode(pin);
  await page.keyboard.press('Enter');
}

async function pressByKeyboard(target: Locator, key = 'Enter'): Promise<void> {
  await tabTo(target);
  await page.keyboard.press(key);
}

async function enterName(name: string): Promise<void> {
  await pressByKeyboard(button(/^Name/));
  const input = page.getByRole('textbox', { name: 'Please provide your name' });
  await input.and(page.locator(':focus')).waitFor();
  await page.keyboard.press('ControlOrMeta+a');
  await page.keyboard.type(name);
  await page.keyboard.press('Enter');
  await input.waitFor({ state: 'detached' });
}

async function openProfileList(): Promise<void> {
  await find('SIDE_MENU_BUTTON').click();
  await page.getByRole('link', { name: /^Profiles/ }).click();
  await waitForScreen(page, 'userProfileList');
}

async function openAccount(): Promise<void> {
  await follow(page, 'account');
  await waitForScreen(page, 'account');
}

/** Returns a check that the secret reached no URL, log, storage or request but the given ones. */
function watchSecret(secret: string, allowedPath: RegExp): () => Promise<void> {
  const pattern = new RegExp(`\\b${secret}\\b`);
  const leaks: string[] = [];
  page.on('console', message => pattern.test(message.text()) && leaks.push(message.text()));
  page.on('request', request => {
    const body = allowedPath.test(request.url()) ? '' : request.postData();
    if (pattern.test(`${request.url()} ${body}`)) leaks.push(request.url());
  });
  return async () => {
    const stored = await page.evaluate(() => JSON.stringify([location.href, localStorage]));
    assert.doesNotMatch(stored, pattern);
    assert.deepEqual(leaks, []);
  };
}

test('a profile is created, edited, protected with a PIN, switched to and deleted', async () => {
  await open('profiles', 'fan');
  const assertNoLeak = watchSecret('0863', /\/v1\/profile\//);
  await waitForSession('user-fan-main');
  await openProfileList();
  await pressByKeyboard(find('CREATE_PROFILE_BUTTON'));
  await waitForScreen(page, 'preferences');
  await pressByKeyboard(find('CHANGE_AVATAR_BUTTON'));
  await pressByKeyboard(find('AVATAR_OPTION_2'));
  await waitForScreen(page, 'preferences');
  await assertAccessible(page);
  await enterName('Jules');
  assert.ok(await find('SAVE_PROFILE_BUTTON').isDisabled());
  await pressByKeyboard(page.getByRole('radio', { name: 'Adult' }), 'Space');
  harness.service.faults.add({ path: '/api/v1/profile', method: 'POST', kind: 'error', times: 1 });
  await pressByKeyboard(find('SAVE_PROFILE_BUTTON'));
  await answerAlert(/went wrong/);
  await pressByKeyboard(find('SAVE_PROFILE_BUTTON'));

  await find('EDIT_USER_PROFILES_BUTTON').click();
  await button('Edit Profile Jules').click();
  await enterName('Juno');
  await find('SAVE_PROFILE_BUTTON').click();
  await button('Select Profile Juno').waitFor();
  await assertAccessible(page);
  const [, juno] = getAccount('fan')?.profiles ?? [];
  assert.match(juno?.avatar ?? '', /ace\.svg$/);

  await openAccount();
  await page.getByRole('switch', { name: 'PIN Protection' }).click();
  await enterPin('0863');
  await page.getByTestId('PIN_INPUT').waitFor({ state: 'detached' });
  await assertNoLeak();

  // A restart forgets the PIN, and starts with the choice of profile.
  await page.goto(harness.origin);
  await button('Select Profile Juno').click();
  await enterPin('0863');
  await waitForSession(juno?.profileId ?? '');
  await openProfileList();
  await button('Select Profile Robin Vale').click();
  await waitForSession('user-fan-main');

  await openProfileList();
  await find('EDIT_USER_PROFILES_BUTTON').click();
  await button('Edit Profile Juno').click();
  await find('DELETE_PROFILE_BUTTON').click();
  await answerAlert(/permanently/, 'Remove');
  await waitForScreen(page, 'userProfileList');
  assert.equal(await button(/Juno/).count(), 0);
  await assertNoLeak();
});

test("a child can't reach an adult's profile or settings without the PIN", async () => {
  await open('profiles');
  await waitForSession('"gue":true');
  await Promise.all([
    page.waitForRequest(/\/login$/),
    follow(page, signInLink('family@vantor.example')),
  ]);
  // The session will be the adult's, so this link must wait for the choice.
  await follow(page, 'account');
  await waitForSession('user-family-main', 'userProfileList');
  await find('CREATE_PROFILE_BUTTON').click();
  await enterPin('2580');
  await find('CHANGE_AVATAR_BUTTON').waitFor();
  await find('BACK_BUTTON').click();

  await button('Select Profile Alex Tarn').click();
  await Promise.all([page.waitForResponse(/\/v1\/profile$/), enterPin('1111')]);
  await assertAccessible(page);
  await page.keyboard.press('Escape');
  await button('Select Profile Wren').click();

  await waitForSession('user-family-child', 'account');
  assert.doesNotMatch(await find('ACCOUNT_SCREEN').innerText(), /PIN|Delete|Edit Profile/);

  // The player's way to the editor, even when it is handed the adult's profile.
  harness.service.accounts.expireTokens();
  await page.evaluate(
    adult => window.vantorTest.overlays.navigateToPreferencesOverlay?.(adult),
    getAccount('family')?.mainProfile,
  );
  await button(/^Name.*Wren/).waitFor();
  assert.ok(await page.getByRole('radio', { name: 'Adult' }).isDisabled());
  await find('CHANGE_AVATAR_BUTTON').click();
  await find('AVATAR_OPTION_3').click();
  await find('SAVE_PROFILE_BUTTON').click();
  await page.getByTestId('SAVE_PROFILE_BUTTON').waitFor({ state: 'detached' });

  // Neither that refresh nor the one at the next start turns the child into the adult.
  harness.service.accounts.expireTokens();
  await page.goto(harness.origin);
  await waitForSession('user-family-child', 'userProfileList');
  assert.equal(await page.getByTestId('CREATE_PROFILE_BUTTON').count(), 0);
  await button('Select Profile Alex Tarn').click();
  await enterPin('2580');
  await waitForSession('user-family-main');
});

test("without the API, an adult's session opens only the downloads", async () => {
  await open('profiles', 'family');
  await waitForSession('user-family-main', 'userProfileList');
  await page.evaluate(() => window.vantorTest.DownloadManager.download({ id: 21_001 }));
  await page.waitForFunction(() => {
    const { download } = window.vantorTest.store.getState() as RootState;
    return Object.values(download.data).some(({ downloadState }) => downloadState === 'DOWNLOADED');
  });

  const recover = harness.service.faults.add({ path: '/api/v1/*', kind: 'hangUp' });
  await page.reload();
  await waitForSession('user-family-main', 'userProfileList');
  await button('Retry').waitFor();
  await button(/go to downloads/i).waitFor();
  await assertAccessible(page);
  recover();
  await button('Retry').click();
  await button('Select Profile Wren').waitFor();

  await harness.reloadOffline(page);
  await waitForSession('user-family-main', 'userProfileList');
  await button(/go to downloads/i).click();
  await find('DOWNLOAD_CARD_21001_DOWNLOADED').click();
  await page.waitForFunction(() => Number(document.querySelector('video')?.currentTime) > 0);

  await page.context().setOffline(false);
  await page.locator('video').waitFor({ state: 'detached' });
  await waitForSession('user-family-main', 'userProfileList');
});

test('a mandatory TV provider is chosen after signing in', async () => {
  await open('tv-provider-mandatory');
  await waitForSession('"gue":true');
  await follow(page, 'login');
  await find('FORM_EMAIL').fill('free@vantor.example');
  await find('FORM_PASSWORD').fill('first-bell');
  await page.keyboard.press('Enter');
  await find('SELECT_PROVIDER_BUTTON').click();
  await find('TV_PROVIDER_brisa').waitFor();
  await assertAccessible(page);

  const signIn = () =>
    find('LOGIN_ADOBE_SCREEN')
      .frameLocator('iframe')
      .getByRole('link', { name: 'Sign in' })
      .click();
  await find('MORE_PROVIDERS_BUTTON').click();
  await page.getByRole('textbox', { name: 'Search' }).fill('halc');
  await page.getByRole('radio', { name: 'Halcyon Cable' }).click();
  await signIn();
  await answerAlert(/already linked.*account: user-4700/);

  await find('TV_PROVIDER_brisa').click();
  await signIn();
  await waitForSession('"apt":"ADOBE_DCR"');
  assert.equal(getAccount('free')?.plan, 'MEMBER');
});

test('a TV is signed in with its code, and the account is deleted', async () => {
  await open('', 'collector');
  const assertNoLeak = watchSecret('470047', /\/pin\/redeem$/);
  await waitForSession('user-collector');
  await openAccount();
  await button('Sign in on TV').click();
  await find('PIN_INPUT').waitFor();
  await assertAccessible(page);
  await Promise.all([page.waitForResponse(/\/pin\/redeem$/), typeCode('111111')]);
  // The code is sent with the refresh token, which this request rotates.
  harness.service.accounts.expireTokens();
  await typeCode('470047');
  await find('PIN_LOGIN_SUCCESS').waitFor();
  await waitForScreen(page, 'home');
  await assertNoLeak();

  await openAccount();
  await find('NAVIGATE_TO_DELETE_ACCOUNT').click();
  await find('NEXT_BUTTON').press('Enter');
  assert.ok(await find('CONFIRM_BUTTON').isDisabled());
  await page.getByRole('switch', { name: 'Yes, I understand.' }).press('Space');
  await assertAccessible(page);
  await find('CONFIRM_BUTTON').press('Enter');
  await waitForSession('"gue":true');
  assert.equal(getAccount('collector'), undefined);
  assert.equal(await page.getByRole('alertdialog').count(), 0);
  await find('SIDE_MENU_BUTTON').click();
  await page.getByRole('link', { name: 'Account' }).click();
  await waitForScreen(page, 'account');
  assert.equal(await page.getByTestId('NAVIGATE_TO_DELETE_ACCOUNT').count(), 0);
});
