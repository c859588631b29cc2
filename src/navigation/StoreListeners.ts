import { dispatch, store } from '#/base/store';
import { ContentActions } from '#/content/actions';
import { getVodReleaseStatus } from '#/content/releases';
import { ContentSelectors } from '#/content/selectors';
import type { ContentItem } from '#/content/types';

/** Ensures that the boundary has passed for all code that compares against it. */
const MARGIN = 200;
/** A longer delay overflows the timer, which would then fire at once. */
const LONGEST_DELAY = 2 ** 31 - 1;

let timer: ReturnType<typeof setTimeout> | undefined;

function updateAt(moment: number): void {
  const delay = moment - Date.now();
  timer = setTimeout(
    () => {
      if (delay > LONGEST_DELAY) updateAt(moment);
      else dispatch(ContentActions.fetchUpdateUpcomingPremiereVods());
    },
    Math.min(delay, LONGEST_DELAY),
  );
}

/** Without a premiere the previous timer keeps running, which is harmless. */
function waitForNextChange(premiere: ContentItem | undefined): void {
  const { scheduleAt, finishAt } = getVodReleaseStatus(premiere);
  if (!scheduleAt || !finishAt) return;
  const now = Date.now();
  const next = scheduleAt > now ? scheduleAt : finishAt;
  clearTimeout(timer);
  if (next >= now) updateAt(next + MARGIN);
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
  },
};
