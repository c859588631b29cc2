import { call, put, select } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { watchEvery } from '#/base/watchers';
import { MenuActions, MenuActionTypes } from './actions';
import { MenuApi } from './api';
import { MenuSelectors } from './selectors';
import { getMenusWithBottomTabIcons, keepBottomTabIcons } from './transformers';
import {
  type LegacyMenuItem,
  MenuLayoutType,
  type MenuRequest,
  type MenuTargetPlatform,
  type NavigationMenu,
} from './types';

function* fetchMenus(deviceType: MenuTargetPlatform, downloadBottomTabIcons?: boolean) {
  const menus: NavigationMenu[] = yield call(MenuApi.get, deviceType);
  const previous: NavigationMenu[] = yield select(
    MenuSelectors.getMenusByLayoutType,
    MenuLayoutType.BOTTOM,
  );
  const addIcons = downloadBottomTabIcons ? getMenusWithBottomTabIcons : keepBottomTabIcons;
  const withIcons: NavigationMenu[] = yield call(addIcons, previous, menus);
  return withIcons;
}

export function* handleFetchMenusRequest({ payload }: Required<Action<MenuRequest>>) {
  try {
    const { callback, deviceType, legacy, downloadBottomTabIcons } = payload;
    if (legacy) {
      const items: LegacyMenuItem[] = yield call(MenuApi.getLegacy);
      yield put(MenuActions.legacyFetchSuccess(items));
      return;
    }
    const menus: NavigationMenu[] = yield call(fetchMenus, deviceType, downloadBottomTabIcons);
    yield put(MenuActions.fetchSuccess({ menus, deviceType }));
    callback?.();
  } catch {
    yield put(MenuActions.fetchFailure());
  }
}

export const menuSagas = [watchEvery(MenuActionTypes.FETCH_REQUEST, handleFetchMenusRequest)];
