import { createAction } from '#/base/createAction';

export const ThemeActionTypes = {
  THEME_SETUP_REQUEST: '[Theme] THEME_SETUP_REQUEST',
  THEME_SETUP_SUCCESS: '[Theme] THEME_SETUP_SUCCESS',
  THEME_SETUP_FAILURE: '[Theme] THEME_SETUP_FAILURE',
} as const;

export const ThemeActions = {
  setupRequest: () => createAction(ThemeActionTypes.THEME_SETUP_REQUEST),
  setupSuccess: () => createAction(ThemeActionTypes.THEME_SETUP_SUCCESS),
  setupFailure: () => createAction(ThemeActionTypes.THEME_SETUP_FAILURE),
};
