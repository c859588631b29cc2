import { createSelector, weakMapMemoize } from 'reselect';
import type { RootState } from '#/base/store';
import { ContentSelectors } from '#/content/selectors';
import type { ContentId } from '#/content/types';
import type { DownloadGrouping } from '#/realm/vocabulary';
import { getContentList, getSeriesContentList } from './listEntries';
import { downloadKey } from './transformers';
import { type DownloadRecord, type DownloadSliceState, DownloadStates } from './types';

type Filter = (record: DownloadRecord) => boolean;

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
    return (state: RootState, filter?: Filter): DownloadRecord[] =>
      filter ? getActive(state).filter(filter) : getActive(state);
  },

  /** The entries of the downloads list. */
  makeGetContentList: () =>
    createSelector(
      [
        makeGetActive(),
        (_state: RootState, mode: DownloadGrouping) => mode,
        (_state: RootState, _mode: DownloadGrouping, filter?: Filter) => filter,
        (_state: RootState, _mode: DownloadGrouping, _filter?: Filter, isFullScreen?: boolean) =>
          isFullScreen ?? true,
      ],
      getContentList,
    ),

  /** The entries of one series: a header for each season, followed by its episodes. */
  makeGetSeriesContentList: () =>
    createSelector(
      [makeGetActive(), (_state: RootState, seriesId: ContentId) => seriesId],
      getSeriesContentList,
    ),

  makeGetItemById:
    () =>
    (state: RootState, id: ContentId): DownloadRecord | null =>
      getState(state).data[downloadKey(id)] ?? null,
};
