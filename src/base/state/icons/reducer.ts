import type { AppAction } from '#/base/store';
import { type fetchIconsSuccess, IconActionTypes } from './actions';
import type { IconsState } from './types';

const iconsInitialState: IconsState = { icons: {} };

export function iconsReducer(state: IconsState = iconsInitialState, action: AppAction): IconsState {
  const { type, payload } = action as ReturnType<typeof fetchIconsSuccess>;
  if (type !== IconActionTypes.FETCH_ICONS_SUCCESS) return state;
  return { icons: payload };
}
