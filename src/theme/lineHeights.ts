import { Style } from './Style';

export function getLineHeightMultiplierByLanguage(language: string, fallback: number): number {
  return Style.LINE_HEIGHT_MULTIPLIER[language] ?? fallback;
}

/** Arabic keeps its font's default line height. */
export function getLineHeightByLanguage(
  language: string,
  fontSize: number,
  fallback: number,
): number | undefined {
  if (language === 'ar') return undefined;
  return fontSize * getLineHeightMultiplierByLanguage(language, fallback);
}
