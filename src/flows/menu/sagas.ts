import { call, put, select } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { repeatRequest } from '#/base/repeatRequest';
import { watchEvery } from '#/base/watchers';
import { MenuActions, MenuActionTypes } from './actions';
import { MenuApi } from './api';
import { MenuSelectors } from './selectors';
import { getMenusWithBottomTabIcons, keepBottomTabIcons } from './transformers';
import {
  type LegacyMenuItem,
  MenuLayoutType,
  type MenuRequest,
  type MenuState,
  type MenuTargetPlatform,
  type NavigationMenu,
} from './types';

function* fetchMenus(deviceType: MenuTargetPlatform, downloadBottomTabIcons?: boolean) {
  const request = () => MenuApi.get(deviceType);
  // The tabs wait for it. Without a menu, they would be the built-in ones until the next launch.
  const menus: NavigationMenu[] = yield downloadBottomTabIcons
    ? call(repeatRequest, request)
    : call(request);
  const previous: NavigationMenu[] = yield select(
    MenuSelectors.getMenusByLayoutType,
    MenuLayoutType.BOTTOM,
  );
  const addIcons = downloadBottomTabIcons ? getMenusWithBottomTabIcons : keepBottomTabIcons;
  const withIcons: NavigationMenu[] = yield call(addIcons, previous, menus);
  return withIcons;
}

/** At the first start, the stored menus may still be without the icons that this fetch was to add. */
function* addIconsToStoredMenus(deviceType: MenuTargetPlatform) {
  const { menus }: MenuState = yield select(MenuSelectors.getState);
  if (!menus) return;
  const previous = menus.filter(({ layout }) => layout === MenuLayoutType.BOTTOM);
  const completed: NavigationMenu[] = yield call(getMenusWithBottomTabIcons, previous, menus);
  yield put(MenuActions.fetchSuccess({ menus: completed, deviceType }));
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
    if (payload.downloadBottomTabIcons) yield call(addIconsToStoredMenus, payload.deviceType);
    yield put(MenuActions.fetchFailure());
  }
}

export const menuSagas = [watchEvery(MenuActionTypes.FETCH_REQUEST, handleFetchMenusRequest)];
