import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { E2E_SETTINGS } from './e2eBridge';
import { type Harness, startHarness } from './harness';

let harness: Harness;
let page: Page;

/**
 * Probe screens render their title and a count; match exactly, as sample cards may start with the
 * same word.
 */
const getButton = (title: string) =>
  page.getByRole('button', { name: new RegExp(`^${title}( \\d+)?$`) });
const command = (name: string, ...args: unknown[]) =>
  page.evaluate(
    ([command, given]) =>
      window.vantorTest.navigation[command as string]?.(...(given as unknown[])),
    [name, args] as const,
  );
const probe = (title: string, more: object = {}) => ({
  name: 'probe',
  passProps: { title, ...more },
});

before(async () => {
  harness = await startHarness();
  page = await harness.open({ settings: E2E_SETTINGS });
  await page.getByRole('tab').first().waitFor();
  await command('push', 'BottomTabsStack_0', { id: 'first', ...probe('First') });
  await getButton('First').waitFor();
});

after(async () => {
  await harness.close();
  assert.deepEqual(harness.pageErrors, []);
});

test('a pushed screen covers the one below, which keeps its scroll position', async () => {
  await page.getByTestId('probe-first').evaluate(list => {
    list.scrollTop = 1200;
  });
  await command('push', 'first', { id: 'second', ...probe('Second') });
  await getButton('Second').waitFor();
  assert.equal(await getButton('First').count(), 0, 'what is covered is out of reach');
  await page.goBack();
  await getButton('Second').waitFor({ state: 'detached' });
  assert.equal(await page.getByTestId('probe-first').evaluate(list => list.scrollTop), 1200);
});

test('a tab keeps its screens while another tab is active', async () => {
  const tabs = page.getByRole('tab');
  await command('mergeOptions', 'first', { bottomTabs: { visible: true } });
  await tabs.nth(1).click();
  await page.waitForFunction(() => window.vantorTest.NavigationState.activeBottomTabIndex === 1);
  assert.equal(await getButton('First').count(), 0);
  await tabs.nth(0).click();
  assert.equal(await page.getByTestId('probe-first').evaluate(list => list.scrollTop), 1200);
});

test('modals and overlays render on top, and Escape closes a modal', async () => {
  await command('showOverlay', {
    id: 'toast',
    ...probe('Toast', { isSmall: true }),
    options: {
      layout: { backgroundColor: 'transparent' },
      overlay: { interceptTouchOutside: false },
    },
  });
  await command('showModal', { children: [{ id: 'modal', ...probe('Modal') }] });
  await getButton('Toast').click();
  await getButton('Toast 1').waitFor();
  await getButton('Modal').click();
  await getButton('Modal 1').waitFor();
  await page.keyboard.press('Escape');
  await getButton('Modal').waitFor({ state: 'detached' });
  await command('dismissOverlay', 'toast');
  await getButton('Toast').waitFor({ state: 'detached' });
});

test('the app stays usable after a screen fails to open', async () => {
  await assert.rejects(command('push', 'first', { name: 'nowhere' }));
  await assert.rejects(command('push', 'no such component', probe('Lost')));
  await command('push', 'first', { id: 'broken', ...probe('Broken', { throws: true }) });
  await command('pop', 'broken');
  await page.getByTestId('probe-first').evaluate(list => {
    list.scrollTop = 0;
  });
  await getButton('First').click();
  await getButton('First 1').waitFor();
  harness.pageErrors.length = 0;
});

test('a thousand pushes and pops leave no screens mounted', async () => {
  const [before, after] = await page.evaluate(async () => {
    const { navigation, counts } = window.vantorTest;
    const start = counts.mounted;
    const none = { enabled: false };
    for (let round = 0; round < 1000; round += 1) {
      const options = { animations: { push: none, pop: none } };
      await navigation.push?.('first', { id: `r${round}`, name: 'probe', options });
      await navigation.pop?.(`r${round}`);
    }
    return [start, counts.mounted];
  });
  assert.equal(after, before);
});
