import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import { ContentSelectors } from '#/content/selectors';
import { BucketType } from '#/content/vocabulary';
import { UpcomingTypes } from './types';

const getState = (state: RootState) => state.upcoming;
const getEvents = (state: RootState) =>
  ContentSelectors.getContentArrayByIds(state, state.upcoming.ids);

/** The upcoming events as a content row. */
const makeGetEventsState = () =>
  createSelector([getState, getEvents], (upcoming, contentList) => ({
    ...upcoming,
    contentList,
    bucketId: UpcomingTypes.UPCOMING_EVENTS,
    rowTypeData: { title: UpcomingTypes.UPCOMING_EVENTS },
    exid: undefined,
    type: BucketType.LIVE,
  }));

export const UpcomingSelectors = { makeGetEventsState, makeGetState: () => getState };
