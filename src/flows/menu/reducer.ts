import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { MenuActions } from './actions';
import { MenuActionTypes } from './actions';
import { getDefaultMenuItem, MenuTransformer, parseMenus } from './transformers';
import type { MenuState } from './types';

export const menuInitialState: MenuState = {
  menus: null,
  isFetching: false,
  isBottomMenuLoading: false,
  error: false,
  defaultMenu: null,
};

const withoutFetch = { isFetching: false, isBottomMenuLoading: false, error: false };

export function menuReducer(state: MenuState = menuInitialState, action: AppAction): MenuState {
  const { type, payload } = action as ActionOf<typeof MenuActions>;
  switch (type) {
    case MenuActionTypes.FETCH_REQUEST: {
      const isBottomMenuLoading = Boolean(payload.downloadBottomTabIcons);
      return { ...state, isFetching: true, isBottomMenuLoading, error: false, defaultMenu: null };
    }
    case MenuActionTypes.SET_FETCHING:
      return { ...state, isFetching: true, error: false, defaultMenu: null };
    case MenuActionTypes.FETCH_SUCCESS: {
      const { menus, deviceType } = payload;
      return { menus, ...withoutFetch, defaultMenu: getDefaultMenuItem(menus, deviceType) };
    }
    case MenuActionTypes.LEGACY_FETCH_SUCCESS: {
      const menus = MenuTransformer.normalizeLegacyData(payload);
      return { menus, ...withoutFetch, defaultMenu: null };
    }
    case MenuActionTypes.FETCH_FAILURE:
      return { ...state, ...withoutFetch, error: true, defaultMenu: null };
    default:
      return state;
  }
}

/**
 * Prepares the persisted slice: a stale loading flag would keep the splash screen up, and a damaged
 * menu would leave the app without tabs at every launch.
 */
export function restoreMenuState({ defaultMenu, menus }: MenuState): MenuState {
  const [holder] = parseMenus({ menus: [{ items: [defaultMenu] }] }) ?? [];
  return {
    ...withoutFetch,
    menus: parseMenus({ menus }) ?? null,
    defaultMenu: holder?.items[0] ?? null,
  };
}
