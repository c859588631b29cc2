/*
 * Reads the language slice of the root state; the other selectors all go through getState, so the
 * slice's place in the store is known only here.
 */
import type { RootState } from '#/base/store';
import { LanguageAlignments, type LanguageState } from './types';

const getState = (state: RootState): LanguageState => state.services.language;
const getLanguage = (state: RootState): string => getState(state).setLanguage;
/**
 * For ar_SA this gives "ar".
 */
const getLanguagePrefix = (state: RootState): string => getLanguage(state).slice(0, 2);
const getIsRTL = (state: RootState): boolean =>
  getState(state).languageAlignment === LanguageAlignments.RTL;

/** Each selector reads a single field, so none needs memoisation. */
export const LanguageSelectors = {
  getState,
  getLanguage,
  getLanguagePrefix,
  getIsRTL,
  // The make variants return the shared selector, not a new instance per call.
  makeGetState: () => getState,
  makeGetLanguage: () => getLanguage,
  makeGetLanguagePrefix: () => getLanguagePrefix,
  makeGetIsRTL: () => getIsRTL,
};
