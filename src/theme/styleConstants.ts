import { isIos, isTablet } from '#/base/deviceType';

const PADDING = isTablet ? 25 : 20;
const CONTENT_PADDING = isTablet ? 2 * PADDING : PADDING;
const GUTTER_XX_SMALL = 4;
const GUTTER_SMALL = 12;
const FONT_SIZE = 16;
const FONT_SIZE_SMALLER = 12;
const FONT_SIZE_TITLE = 18;
const NAVI_BAR_HEIGHT = isIos ? 44 : 56;
const EXTERNAL_EPG_CARD_WIDTH = 150;

const spacing = {
  PADDING,
  CONTENT_PADDING,
  ACTION_SHEET_PADDING: isTablet ? 1.5 * PADDING : PADDING,
  GUTTER_XX_SMALL,
  GUTTER_X_SMALL: 6,
  GUTTER_SMALL,
  GUTTER: 20,
  GUTTER_BIG: 40,
  GUTTER_BIGGER: 60,
  GUTTER_BIGGEST: 80,
  /** On each side of a card. */
  CARD_GAP: 5,
  INPUT_PADDING: 12,
  /** Before the first item of the top bar. */
  NAVI_EDGE_PADDING: 16,
  NAVI_ITEM_PADDING: 10,
  HEADER_MARGIN_BOTTOM: 8,
  GRID_HERO_CONTENT_SPACING: 16,
  GRID_HERO_MARGIN_BOTTOM: 32,
  BORDER_RADIUS: 4,
  BORDER_RADIUS_L: 8,
  BORDER_RADIUS_XL: 12,
} as const;

const type = {
  FONT_SIZE_BIGGER: 32,
  FONT_SIZE_BIG: 21,
  FONT_SIZE_TITLE,
  FONT_SIZE,
  FONT_SIZE_SMALL: 14,
  FONT_SIZE_SMALLER,
  FONT_SIZE_SMALLEST: 10,
  /** By language code, for scripts that need more line spacing. */
  LINE_HEIGHT_MULTIPLIER: { ar: 1.6 } as Readonly<Record<string, number>>,
} as const;

const bars = {
  /** The top bar, without the status bar above it. */
  NAVI_BAR_HEIGHT,
  /**
   * Starts a page below the transparent top bar. On iOS the status bar comes on top of it, which
   * lists add by themselves.
   */
  SCREEN_PADDING_TOP: NAVI_BAR_HEIGHT + (isTablet ? PADDING : 8),
  TAB_BAR_HEIGHT: isTablet ? 50 : 45,
  MINI_BAR_HEIGHT: 64,
  SCREEN_BANNER_HEIGHT: 18,
} as const;

const parts = {
  SIDE_MENU_WIDTH: 280,
  AVATAR_SIZE: 115,
  SWIPEABLE_ROW_ELEMENT_WIDTH: 75,
  SPLASH_LOGO_WIDTH: 172,
  LOGO_WIDTH: 125,
  ICON_SIZE_XS: 12,
  ICON_SIZE_S: 18,
  DEFAULT_LOADER_SIZE: 40,
  BUTTON_LOADER_HEIGHT: 48,
  INPUT_ERROR_HEIGHT: FONT_SIZE,
  /** How far a sheet must be dragged down to close. */
  ACTION_SHEET_SWIPE_THRESHOLD: 50,
  GRADIENT_SIZE: isTablet ? 100 : 85,
  EXTERNAL_EPG_CARD_WIDTH,
  EXTERNAL_EPG_CARD_HEIGHT: (EXTERNAL_EPG_CARD_WIDTH / 16) * 9,
  HERO_SLIDER_INDICATOR_SIZE: 8,
  HERO_SLIDER_INDICATOR_OFFSET: 30,
} as const;

const cards = {
  STACKED_METADATA_TITLE_NUMBER_OF_LINES: 2,
  DETAILED_CARD_PADLOCK_SCALE: 0.85,
  PLAYLIST_CARD_TITLE_MARGIN_BOTTOM: GUTTER_XX_SMALL,
  CARD_COMPONENT_CONTENT_PADDING: 10,
  CARD_TITLE_TEXT_BOTTOM_PADDING: 6,
  ICON_TEXT_INNER_PADDING_VERTICAL: 4,
  ICON_TEXT_INNER_PADDING_HORIZONTAL: 8,
  BUCKET_VERTICAL_MARGIN: PADDING / 2,
  /** Layout of the rank numbers in a ranked row, and how far the cards overlap them. */
  CARD_POSITION_GAP_ADJUSTMENT: 15,
  CARD_POSITION_DEFAULT_NON_OVERLAP_HEIGHT_RATIO: 0.4,
  CARD_POSITION_POSTER_NON_OVERLAP_HEIGHT_RATIO: 0.375,
  CARD_POSITION_DEFAULT_OVERLAP_PROPORTION: 0.3,
  CARD_POSITION_POSTER_OVERLAP_PROPORTION: 0.18,
} as const;

/** Page sizes for API requests. */
const pages = {
  RESULTS_PER_BUCKET: isTablet ? 25 : 12,
  GRID_RESULTS_PER_PAGE: isTablet ? 40 : 20,
} as const;

const colors = {
  TITLE_COLOR: '#F4F4F4',
  TEXT_COLOR: '#F2F2F2',
  WHITE_COLOR: '#FFFFFF',
  SEMI_TRANSPARENT_WHITE_COLOR: '#FEFEFE',
  BLACK_COLOR: '#000000',
  GREY_COLOR: '#BDBDBD',
  DARK_GREY_COLOR: '#232323',
  MEDIUM_GREY_COLOR: '#888888',
  LIGHT_GREY_COLOR: '#F1F1F1',
  LIGHT_MEDIUM_GREY_COLOR: '#ACACAC',
  MEDIUM_DARK_GREY_COLOR: '#444444',
  DARK_BACKGROUND_COLOR: '#121212',
  BUTTON_BORDER_COLOR: '#FFFFFF',
  DISABLED_BUTTON_COLOR: '#CCCCCC',
  DEFAULT_ICON_COLOR: '#FFFFFF',
  ERROR_COLOR: '#FF0D0E',
  LIGHT_ERROR_COLOR: '#EB5545',
  SUCCESS_COLOR: '#30B14B',
  ACTIVE_COLOR: '#03ff07',
  PAUSE_COLOR: '#E2B100',
  PREMIERE_BADGE_COLOR: '#EE5600',
} as const;

/** Style values that never change at runtime. */
export const styleConstants = {
  ...spacing,
  ...type,
  ...bars,
  ...parts,
  ...cards,
  ...pages,
  ...colors,
} as const;
