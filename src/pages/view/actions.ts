import { createAction } from '#/base/createAction';

export const ViewActionTypes = { EMPTY: '[View] EMPTY' } as const;

export const ViewActions = {
  /** Drops every page, so that each is fetched again when it is next shown. */
  empty: () => createAction(ViewActionTypes.EMPTY),
};
