import { createSelector, weakMapMemoize } from 'reselect';
import type { RootState } from '#/base/store';
import { ContentSelectors } from '#/content/selectors';
import type { ContentId } from '#/content/types';
import { downloadKey } from './reducer';
import { type DownloadRecord, type DownloadSliceState, DownloadStates } from './types';

const getState = (state: RootState): DownloadSliceState => state.download;

const ACTIVE_STATES: DownloadStates[] = [
  DownloadStates.DOWNLOADING,
  DownloadStates.PAUSED,
  DownloadStates.DOWNLOADED,
];

const withWatchProgress = weakMapMemoize(
  (record: DownloadRecord, watchProgress?: number): DownloadRecord => ({
    ...record,
    watchProgress,
  }),
);

const makeGetActive = () =>
  createSelector([getState, ContentSelectors.getContents], ({ data, ids }, contents) =>
    ids.flatMap(key => {
      const record = data[key];
      if (!record || !ACTIVE_STATES.includes(record.downloadState)) return [];
      return withWatchProgress(record, contents[key]?.watchProgress);
    }),
  );

/** Each factory creates a per-component selector. */
export const DownloadSelectors = {
  makeGetState: () => getState,

  /** Completed and in-progress downloads. */
  makeGetData: () => {
    const getActive = makeGetActive();
    return (state: RootState, filter?: (record: DownloadRecord) => boolean): DownloadRecord[] =>
      filter ? getActive(state).filter(filter) : getActive(state);
  },

  makeGetItemById:
    () =>
    (state: RootState, id: ContentId): DownloadRecord | null =>
      getState(state).data[downloadKey(id)] ?? null,
};
