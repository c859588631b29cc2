import type { Action } from '#/app/createAction';
import type { AppThunk } from '#/app/store';
import { unbuilt } from '#/app/unbuilt';
import type { LanguageSwitch, LanguageSwitchOptions } from './types';

export const LanguageThunks = {
  fetchTranslations: (): AppThunk<Promise<Action>> => unbuilt('fetchTranslations'),
  initialiseDefaultLanguage: (_options?: LanguageSwitchOptions): AppThunk<Promise<void>> =>
    unbuilt('initialiseDefaultLanguage'),
  updateAppLanguage: (_change: LanguageSwitch): AppThunk<Promise<void>> =>
    unbuilt('updateAppLanguage'),
};
