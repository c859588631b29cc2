import { createAction } from '#/app/createAction';

export const WatchlistActionTypes = {
  FETCH_CONTENT_BY_SYSTEM_DEFINED_TYPE_REQUEST:
    '[Watchlist] FETCH_CONTENT_BY_SYSTEM_DEFINED_TYPE_REQUEST',
} as const;

export const WatchlistActions = {
  fetchContentBySystemDefinedTypeRequest: (payload: { systemDefinedType: string; rpp?: number }) =>
    createAction(WatchlistActionTypes.FETCH_CONTENT_BY_SYSTEM_DEFINED_TYPE_REQUEST, payload),
};
