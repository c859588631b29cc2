import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { after, before, test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { E2E_SETTINGS, waitForScreen } from './e2eBridge';
import { type Harness, startHarness } from './harness';
import { waitForAnimations } from './waitForAnimations';

const axe = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');

let harness: Harness;
let page: Page;

before(async () => {
  harness = await startHarness();
  page = await harness.open({ settings: E2E_SETTINGS });
  await waitForScreen(page, 'home');
  await page.getByRole('heading').first().waitFor();
  await page.evaluate(axe);
});
after(async () => {
  await harness.close();
  assert.deepEqual(harness.pageErrors, []);
});

/** Returns the serious accessibility violations on screen. */
async function findA11yViolations(within = 'body'): Promise<string[]> {
  return page.evaluate(async part => {
    const { violations } = await (
      window as unknown as { axe: { run(part: string): Promise<{ violations: Violation[] }> } }
    ).axe.run(part);
    interface Violation {
      id: string;
      impact: string;
      nodes: { html: string }[];
    }
    return violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .map(({ id, nodes }) => `${id}: ${nodes.map(node => node.html.slice(0, 200)).join(' | ')}`);
  }, within);
}

const transparent = { layout: { backgroundColor: 'transparent' } };

const tap = (x: number, y: number) => () => page.touchscreen.tap(x, y);
const press = (name: string | RegExp) => () => page.getByRole('button', { name }).tap();

type Layer = [
  name: string,
  sign: () => Locator,
  open: () => Promise<unknown>,
  /** How to close it by touch; most close on a tap outside. */
  touch?: () => Promise<unknown>,
];

/** Every layer shown above a screen, with how to open it and a locator that shows it is open. */
const layers: Layer[] = [
  [
    'side menu',
    () => page.getByRole('button', { name: 'Login' }),
    () => page.getByRole('button', { name: 'Menu' }).first().click(),
    tap(370, 500),
  ],
  [
    'menu sheet',
    () => page.getByText('Delete list'),
    () =>
      page.evaluate(() =>
        window.vantorTest.sheets.showActionSheetMenu?.({
          actionSheetTitle: 'Fight of the year',
          options: ['Share list', 'Rename list', 'Delete list'],
          destructiveButtonIndex: 2,
          onSelect: () => {},
        }),
      ),
  ],
  [
    'selection sheet',
    () => page.getByText('Español'),
    () =>
      page.evaluate(() => {
        const options = ['English', 'Español', 'Русский'].map(label => ({ label, value: label }));
        window.vantorTest.sheets
          .askForSelection?.({ title: 'Language', options, value: 'English' })
          .catch(() => {});
      }),
  ],
  [
    'content sheet',
    () => page.getByRole('button', { name: /share/i }),
    () =>
      page.evaluate(() => {
        const { store, sheets, NavigationState } = window.vantorTest;
        const { contents } = store.getState().content;
        const key = Object.keys(contents).find(name => name.startsWith('VOD.'));
        const { componentId } = NavigationState;
        return sheets.showContentSheet?.({ item: key && contents[key], componentId });
      }),
  ],
  [
    'new watchlist',
    () => page.getByRole('textbox'),
    () => page.evaluate(() => window.vantorTest.sheets.showWatchlistSheet?.()),
  ],
  [
    'dialog',
    () => page.getByRole('alertdialog'),
    () => page.evaluate(() => window.vantorTest.sheets.openLink?.('x', { link: 'foo:bar' })),
    press(/^OK$/),
  ],
  [
    'review pop-up',
    () => page.getByText('Enjoying Vantor?'),
    () =>
      page.evaluate(
        options =>
          window.vantorTest.navigation.showOverlay?.({
            name: 'reviewPopUp',
            options: { ...options, overlay: { interceptTouchOutside: true } },
          }),
        transparent,
      ),
    press('Close'),
  ],
  [
    'promo pop-up',
    () => page.getByText('Two belts, one night'),
    () =>
      page.evaluate(options => {
        const { store, navigation } = window.vantorTest;
        const promo = { id: 7, title: 'Two belts, one night', cta: 'See the card', link: {} };
        store.dispatch({ type: '[Promo] FETCH_PROMO_FULFILLED', payload: promo });
        return navigation.showOverlay?.({ name: 'promoPopup', options });
      }, transparent),
    press('Dismiss'),
  ],
  [
    'tooltip',
    () => page.getByText('Turn the phone'),
    () => page.evaluate(() => window.vantorTest.sheets.showTooltip?.('Turn the phone')),
  ],
  [
    'live choice',
    () => page.getByRole('button', { name: /watch from/i }).first(),
    () =>
      page.evaluate(() => {
        const { store, sheets } = window.vantorTest;
        const { contents } = store.getState().content;
        const channel = Object.values(contents).find(
          content => content.type === 'LIVE' && content.programmingInfo?.currentProgramme,
        );
        return sheets.showLiveSheet?.({ id: channel?.id, type: 'LIVE' });
      }),
  ],
  [
    'add to watchlist',
    () => page.getByText('Add to watchlist', { exact: false }).first(),
    () =>
      page.evaluate(() => window.vantorTest.sheets.showWatchlistSheet?.({ id: 8601, type: 'VOD' })),
  ],
];

for (const [name, sign, open, touch = tap(195, 90)] of layers) {
  test(`${name}: opens, has no barriers, and closes by touch, by keyboard and by going back`, async () => {
    for (const close of [touch, () => page.keyboard.press('Escape'), () => page.goBack()]) {
      await open();
      await sign().waitFor();
      await waitForAnimations(page);
      await harness.screenshot(page, name);
      assert.deepEqual(await findA11yViolations(), []);
      await close();
      await sign().waitFor({ state: 'hidden', timeout: 3000 });
    }
  });
}

test('a toast and a snackbar announce their message without blocking the screen', async () => {
  await page.evaluate(() =>
    window.vantorTest.overlays.showToast?.({ message: 'Added to My List', duration: 'SHORT' }),
  );
  await page.getByText('Added to My List').waitFor();
  await waitForAnimations(page);
  assert.deepEqual(await findA11yViolations('[role=status]'), []);
  await page.getByRole('tab').nth(1).click();
  await page.getByText('Added to My List').waitFor({ state: 'hidden' });
  await page.evaluate(() => window.vantorTest.overlays.showUndoOverlay?.(() => {}, 2));
  await page.getByText('Item Removed').waitFor();
  await waitForAnimations(page);
  await harness.screenshot(page, 'snackbar');
  assert.deepEqual(await findA11yViolations('[role=status]'), []);
  await page.getByRole('button', { name: /undo/i }).click();
  await page.getByText('Item Removed').waitFor({ state: 'hidden' });
});

test('a sheet renders above an earlier toast', async () => {
  await page.evaluate(() =>
    window.vantorTest.overlays.showToast?.({ message: 'Saved', duration: 'PERSISTENT' }),
  );
  await page.getByText('Saved').waitFor();
  await waitForAnimations(page);
  await page.evaluate(() => window.vantorTest.sheets.showWatchlistSheet?.());
  await page.getByRole('textbox').fill('Finishes');
  const place = await page.getByText('Saved').boundingBox();
  assert.ok(place);
  const isCovered = await page.evaluate(({ x, y }) => {
    const top = document.elementFromPoint(x + 4, y + 4);
    return !top?.closest('[role=status]');
  }, place);
  assert.ok(isCovered);
});
