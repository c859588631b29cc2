import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { E2E_SETTINGS, follow, signInLink, waitForScreen } from './e2eBridge';
import { type Harness, startHarness, TABLET } from './harness';
import { waitForAnimations } from './waitForAnimations';

let harness: Harness;

before(async () => {
  harness = await startHarness();
});
afterEach(() => harness.reset());
after(() => harness.close());

const running = (page: Page) => page.getByTestId('epgProgramme-running');
const getFocusedLabel = (page: Page) =>
  page.evaluate(() => document.activeElement?.getAttribute('aria-label') ?? '');

async function openGuide(link: string, { path = '/', timezoneId = 'Europe/London' } = {}) {
  const page = await harness.open({ path, settings: E2E_SETTINGS, context: { timezoneId } });
  await waitForScreen(page, 'home');
  // Only signed-in users have this row; signing in replaces the screens.
  if (path !== '/') await page.getByText('Continue watching').waitFor();
  await follow(page, link);
  await waitForScreen(page, link === 'epg' ? 'epg' : 'customSection');
  await running(page).first().waitFor();
  await waitForAnimations(page);
  return page;
}

/** Runs in the page: compares each programme that starts at a slot with that slot's label. */
function compareWithTimeBar() {
  const find = (id: string) => [...document.querySelectorAll(`[data-testid^=${id}]`)];
  const slots = find('epgTimeSlot');
  const pairs = find('epgProgramme').flatMap(cell => {
    const { left } = cell.getBoundingClientRect();
    const slot = slots.find(each => Math.abs(each.getBoundingClientRect().left - left) < 4);
    return slot ? [`${cell.getAttribute('aria-label')}`.includes(`, ${slot.textContent} - `)] : [];
  });
  return pairs.length > 5 && pairs.every(Boolean);
}

test('the guide opens at the present, keeps its time bar in step and plays a programme', async () => {
  const page = await openGuide('epg', { timezoneId: 'Asia/Kolkata' });
  await page.waitForFunction(() => {
    const line = document.querySelector('[data-testid=epgNowLine]');
    return Math.abs(Number(line?.getBoundingClientRect().left) - 145) < 3;
  });

  await page.getByTestId('epgTimeline').evaluate(view => {
    view.scrollLeft += 2 * 5760;
  });
  await running(page).first().waitFor({ state: 'detached' });
  await page.waitForFunction(compareWithTimeBar);
  await page.getByTestId('epgBackToNow').click();
  // By name: which running programme scrolls in first depends on the time, and some are locked.
  await page.getByRole('button', { name: /, Vantor One, .*On Now/ }).dispatchEvent('click');
  await page.getByTestId('epgWatchNow').click();
  await waitForScreen(page, 'videoOverlay');
  await page.getByTestId('EPG_TAB').click();
  // Not by its heading, which is a date if the programme started before midnight.
  await page.getByTestId('epgRunningCard').waitFor();
});

test('arrow keys move between programmes, and the keyboard marks a favourite channel', async () => {
  const page = await openGuide('section/channels', { path: `/${signInLink()}` });
  await page.getByRole('group', { name: 'Program Guide' }).focus();
  await page.keyboard.press('ArrowDown');
  assert.match(await getFocusedLabel(page), /On Now/);

  const seen = new Set<string>();
  // Stays within the twelve hours and twelve channels of the first response: more may be loading.
  for (const key of [...Array(6).fill('ArrowRight'), ...Array(8).fill('ArrowDown')]) {
    await page.keyboard.press(key);
    seen.add(await getFocusedLabel(page));
  }
  assert.equal(seen.size, 14, [...seen].join('\n'));
  const box = await page.locator(':focus').boundingBox();
  assert.ok(box && box.y > 140 && box.y < 780 && box.x < 390 && box.x + box.width > 95);

  await page.getByRole('button', { name: /^Add to favorites, .* Nights/ }).focus();
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: /Nights, Favorite$/ }).waitFor();
});

test('the embedded player leaves the guide uncovered on a tablet', async () => {
  const page = await harness.open({ settings: E2E_SETTINGS, context: { viewport: TABLET } });
  await waitForScreen(page, 'home');
  await follow(page, 'section/live-tv');
  await page.waitForFunction(() => Number(document.querySelector('video')?.currentTime) > 0);
  const box = await page.getByTestId('epgGrid').boundingBox();
  assert.ok(box && box.y < TABLET.height * 0.75, `The guide starts at ${box?.y}`);
  await page.context().close();
});
