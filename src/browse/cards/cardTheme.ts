import { weakMapMemoize } from 'reselect';
import { store } from '#/base/store';
import { LanguageSelectors } from '#/labels/language/selectors';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import type { RealmFonts } from '#/realm/types';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

/**
 * The values that card styles depend on. The object keeps its identity until one of them changes.
 */
export interface CardTheme {
  fonts: RealmFonts;
  isSmall: boolean;
  /** Two-letter language code. */
  language: string;
  titleScale: number;
}

const makeCardTheme = weakMapMemoize(
  (fonts: RealmFonts, isSmall: boolean, language: string, titleScale: number): CardTheme => ({
    fonts,
    isSmall,
    language,
    titleScale,
  }),
);

const NO_FONTS: RealmFonts = {};

export function useCardTheme(): CardTheme {
  // The realm's card style isn't a prop or state, so the React compiler would cache the first
  // render's value.
  'use no memo';
  const fonts = useRealm()?.theme.fonts ?? NO_FONTS;
  return makeCardTheme(
    fonts,
    SupportedFeatures.enableSmallCards,
    LanguageSelectors.getLanguagePrefix(store.getState()),
    Style.TITLE_SCALE,
  );
}

/** Memoises styles across all cards, since a page renders hundreds of them. */
export const createCardStyles = <Styles>(build: (theme: CardTheme) => Styles) =>
  weakMapMemoize(build);
