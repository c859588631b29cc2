import type { BackgroundTypes, Direction, Viewport } from './vocabulary';

/** A realm supplies only some of these, so every consumer needs a fallback colour. */
export type ThemeColors = Partial<
  Record<
    | 'primary'
    | 'secondary'
    | 'tertiary'
    | 'background'
    | 'splashBackground'
    | 'epg'
    | 'alert'
    | 'tertiaryCta'
    | 'tertiaryCtaFocused'
    | 'pillCtaDefault'
    | 'pillCtaDefaultText'
    | 'pillCtaDefaultBorderColor'
    | 'pillCtaFocus'
    | 'pillCtaFocusText'
    | 'pillCtaFocusBorderColor'
    | 'pillCtaSelected'
    | 'pillCtaSelectedText'
    | 'pillCtaSelectedBorderColor'
    | 'pillCtaSelectedFocus'
    | 'pillCtaSelectedTextFocus'
    | 'pillCtaSelectedBorderColorFocus'
    | 'primaryCtaFocus'
    | 'primaryCtaDefault'
    | 'primaryCtaDefaultText'
    | 'primaryCtaFocusText'
    | 'primaryCtaBorderColor'
    | 'secondaryCtaDefault'
    | 'secondaryCtaDefaultText'
    | 'secondaryCtaFocus'
    | 'secondaryCtaFocusText'
    | 'secondaryCtaBorderColor',
    string
  >
>;

type ThemeFonts = Partial<
  Record<
    | 'primaryUrl'
    | 'primaryName'
    | 'primaryBoldUrl'
    | 'primaryBoldName'
    | 'secondaryUrl'
    | 'secondaryName'
    | 'secondaryBoldUrl'
    | 'secondaryBoldName'
    | 'tertiaryUrl'
    | 'tertiaryName'
    | 'tertiaryBoldUrl'
    | 'tertiaryBoldName',
    string
  >
>;

type GradientStops = readonly [number, number, number];

/** Everything about the kit that a client may restyle. Lengths are in points. */
export interface Theme {
  viewport: Viewport;
  /** Defaults to left-to-right. */
  direction?: Direction;
  colors: ThemeColors;
  fonts: ThemeFonts;
  images: Record<string, string>;
  positions: Record<string, string>;

  gap: number;
  gutter: number;
  topBarHeight: number;
  /** No limit when undefined. */
  maxContentWidth?: number;
  scaleMultiplier: number;
  lineHeightMultiplier: number;

  primaryHeadingFontSize: number;
  paragraphFontSize: number;
  countdownValueFontSize: number;
  countdownLabelFontSize: number;
  cardHeadingFontSize: number;
  cardParagraphFontSize: number;

  primaryCtaFontSize: number;
  secondaryCtaFontSize: number;
  tertiaryCtaFontSize: number;
  pillCtaFontSize: number;
  primaryCtaHeight: number;
  secondaryCtaHeight: number;
  tertiaryCtaHeight: number;
  pillCtaHeight: number;
  ctaBorderWidth?: number;
  ctaPaddingVertical?: number;
  ctaPaddingHorizontal?: number;
  /** Opacity of a pressed element. */
  navigationActiveOpacity?: number;

  cardWidth: number;
  postersCardWidth: number;
  sectionCardWidth: number;
  playlistCardWidth: number;
  defaultStartDecoratorCardWidth?: number;
  postersStartDecoratorCardWidth?: number;
  /** 0: no outline around a focused card. */
  focusIndicatorWidth: number;
  progressBarWidth?: number;

  heroGradientHeader: GradientStops;
  heroGradientContent: GradientStops;
  gradientLargeSize: GradientStops;
  heroLogoHeight?: number;
  heroLogoMaxWidth?: number;
  forceKeyArtThumbnail: boolean;
  backgroundBlurAmount: number;
  backgroundType: BackgroundTypes;
}
