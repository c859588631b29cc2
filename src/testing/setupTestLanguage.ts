import type { RootState } from '#/base/store';
import { type AppStore, setStore } from '#/base/store';
import { languageInitialState } from '#/labels/language/reducer';
import type { LanguageState } from '#/labels/language/types';

/** Sets up a test store with only the language slice. */
export function setupTestLanguage(language: Partial<LanguageState> = {}): void {
  const services = { language: { ...languageInitialState, ...language } };
  setStore({ getState: () => ({ services }) as RootState } as AppStore);
}
