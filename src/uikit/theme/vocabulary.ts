/** The screen's layout class; also the keys of a page element's breakpoint variants. */
export const Viewport = {
  DESKTOP: 'desktop',
  TV: 'tv',
  TABLET: 'tablet',
  MOBILE: 'mobile',
} as const;
export type Viewport = (typeof Viewport)[keyof typeof Viewport];

export const Direction = { RTL: 'rtl', LTR: 'ltr' } as const;
export type Direction = (typeof Direction)[keyof typeof Direction];

/** What a hero renders behind its content. */
export const BackgroundTypes = {
  GRADIENT_PRIMARY_COLOR: 'gradient_primary_color',
  KEY_ART: 'key_art',
  SOLID_BACKGROUND_COLOR: 'solid_background_color',
} as const;
export type BackgroundTypes = (typeof BackgroundTypes)[keyof typeof BackgroundTypes];

/** Selects which of the theme's widths a card takes. */
export const CardSizeType = {
  DEFAULT: 'default',
  POSTERS: 'posters',
  SECTION: 'section',
  PLAYLIST: 'playlist',
} as const;
export type CardSizeType = (typeof CardSizeType)[keyof typeof CardSizeType];

export const CardLayoutType = { VERTICAL: 'vertical', HORIZONTAL: 'horizontal' } as const;
export type CardLayoutType = (typeof CardLayoutType)[keyof typeof CardLayoutType];
