import { errors, type Page } from 'playwright-core';
import { follow } from './e2eBridge';
import type { Step } from './stops/types';

type PageStep = Exclude<Step, { server: unknown }>;

/** A step, and the test id of something that only shows once the step's data has loaded. */
export type Move = [step: PageStep, testID: string];

export const FEATURE_PRESETS = 'guide,lists,pages,profiles';

/** One visit to every feature that loads data, for the fan, with `FEATURE_PRESETS`. */
export const featureTour: Move[] = [
  [{ link: 'grid/1' }, 'tab-2'],
  [{ open: 'cmsInterstitial', props: { id: 900001, type: 'VOD' } }, 'tab-reviews'],
  [{ press: 'tab-reviews' }, 'button-writeReview'],
  [{ link: 'epg' }, 'epgProgramme-running'],
  [{ link: 'section/on-air' }, 'epgNowAndNext'],
  [{ open: 'watchlists' }, 'WATCHLIST_CARD_7'],
  [{ open: 'watchlist', props: { watchlistExternalId: 5 } }, 'DELETE_ITEM_BUTTON_1'],
  [{ link: 'search?query=the' }, 'SEARCH_RESULTS'],
  [{ link: 'fighters/101' }, 'ATHLETE_PROFILE_SCREEN'],
  [{ link: 'events' }, 'FIGHT_CARD_TOGGLE'],
  [{ press: 'FIGHT_CARD_TOGGLE' }, 'BOUT_0'],
  [{ open: 'liveStatEvents' }, 'LIVE_STAT_EVENT_5000'],
  [{ press: 'LIVE_STAT_EVENT_5000' }, 'FIGHT_500004'],
  [{ link: 'plugin/fan-zone' }, 'LIVE_LIKE_TIMELINE'],
  [{ press: 'LIVE_LIKE_TIMELINE' }, 'widgetOption-a'],
  [{ open: 'downloads' }, 'NO_RESULTS'],
  [
    // The manager shows the alert.
    { call: ({ DownloadManager }) => DownloadManager.download({ id: 21001 }).catch(() => {}) },
    'DOWNLOAD_CARD_21001_DOWNLOADED',
  ],
  [{ open: 'userProfileList' }, 'PROFILE_TILE_0'],
];

/** Ignores the screens below a modal or the splash. */
export const findShown = (page: Page, testID: string) =>
  page.locator(`[data-testid="${testID}"]:not([inert] *)`).filter({ visible: true }).first();

/** Returns false if the step's element isn't ready, for example because an alert covers it. */
export async function perform(page: Page, step: PageStep): Promise<boolean> {
  const options = { timeout: 2000 };
  try {
    if ('link' in step) await follow(page, step.link);
    else if ('press' in step) await findShown(page, step.press).click(options);
    else if ('fill' in step) await findShown(page, step.fill).fill(step.text, options);
    else if ('waitFor' in step) await findShown(page, step.waitFor).waitFor(options);
    else if ('open' in step) {
      await page.evaluate(({ open, props }) => window.vantorTest.openScreen(open, props), step);
    } else await page.evaluate(`void (${step.call})(window.vantorTest)`);
    return true;
  } catch (error) {
    if (error instanceof errors.TimeoutError) return false;
    throw error;
  }
}
