import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import { ENDLESS_SHOW_ID } from '../mock-server/content/shows';
import { E2E_SETTINGS, follow, SIGN_IN, waitForScreen } from './e2eBridge';
import { type Harness, startHarness, type Visit } from './harness';

let harness: Harness;

before(async () => {
  harness = await startHarness();
});
afterEach(() => harness.reset());
after(() => harness.close());

async function open(visit: Visit = {}) {
  const page = await harness.open({ path: `/${SIGN_IN}`, settings: E2E_SETTINGS, ...visit });
  await page.getByText('Continue watching').first().waitFor();
  return page;
}

test('a live fight updates by itself, and reaches its winner across an outage', async () => {
  const page = await open({ preset: 'fight-tabs' });
  await page.getByRole('tab', { name: 'Results' }).click();
  await page.getByTestId('LIVE_STAT_EVENT_5000').click();
  const fights = page.getByTestId('EVENT_SCREEN');
  const liveFight = fights.getByRole('button', { name: /^Live now/i });
  const live = (await liveFight.getAttribute('data-testid')) ?? '';
  await waitForScreen(page, 'liveStatEvent');
  await page.getByTestId('FEATURED_FIGHT_BUTTON').click();
  const clock = page.getByTestId('FIGHT_CLOCK');
  await clock.filter({ hasNotText: await clock.innerText() }).waitFor();

  await page.context().setOffline(true);
  await page.waitForFunction(() => !navigator.onLine);
  harness.service.fights.skip(220);
  await page.context().setOffline(false);
  await page.getByText('FIGHT FINISHED').waitFor();
  await page.getByTestId('FIGHT_ROUND').getByText('3').waitFor();

  await page.keyboard.press('Escape');
  await fights.getByTestId(live).getByText('Winner').waitFor();
});

test('the rankings load a second page and open a profile', async () => {
  const page = await open({ preset: 'fight-tabs' });
  await page.getByRole('tab', { name: 'Athletes' }).click();
  // Not the first row, where the refresh button would catch the wheel.
  await page.getByRole('link', { name: /^#3 Lightweight/ }).hover();
  const last = page.getByRole('link', { name: /Wes Winterbourn/ });
  const deadline = Date.now() + 15_000;
  while (Date.now() < deadline && !(await last.isVisible())) await page.mouse.wheel(0, 600);
  await last.click();
  await page.getByRole('heading', { name: 'Striking' }).waitFor();
});

test('the fight card under the player opens a comparison in place', async () => {
  const page = await open();
  const show = harness.service.events.find(ENDLESS_SHOW_ID);
  assert.ok(show);
  await follow(page, `live/${show.id}`);
  await page.getByTestId('FIGHTCARD_TAB').click();
  await page.getByTestId('BOUT_0').click();
  await page.getByText('Last Fight').waitFor();
  await page
    .getByTestId('FIGHTER_STATS')
    .getByText(show.bouts[0]?.red.lastName ?? '', { exact: true })
    .waitFor();
  await page.getByTestId('FIGHTER_STATS_BACK').click();
  await page.getByTestId('BOUT_1').waitFor();
});

test('pressing the Events tab again scrolls its list to the top', async () => {
  const page = await open({ preset: 'fight-tabs' });
  const tab = page.getByRole('tab', { name: 'Events' });
  await tab.click();
  const featured = page.getByTestId('EVENTS_SCREEN').getByText('Event starts in');
  await featured.waitFor();
  await page
    .getByTestId('FIGHT_CARD_TOGGLE')
    .nth(1)
    .evaluate(toggle => toggle.scrollIntoView());
  assert.ok(await featured.evaluate(element => element.getBoundingClientRect().top < 0));
  await tab.click();
  await page.waitForFunction(
    element => element.getBoundingClientRect().top > 0,
    await featured.evaluateHandle(element => element),
  );
});
