import type { AppAction } from '#/base/store';
import { IconActionTypes } from './actions';
import type { IconsState } from './types';

const iconsInitialState: IconsState = { icons: {} };

export function iconsReducer(state: IconsState = iconsInitialState, action: AppAction): IconsState {
  if (action.type !== IconActionTypes.FETCH_ICONS_SUCCESS) return state;
  return { icons: (action as { payload: IconsState['icons'] }).payload };
}
