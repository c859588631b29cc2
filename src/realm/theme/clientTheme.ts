import type { RealmTheme } from '../types';
import { getThemeFonts } from './getThemeFonts';

const accent = '#d20a0a';

/** Fallback for every colour and font that the realm document omits. */
export const clientTheme: RealmTheme = {
  colors: {
    primary: accent,
    secondary: '#FFFFFF',
    tertiary: '#0c0c0c',
    background: '#000000',
    splashBackground: '#ff080a',
    epg: '#10253D',
    primaryCtaDefault: accent,
    primaryCtaDefaultText: '#ffffff',
    primaryCtaHover: '#FFFFFF',
    primaryCtaFocus: '#FFFFFF',
    primaryCtaHoverText: '#000000',
    primaryCtaFocusText: '#000000',
    secondaryCtaDefault: '#FFFFFF',
    secondaryCtaDefaultText: '#ffffff',
    secondaryCtaHover: '#FFFFFF',
    secondaryCtaHoverText: '#000000',
    secondaryCtaFocus: '#FFFFFF',
    secondaryCtaFocusText: '#000000',
    menuText: '#ffffff',
    menuHoverText: '#BDBDBD',
    menuFocusText: '#BDBDBD',
    menuSelectedText: accent,
    alert: accent,
    mobileColors: {
      primaryCtaDefault: accent,
      primaryCtaDefaultText: '#ffffff',
      secondaryCtaDefault: '#FFFFFF',
      secondaryCtaDefaultText: '#ffffff',
      menuText: '#ffffff',
      menuSelectedText: accent,
      alert: accent,
    },
  },
  fonts: getThemeFonts({
    primary: 'Roboto-Regular',
    primaryBold: 'poppins-bold-webfont',
    secondary: 'Roboto-Medium',
    secondaryBold: 'Roboto-Bold',
    tertiary: 'RobotoCondensed-Bold',
    tertiaryBold: 'robotocondensed-bold-webfont',
  }),
  images: {},
  positions: {},
};
