import type { TextStyle } from 'react-native';
import { em } from '../styling/em';
import { variant } from '../styling/variant';
import type { Theme } from '../theme/types';
import { Viewport } from '../theme/vocabulary';

const PHONE_HEIGHT = 204;

/** Scales with the font size, except on phones, where the window size matters more. */
export function getHeroContainerHeight(theme: Theme): number {
  if (theme.viewport === Viewport.MOBILE) return PHONE_HEIGHT;
  return em(theme, variant(theme, { mobile: 0, tablet: 22, desktop: 26.5, tv: 21 }));
}

export function getChannelLogoImageHeight(theme: Theme): number {
  return em(theme, variant(theme, { mobile: 2, tablet: 2, desktop: 1.65, tv: 1.65 }));
}

export function getTitleImageHeight(theme: Theme): number {
  return em(theme, variant(theme, { mobile: 4.5, tablet: 7.5, desktop: 7.5, tv: 6 }));
}

export function getTitleTextStyle(theme: Theme): TextStyle {
  return {
    fontFamily: theme.fonts.secondaryBoldName || theme.fonts.secondaryName,
    fontSize: em(theme, variant(theme, { mobile: 1.9, tablet: 2.85, desktop: 2.5, tv: 2.33 })),
  };
}

export function getDescriptionTextStyle(theme: Theme): TextStyle {
  return { fontFamily: theme.fonts.secondaryName, fontSize: em(theme, 1) };
}
