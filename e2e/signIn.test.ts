import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import type { RootState } from '#/base/store';
import { assertAccessible } from './assertAccessible';
import { E2E_SETTINGS, follow, signInLink, waitForScreen } from './e2eBridge';
import { type Harness, startHarness, type Visit } from './harness';
import { tabTo } from './tabTo';

const SECRET = 'left-hook-77';
const SECOND = { ...E2E_SETTINGS, APP_REALM: 'qor.second' };

let harness: Harness;
let page: Page;

before(async () => {
  harness = await startHarness();
});
afterEach(() => harness.reset());
after(() => harness.close());

async function open(visit: Visit): Promise<void> {
  await page?.context().close();
  page = await harness.open({ settings: E2E_SETTINGS, ...visit });
}

const find = (testID: string) => page.getByTestId(testID).filter({ visible: true }).last();

async function fill(values: Record<string, string>): Promise<void> {
  for (const [name, value] of Object.entries(values)) await find(`FORM_${name}`).fill(value);
}

async function choose(testID: string, option: string): Promise<void> {
  const search = page.getByRole('textbox', { name: 'Search' });
  await find(testID).click();
  await search.fill(option);
  await page.getByRole('radio', { name: option }).first().click();
  await search.waitFor({ state: 'detached' });
}

async function dismissAlert(text: RegExp): Promise<void> {
  const alert = page.getByRole('alertdialog');
  assert.match(await alert.innerText(), text);
  await alert.getByRole('button').click();
}

async function acceptConsent(): Promise<void> {
  await waitForScreen(page, 'consentPopup');
  await tabTo(find('CONSENT_ROW_CHECKBOX_TERMSANDCONDITIONS'));
  assert.ok(await find('CONSENT_SUBMIT_BUTTON').isDisabled());
  await page.keyboard.press('Space');
  await tabTo(find('CONSENT_SUBMIT_BUTTON'));
  await page.keyboard.press('Enter');
}

test('a guest taps a locked video, signs up with consent and arrives at the video', async () => {
  await open({ preset: 'signup' });
  const leaks: string[] = [];
  page.on('console', message => message.text().includes(SECRET) && leaks.push(message.text()));
  page.on('request', request => {
    const body = request.url().endsWith('/api/v2/user') ? '' : request.postData();
    if (`${request.url()} ${body}`.includes(SECRET)) leaks.push(request.url());
  });
  await waitForScreen(page, 'home');
  await follow(page, 'season/213');
  await page
    .getByRole('button', { name: /Week 2/ })
    .filter({ visible: true })
    .first()
    .click();
  await find('NAVIGATE_TO_SIGN_UP_SCREEN').click();

  await fill({ FIRSTNAME: 'Noor', LASTNAME: 'Haddad', PHONENUMBER: '7700900123' });
  await find('DATE_PICKER_SELECT_BUTTON').click();
  await page.locator('input[type=date]').fill('1990-01-01');
  await page.keyboard.press('Enter');
  await find('DATE_PICKER_VALUE').waitFor();
  await choose('FORM_COUNTRYCODE', 'United States');
  await choose('FORM_ADMINISTRATIVELEVEL1', 'Nevada');
  await fill({ LINE1: '1 Quay Road', POSTALCODE: '89101' });
  await assertAccessible(page);
  await page.keyboard.press('Enter');

  await fill({ EMAIL: 'fan@vantor.example', PASSWORD: SECRET, PASSWORDCONFIRM: SECRET });
  await page.keyboard.press('Enter');
  await waitForScreen(page, 'consentPopup');
  await assertAccessible(page);
  // Escape closes the pop-up only, not the form below it.
  await page.keyboard.press('Escape');
  await waitForScreen(page, 'register');
  await find('SUBMIT_BUTTON').click();
  await acceptConsent();
  await dismissAlert(/already exists/i);
  assert.equal(await find('FORM_PASSWORD').inputValue(), SECRET);

  await fill({ EMAIL: 'noor@gmial.com' });
  await page.getByRole('button', { name: /noor@gmail\.com/ }).click();
  await find('SUBMIT_BUTTON').click();
  await acceptConsent();
  await page.waitForFunction(() => Number(document.querySelector('video')?.currentTime) > 0);

  const account = harness.service.accounts.findByEmail('noor@gmail.com');
  assert.deepEqual(account?.consents, { termsAndConditions: true, emailMarketing: false });
  assert.deepEqual(account?.details, {
    address: {
      countryCode: 'US',
      administrativeLevel1: 'NV',
      line1: '1 Quay Road',
      postalCode: '89101',
    },
    birthDate: '1990-01-01',
    firstName: 'Noor',
    lastName: 'Haddad',
    phoneNumber: '+447700900123',
  });
  const kept = await page.evaluate(() =>
    JSON.stringify([
      location.href,
      { ...localStorage, ...sessionStorage },
      window.vantorTest.store.getState(),
    ]),
  );
  assert.ok(!kept.includes(SECRET));
  assert.deepEqual(leaks, []);
});

test('a failed login keeps the form, which works by keyboard and after a password reset', async () => {
  await open({ settings: SECOND });
  await tabTo(find('FORM_EMAIL'));
  await page.keyboard.type('fan@vantor.example');
  await page.keyboard.press('Enter');
  await page.keyboard.type(SECRET);
  await assertAccessible(page);
  await page.keyboard.press('Enter');
  await dismissAlert(/can't find an account/);

  await fill({ PASSWORD: 'first-bell' });
  const reconnect = harness.service.faults.add({ path: '/api/v2/login', kind: 'hangUp' });
  await page.keyboard.press('Enter');
  await dismissAlert(/connection was lost/).finally(reconnect);

  await find('NAVIGATE_TO_FORGOT_PASSWORD_SCREEN').click();
  await waitForScreen(page, 'passwordReset');
  await fill({ EMAIL: 'fan@vantor.example' });
  await assertAccessible(page);
  await page.keyboard.press('Enter');
  await find('PASSWORD_RESET_CONFIRM_BUTTON').click();
  await waitForScreen(page, 'login');

  // A second form over the root shares its flow, which must survive it.
  await follow(page, 'login');
  await page.getByTestId('LOGIN_SCREEN').nth(1).waitFor();
  await page.keyboard.press('Escape');
  await page.getByTestId('LOGIN_SCREEN').nth(1).waitFor({ state: 'detached' });

  harness.service.requests.clear();
  await find('FORM_PASSWORD').focus();
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await waitForScreen(page, 'home');
  assert.equal(harness.service.requests.find('/api/v2/login', 'POST').length, 1);
});

test('missing information is saved with its consent', async () => {
  await open({ path: `/${signInLink('incomplete@vantor.example')}` });
  await fill({ FULLNAME: 'Sam Fell' });
  await assertAccessible(page);
  await page.keyboard.press('Enter');
  await acceptConsent();
  await page.getByTestId('FORM_FULLNAME').waitFor({ state: 'detached' });
  const account = harness.service.accounts.findByEmail('incomplete@vantor.example');
  assert.equal(account?.details['fullName'], 'Sam Fell');
  assert.equal(account?.consents['termsAndConditions'], true);
});

test('partitions are asked for after sign-in, and a failed save is reported', async () => {
  await open({ path: `/${signInLink('free@vantor.example')}`, preset: 'partitions' });
  await find('PARTITION_OPTION_ironquay').click();
  assert.ok(await find('PARTITION_OPTION_tidewater').isDisabled());
  await assertAccessible(page);
  await find('SUBMIT_BUTTON').click();
  await find('PARTITION_OPTION_flyweight').focus();
  await page.keyboard.press('Space');
  await find('SUBMIT_BUTTON').click();
  await find('PARTITION_OPTION_highlights').click();
  await find('SUBMIT_BUTTON').click({ trial: true });
  harness.service.faults.add({ path: '/api/v4/partition', kind: 'error', times: 1 });
  await find('SUBMIT_BUTTON').click();
  await dismissAlert(/went wrong/);
  const account = harness.service.accounts.findByEmail('free@vantor.example');
  assert.deepEqual(account?.partitions, { clb: ['ironquay'], wgt: ['flyweight'] });
});

/** A browser has no social SDK, so this stands in for the option's flow and its credential. */
async function openLinking(userId: string): Promise<void> {
  await open({});
  await waitForScreen(page, 'home');
  await follow(page, 'login');
  // The form shows before the modal has appeared; until then, a screen would be pushed below it.
  await waitForScreen(page, 'login');
  await find('FORM_EMAIL').waitFor();
  await page.evaluate(userId => {
    const { openScreen, store } = window.vantorTest;
    const login = (store.getState() as RootState).authentication.flows.corvaneIdLogin;
    const link = { flowId: 'google', provider: { name: 'GOOGLE' } };
    const google = { ...login, ...link, config: { withAccountLinking: true } };
    store.dispatch({ type: '[Authentication] CREATE_FLOW_SUCCESS', payload: { google } });
    openScreen('accountLink', {
      accountLink: { ...link, socialPayload: { idToken: 'id', userId } },
    });
  }, userId);
  await waitForScreen(page, 'accountLink');
}

test('a social account is linked to an existing account, and later signs in to it alone', async () => {
  const waitForUser = () =>
    page.waitForFunction(() => {
      const { authentication } = window.vantorTest.store.getState() as RootState;
      return authentication.session.user?.sub === 'user-free';
    });
  await openLinking('4711');
  await fill({ EMAIL: 'free@vantor.example', PASSWORD: SECRET });
  await assertAccessible(page);
  await page.keyboard.press('Enter');
  await dismissAlert(/can't find an account/);
  await fill({ PASSWORD: 'first-bell' });
  await page.keyboard.press('Enter');
  await waitForUser();

  await openLinking('4711');
  await tabTo(find('SKIP_ACCOUNT_LINK'));
  await page.keyboard.press('Enter');
  await waitForUser();
});

test('a web provider signs in through its own page', async () => {
  await open({ preset: 'providers', settings: SECOND });
  await page.route('https://www.harbour-league.example/login/openid/ringside?*', route => {
    const redirect = new URL(route.request().url()).searchParams.get('redirect_url');
    return route.fulfill({ status: 302, headers: { location: `${redirect}?code=one-time` } });
  });
  await waitForScreen(page, 'authOptions');
  const option = page.getByRole('button', { name: 'Continue with Ringside' });
  await option.waitFor();
  await assertAccessible(page);
  await option.click();
  await waitForScreen(page, 'home');
  assert.doesNotMatch(page.url(), /one-time/);
});
