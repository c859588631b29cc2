import type { RealmTheme } from '../types';
import { getThemeFonts } from './getThemeFonts';

const primary = '#0076C0';
const secondary = '#FFFFFF';

/** Neutral fallback theme for a realm service created without one. */
export const DEFAULT_THEME: RealmTheme = {
  colors: {
    primary,
    secondary,
    tertiary: '#272727',
    background: '#000000',
    splashBackground: '#000000',
    epg: '#10253D',
    primaryCtaDefault: primary,
    primaryCtaDefaultText: '#FFFFFF',
    primaryCtaHover: '#FFFFFF',
    primaryCtaFocus: '#FFFFFF',
    primaryCtaHoverText: '#000000',
    primaryCtaFocusText: '#000000',
    secondaryCtaDefault: secondary,
    secondaryCtaDefaultText: '#FFFFFF',
    secondaryCtaHover: '#FFFFFF',
    secondaryCtaHoverText: '#000000',
    secondaryCtaFocus: '#FFFFFF',
    secondaryCtaFocusText: '#000000',
    menuText: '#FFFFFF',
    menuHoverText: '#BDBDBD',
    menuFocusText: '#BDBDBD',
    menuSelectedText: '#BDBDBD',
    alert: '#0076C0',
    mobileColors: {
      primaryCtaDefault: primary,
      primaryCtaDefaultText: '#FFFFFF',
      secondaryCtaDefault: secondary,
      secondaryCtaDefaultText: '#FFFFFF',
      menuText: '#FFFFFF',
      menuSelectedText: primary,
      alert: '#0076C0',
    },
  },
  fonts: getThemeFonts({
    primary: 'poppins-bold-webfont',
    primaryBold: 'poppins-bold-webfont',
    secondary: 'Roboto-Regular',
    secondaryBold: 'Roboto-Bold',
    tertiary: 'robotocondensed-bold-webfont',
    tertiaryBold: 'robotocondensed-bold-webfont',
  }),
  images: {},
  positions: {},
};
