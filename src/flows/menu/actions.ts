import { createAction } from '#/base/createAction';
import type { LegacyMenuItem, MenuRequest, MenuSuccess } from './types';

export const MenuActionTypes = {
  FETCH_REQUEST: '[Menu] FETCH_REQUEST',
  FETCH_SUCCESS: '[Menu] FETCH_SUCCESS',
  FETCH_FAILURE: '[Menu] FETCH_FAILURE',
  SET_FETCHING: '[Menu] SET_FETCHING',
  LEGACY_FETCH_SUCCESS: '[Menu] LEGACY_FETCH_SUCCESS',
} as const;

export const MenuActions = {
  fetchRequest: (payload: MenuRequest) => createAction(MenuActionTypes.FETCH_REQUEST, payload),
  fetchSuccess: (payload: MenuSuccess) => createAction(MenuActionTypes.FETCH_SUCCESS, payload),
  fetchFailure: () => createAction(MenuActionTypes.FETCH_FAILURE),
  setFetching: () => createAction(MenuActionTypes.SET_FETCHING),
  legacyFetchSuccess: (items: LegacyMenuItem[]) =>
    createAction(MenuActionTypes.LEGACY_FETCH_SUCCESS, items),
};
