/*
 * Builds the rows that screens show by joining each slice row with its content items. The combiner
 * runs again when the slice row or the looked-up list changes, so an unchanged row keeps its
 * object identity.
 */
import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import { ContentSelectors } from '#/content/selectors';
import type { ContentRow } from '#/content/types';
import { BucketType } from '#/content/vocabulary';
import { type PopularRowState, type PopularState, PopularTypes } from './types';

const getState = (state: RootState): PopularState => state.popular;

/** A row in the shape that screens render; its title is a label key. */
const makeGetRow = (row: PopularTypes, type: BucketType) =>
  createSelector(
    [
      (state: RootState) => getState(state)[row],
      (state: RootState) => ContentSelectors.getContentArrayByIds(state, getState(state)[row].ids),
    ],
    (rowState, contentList): ContentRow & PopularRowState => ({
      ...rowState,
      rowTypeData: { title: row },
      contentList,
      bucketId: row,
      exid: null,
      type,
    }),
  );

/**
 * Created once at module level, so callers share one memoized result per row.
 */
const getEventsState = makeGetRow(PopularTypes.POPULAR_EVENTS, BucketType.LIVE);
const getVodsState = makeGetRow(PopularTypes.POPULAR_VODS, BucketType.VOD);

export const PopularSelectors = {
  getState,
  getEventsState,
  getVodsState,
  // The factories return these shared selectors, not a new one per call.
  makeGetState: () => getState,
  makeGetEventsState: () => getEventsState,
  makeGetVodsState: () => getVodsState,
};
