import { call } from 'redux-saga/effects';
import { PURGES } from '#/base/purges';
import { dispatch, store } from '#/base/store';
import { watchLatest } from '#/base/watchers';
import { ContentActions, ContentActionTypes } from '#/content/actions';
import type { SectionProps } from '#/content/requests';
import { ContentSelectors } from '#/content/selectors';
import { DisplayMode } from '#/content/vocabulary';
import { DependencyManager } from '#/realm/DependencyManager';
import { Style } from '#/theme/Style';

export const ROWS_PER_PAGE = 10;

export const getSectionProps = (resultPerPage: number): SectionProps => ({
  bucketPerPage: ROWS_PER_PAGE,
  resultPerPage,
  displaySectionLinkBuckets: DisplayMode.SHOW,
  displayEpgBuckets: DisplayMode.SHOW,
  displayGeoblocked: DependencyManager.getRealmData()?.geoBlockedContentDisplayMode,
  premiereEventContentDisplay: DisplayMode.SHOW,
});

let prefetchedSection: string | undefined;

/** Prefetches a section before its screen has mounted. */
export function prefetchSection(section: string): void {
  prefetchedSection = section;
  const sectionProps = getSectionProps(Style.RESULTS_PER_BUCKET);
  dispatch(ContentActions.fetchContentRequest({ section, sectionProps }));
}

const isFetchingSection = (section: string): boolean =>
  ContentSelectors.getSection(store.getState(), section).isFetching;

function waitWhile(isFetching: () => boolean, timeout: number): Promise<void> {
  if (!isFetching()) return Promise.resolve();
  return new Promise(resolve => {
    const finish = () => {
      clearTimeout(timer);
      unsubscribe();
      resolve();
    };
    const timer = setTimeout(finish, timeout);
    const unsubscribe = store.subscribe(() => isFetching() || finish());
  });
}

/** Resolves when no prefetch is in flight, or after `timeout` milliseconds. */
export const waitForPrefetch = (timeout: number): Promise<void> =>
  waitWhile(() => !!prefetchedSection && isFetchingSection(prefetchedSection), timeout);

/** Resolves when a section isn't loading, or after `timeout` milliseconds. */
export const waitForSection = (section: string, timeout: number): Promise<void> =>
  waitWhile(() => isFetchingSection(section), timeout);

/** Returns true once if the section was prefetched and is loaded or in flight. */
export function takePrefetched(section: string): boolean {
  const wasPrefetched = prefetchedSection === section;
  prefetchedSection = undefined;
  const { bucketIds, isFetching } = ContentSelectors.getSection(store.getState(), section);
  return wasPrefetched && (isFetching || bucketIds.length > 0);
}

/** A cleared section also reads as loading, so the store can't tell that the prefetch is gone. */
export const prefetchSagas = [
  watchLatest([...PURGES, ContentActionTypes.EMPTY], function* () {
    yield call(() => {
      prefetchedSection = undefined;
    });
  }),
];
