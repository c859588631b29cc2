import { dispatch, store } from '#/base/store';
import { ContentActions } from '#/content/actions';
import { getVodReleaseStatus } from '#/content/releases';
import { ContentSelectors } from '#/content/selectors';
import type { ContentItem } from '#/content/types';
import { appState } from '#/platform/appState';

/** Ensures that the boundary has passed for all code that compares against it. */
const MARGIN = 200;
/** A longer delay overflows the timer, which would then fire at once. */
const LONGEST_DELAY = 2 ** 31 - 1;

let timer: ReturnType<typeof setTimeout> | undefined;
let nextChange: number | undefined;

function updateWhenDue(): void {
  clearTimeout(timer);
  if (nextChange === undefined) return;
  const delay = nextChange - Date.now();
  if (delay > 0) {
    timer = setTimeout(updateWhenDue, Math.min(delay, LONGEST_DELAY));
    return;
  }
  nextChange = undefined;
  dispatch(ContentActions.fetchUpdateUpcomingPremiereVods());
}

/** Without a premiere the previous timer keeps running, which is harmless. */
function waitForNextChange(premiere: ContentItem | undefined): void {
  const { scheduleAt, finishAt } = getVodReleaseStatus(premiere);
  if (!scheduleAt || !finishAt) return;
  const now = Date.now();
  const next = scheduleAt > now ? scheduleAt : finishAt;
  nextChange = next >= now ? next + MARGIN : undefined;
  updateWhenDue();
}

export const StoreListeners = {
  /** Updates premieres whenever one starts or ends. Called once per process. */
  premiereVodStateChange(): void {
    const getPremieres = ContentSelectors.makeGetUpcomingPremiereVods();
    let last = getPremieres(store.getState());
    store.subscribe(() => {
      const premieres = getPremieres(store.getState());
      if (premieres === last || JSON.stringify(premieres) === JSON.stringify(last)) return;
      last = premieres;
      waitForNextChange(premieres[0]);
    });
    // Timers stand still while a phone sleeps.
    appState.addListener(state => {
      if (state === 'active') updateWhenDue();
    });
  },
};
