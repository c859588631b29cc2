/*
 * Reads views from the store by type and id, adding the latest favourites or deriving pagination
 * info. The factories that use `createSelector` return a new memoized selector on each call, so a
 * caller must keep the one it gets to benefit from its cache.
 */
import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import {
  type FavouriteFlags,
  FavouritesSelectors,
  getViewWithLatestFavourites,
} from '#/content/favourites';
import type { ContentId } from '#/content/types';
import { getPaginationInfo } from './getPaginationInfo';
import { getViewId } from './getViewId';
import type { CMSView } from './types';

const getState = (state: RootState) => state.view;
const getViewData = (state: RootState) => getState(state).data;

/**
 * Gives undefined both when `data` is null and when this view isn't stored.
 */
const getRawView = (state: RootState, id: ContentId | undefined, type: string) =>
  getViewData(state)?.[getViewId(type, id)];

const withFavourites = (view: CMSView | undefined, favourites: FavouriteFlags) =>
  getViewWithLatestFavourites<object | undefined>(view, favourites) as CMSView | undefined;

export const ViewSelectors = {
  getState,
  getViewData,
  // Not memoized here: `withFavourites` runs on every call.
  getViewByTypeAndId: (state: RootState, id: ContentId | undefined, type: string) =>
    withFavourites(getRawView(state, id, type), FavouritesSelectors.getState(state)),

  makeGetState: () => getState,
  makeGetViewData: () => getViewData,
  makeGetViewByTypeAndId: () =>
    createSelector([getRawView, FavouritesSelectors.getState], withFavourites, {
      // Without changed favourites, the result is rightly the view itself.
      devModeChecks: { identityFunctionCheck: 'never' },
    }),
  // Depends on the raw view alone, so changed favourites don't cause a recalculation.
  makeGetPaginationInfo: () =>
    createSelector([getRawView], view => getPaginationInfo(view?.fetchedPageSizes)),
};
