import { after, afterEach, before, test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { E2E_SETTINGS, SIGN_IN, waitForScreen, waitForUser } from './e2eBridge';
import { type Harness, startHarness } from './harness';
import { tabTo } from './tabTo';

let harness: Harness;

before(async () => {
  harness = await startHarness();
});
afterEach(() => harness.reset());
after(() => harness.close());

async function press(target: Locator): Promise<void> {
  await tabTo(target);
  await target.page().keyboard.press('Enter');
}

const waitForFocus = (page: Page, target: Locator) => target.and(page.locator(':focus')).waitFor();

test('the keyboard opens screens and videos, and returns to where it was', async () => {
  const page = await harness.open({ path: `/${SIGN_IN}`, settings: E2E_SETTINGS });
  await waitForUser(page, 'user-fan');
  const card = page.getByRole('button', { name: /^[^,]+, \d+ minutes, / }).first();
  await card.waitFor();
  await press(card);
  await waitForScreen(page, 'videoOverlay');
  await page.keyboard.press('Escape');
  await waitForFocus(page, card);

  const menu = page.getByTestId('SIDE_MENU_BUTTON').filter({ visible: true });
  await menu.press('Enter');
  await press(page.getByRole('link', { name: 'Athletes' }));
  await waitForScreen(page, 'athletes');
  const athlete = page.getByTestId(/^ATHLETE_/).first();
  await press(athlete);
  await waitForScreen(page, 'athleteProfile');
  await page.keyboard.press('Escape');
  await waitForFocus(page, athlete);
  await page.keyboard.press('Escape');
  await waitForFocus(page, menu);
});
