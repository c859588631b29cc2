import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import { E2E_SETTINGS, SIGN_IN, waitForScreen } from './e2eBridge';
import { type Harness, startHarness } from './harness';

let harness: Harness;

before(async () => {
  harness = await startHarness();
});
afterEach(() => harness.reset());
after(() => harness.close());

test('changing the language keeps the other preferences', async () => {
  const settings = { ...E2E_SETTINGS, APP_REALM: 'qor.second' };
  const page = await harness.open({ path: `/${SIGN_IN}`, settings });
  await page.getByText('Continue watching', { exact: false }).waitFor();
  await page.getByRole('button', { name: 'Menu' }).first().click();
  await page.getByRole('link', { name: 'Preferences' }).click();
  await waitForScreen(page, 'preferences');

  const autoPlay = page.getByRole('switch', { name: 'Auto Play', exact: true });
  await autoPlay.click();
  await page.getByRole('button', { name: 'Application Text' }).click();
  await page.getByRole('radio', { name: 'العربية' }).click();
  await page.getByRole('button', { name: 'No', exact: true }).click();
  await page.getByRole('button', { name: 'Application Text' }).click();
  await page.getByRole('radio', { name: 'العربية' }).click();
  await page.getByRole('button', { name: 'Yes', exact: true }).click();

  await page.getByRole('tab', { name: 'الرئيسية' }).waitFor();
  assert.equal(await page.evaluate(() => document.documentElement.dir), 'rtl');
  await page.getByText('متابعة المشاهدة').waitFor();
  await page.getByRole('button', { name: 'القائمة' }).first().click();
  await page.getByRole('link', { name: 'التفضيلات' }).click();
  await waitForScreen(page, 'preferences');
  await page.getByRole('button', { name: 'نصوص التطبيق' }).getByText('العربية').waitFor();
  assert.equal(await page.getByRole('switch', { name: 'التشغيل التلقائي' }).isChecked(), true);
});
