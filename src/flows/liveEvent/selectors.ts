import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import { ContentSelectors } from '#/content/selectors';
import type { ContentId, ContentRow } from '#/content/types';
import { BucketType, EContentType } from '#/content/vocabulary';
import type { LiveEventState } from './types';

const getState = (state: RootState): LiveEventState => state.liveEvent;

/**
 * Live messages can add a duplicate, or an event that was never fetched: neither can be rendered.
 */
const getData = createSelector(
  [(state: RootState) => ContentSelectors.getContentArrayByIds(state, getState(state).ids)],
  records => [...new Set(records)].filter(record => record.id),
);

const getBucket = createSelector(
  [getState, getData],
  (liveEvent, contentList): ContentRow & LiveEventState => ({
    ...liveEvent,
    contentList,
    bucketId: EContentType.LIVE,
    exid: null,
    type: BucketType.LIVE,
  }),
);

const makeGetBucketExcludingContentId = () =>
  createSelector(
    [getBucket, (_state: RootState, contentId?: ContentId | null) => contentId],
    (bucket, contentId) => {
      if (contentId === undefined || contentId === null) return bucket;
      const contentList = bucket.contentList.filter(record => record.id !== contentId);
      return { ...bucket, contentList };
    },
  );

/** Negative if more events ended than were known. */
const getTotalCount = (state: RootState): number => getState(state).totalResults || 0;

export const LiveEventSelectors = {
  getState,
  getData,
  getBucket,
  getBucketExcludingContentId: makeGetBucketExcludingContentId(),
  getTotalCount,
  makeGetState: () => getState,
  makeGetData: () => getData,
  makeGetBucket: () => getBucket,
  makeGetBucketExcludingContentId,
  makeGetTotalCount: () => getTotalCount,
};
