import { createAction } from '#/base/createAction';
import type { IconsState } from './types';

export const IconActionTypes = { FETCH_ICONS_SUCCESS: '[Icons] FETCH_ICONS_SUCCESS' } as const;

export function fetchIconsSuccess(icons: IconsState['icons']) {
  return createAction(IconActionTypes.FETCH_ICONS_SUCCESS, icons);
}
