import { getUnityLanguage, LanguageDirection } from '../languages';
import { LanguageAlignments } from './types';

/** The side on which texts of a locale begin; a locale that the table lacks begins on the left. */
export function getLanguageAlignment(locale: string): LanguageAlignments {
  return getUnityLanguage(locale)?.direction === LanguageDirection.RTL
    ? LanguageAlignments.RTL
    : LanguageAlignments.LTR;
}
