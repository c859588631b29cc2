import { createAction } from '#/base/createAction';

export const ViewActionTypes = { EMPTY: '[View] EMPTY' } as const;

export const ViewActions = {
  /** Clears all pages, so each is refetched the next time it is shown. */
  empty: () => createAction(ViewActionTypes.EMPTY),
};
