import { weakMapMemoize } from 'reselect';
import { store } from '#/base/store';
import { LanguageSelectors } from '#/labels/language/selectors';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import type { RealmFonts } from '#/realm/types';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

/** What the styles of all cards hang on. It is one and the same record until any of it changes. */
export interface CardTheme {
  fonts: RealmFonts;
  isSmall: boolean;
  /** Two letters. */
  language: string;
  titleScale: number;
}

const makeLook = weakMapMemoize(
  (fonts: RealmFonts, isSmall: boolean, language: string, titleScale: number): CardTheme => ({
    fonts,
    isSmall,
    language,
    titleScale,
  }),
);

const NO_FONTS: RealmFonts = {};

export function useCardTheme(): CardTheme {
  // The realm's style of cards is no input, so the compiler would keep that of the first drawing.
  'use no memo';
  const fonts = useRealm()?.theme.fonts ?? NO_FONTS;
  return makeLook(
    fonts,
    SupportedFeatures.enableSmallCards,
    LanguageSelectors.getLanguagePrefix(store.getState()),
    Style.TITLE_SCALE,
  );
}

/** Builds the styles of a piece once for all cards: a page draws them by the hundred. */
export const createCardStyles = <Styles>(build: (look: CardTheme) => Styles) =>
  weakMapMemoize(build);
