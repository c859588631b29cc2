import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { OPEN_DOOR, waitForScreen } from './testDoor';
import { openStage, type Stage } from './viewer';

const axe = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');

let stage: Stage;
let page: Page;

before(async () => {
  stage = await openStage();
  page = await stage.open({ settings: OPEN_DOOR });
  await waitForScreen(page, 'home');
  await page.getByRole('heading').first().waitFor();
  await page.evaluate(axe);
});
after(async () => {
  assert.deepEqual(stage.complaints, []);
  await stage.close();
});

/** What an automated accessibility check finds serious in what is on screen. */
async function findBarriers(within = 'body'): Promise<string[]> {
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

/** Everything that lies above a screen, with the way to open it and a sign that it is there. */
const layers: [
  name: string,
  sign: () => ReturnType<Page['locator']>,
  open: () => Promise<unknown>,
][] = [
  [
    'side menu',
    () => page.getByRole('button', { name: 'Login' }),
    () => page.getByRole('button', { name: 'Menu' }).first().click(),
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
    () => page.evaluate(() => window.vantorTest.overlays.openLink?.('x', { link: 'foo:bar' })),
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
  ],
];

for (const [name, sign, open] of layers) {
  test(`${name}: opens, has no barriers, and closes by keyboard and by going back`, async () => {
    for (const close of [() => page.keyboard.press('Escape'), () => page.goBack()]) {
      await open();
      await sign().waitFor();
      await page.waitForTimeout(400);
      await stage.picture(page, name);
      assert.deepEqual(await findBarriers(), []);
      await close();
      await sign().waitFor({ state: 'hidden', timeout: 3000 });
    }
  });
}

test('a toast and a snackbar say what happened and leave the screen to the viewer', async () => {
  await page.evaluate(() =>
    window.vantorTest.overlays.showToast?.({ message: 'Added to My List', duration: 'SHORT' }),
  );
  await page.getByText('Added to My List').waitFor();
  await page.waitForTimeout(400);
  assert.deepEqual(await findBarriers('[role=status]'), []);
  await page.getByRole('tab').nth(1).click();
  await page.getByText('Added to My List').waitFor({ state: 'hidden' });
  await page.evaluate(() => window.vantorTest.overlays.showUndoOverlay?.(() => {}, 2));
  await page.getByText('Item Removed').waitFor();
  await page.waitForTimeout(400);
  await stage.picture(page, 'snackbar');
  assert.deepEqual(await findBarriers('[role=status]'), []);
  await page.getByRole('button', { name: /undo/i }).click();
  await page.getByText('Item Removed').waitFor({ state: 'hidden' });
});
