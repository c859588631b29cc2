import type { Theme } from './types';
import { BackgroundTypes, Viewport } from './vocabulary';

export const defaultHeroLogoHeight: Readonly<Record<Viewport, number>> = {
  mobile: 56,
  tablet: 56,
  desktop: 96,
  tv: 144,
};

export const defaultHeroLogoMaxWidth: Readonly<Record<Viewport, number>> = {
  mobile: 220,
  tablet: 220,
  desktop: 420,
  tv: 596,
};

const accent = '#8CAA32';
const font = 'Comic Sans MS';

/** The default theme; an app's own theme is merged over it, key by key. */
export const theme: Readonly<Theme> = {
  viewport: Viewport.MOBILE,
  colors: {
    primary: accent,
    secondary: '#ffffff',
    tertiary: '#000000',
    background: '#000000',
    splashBackground: '#000000',
    epg: '#10253D',
    tertiaryCta: 'transparent',
    tertiaryCtaFocused: '#ffffff',
    pillCtaDefault: 'transparent',
    pillCtaDefaultText: '#FFFFFF',
    pillCtaDefaultBorderColor: '#ffffff',
    pillCtaFocus: '#ffffff',
    pillCtaFocusText: '#000000',
    pillCtaFocusBorderColor: '#ffffff',
    pillCtaSelected: '#ffffff',
    pillCtaSelectedText: '#000000',
    pillCtaSelectedBorderColor: '#ffffff',
    pillCtaSelectedFocus: '#ffffff',
    pillCtaSelectedTextFocus: '#000000',
    pillCtaSelectedBorderColorFocus: '#ffffff',
    primaryCtaFocus: accent,
    primaryCtaDefault: accent,
    primaryCtaDefaultText: '#ffffff',
    primaryCtaFocusText: '#ffffff',
    primaryCtaBorderColor: 'transparent',
    secondaryCtaDefault: 'transparent',
    secondaryCtaDefaultText: '#FFFFFF',
    secondaryCtaFocus: '#ffffff',
    secondaryCtaFocusText: '#000000',
    secondaryCtaBorderColor: '#ffffff',
  },
  fonts: {
    primaryUrl: '',
    primaryName: font,
    primaryBoldName: '',
    secondaryUrl: '',
    secondaryName: font,
    secondaryBoldUrl: '',
    secondaryBoldName: font,
    tertiaryUrl: '',
    tertiaryName: font,
  },
  images: {},
  positions: {},

  gap: 25,
  gutter: 30,
  topBarHeight: 0,
  scaleMultiplier: 1,
  lineHeightMultiplier: 1,

  primaryHeadingFontSize: 32,
  paragraphFontSize: 14,
  countdownValueFontSize: 40,
  countdownLabelFontSize: 18,
  cardHeadingFontSize: 12,
  cardParagraphFontSize: 10,

  primaryCtaFontSize: 16,
  secondaryCtaFontSize: 16,
  tertiaryCtaFontSize: 14,
  pillCtaFontSize: 16,
  primaryCtaHeight: 50,
  secondaryCtaHeight: 50,
  tertiaryCtaHeight: 50,
  pillCtaHeight: 50,

  cardWidth: 320,
  postersCardWidth: 220,
  sectionCardWidth: 200,
  playlistCardWidth: 260,
  focusIndicatorWidth: 4,

  heroGradientHeader: [0, 0.2, 1],
  heroGradientContent: [0, 0.2, 1],
  gradientLargeSize: [0, 0.75, 1],
  heroLogoHeight: defaultHeroLogoHeight.mobile,
  heroLogoMaxWidth: defaultHeroLogoMaxWidth.mobile,
  forceKeyArtThumbnail: false,
  backgroundBlurAmount: 30,
  backgroundType: BackgroundTypes.KEY_ART,
};
