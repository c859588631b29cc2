import { getUnityLanguage, LanguageDirection } from '../languages';
import { LanguageAlignments } from './types';

/** Text alignment of a locale; unknown locales are left-aligned. */
export function getLanguageAlignment(locale: string): LanguageAlignments {
  return getUnityLanguage(locale)?.direction === LanguageDirection.RTL
    ? LanguageAlignments.RTL
    : LanguageAlignments.LTR;
}
