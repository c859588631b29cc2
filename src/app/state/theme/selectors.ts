import type { RootState } from '#/app/rootReducer';
import type { ThemeState } from './types';

const getState = (state: RootState): ThemeState => state.theme;

export const ThemeSelectors = { getState, makeGetState: () => getState };
