/** Enum values that the API uses for page elements; compared as exact strings. */

import type { ValueOf } from '#/lib/tables';

export const ElementType = {
  BUCKET: 'bucket',
  BUTTON: 'button',
  BUTTON_LIST: 'buttonList',
  CARD: 'card',
  CARD_LIST: 'cardList',
  COUNTDOWN: 'countdown',
  FILTER_LIST: 'filterList',
  SORT_LIST: 'sortList',
  FILTER: 'filter',
  GRID_BLOCK: 'gridBlock',
  GROUP_LIST: 'groupList',
  ICON: 'icon',
  IMAGE: 'image',
  IMAGE_BACKGROUND: 'imageBackground',
  IMAGE_OVERLAY: 'imageOverlay',
  HEADER: 'header',
  HERO: 'hero',
  LIVE_INDICATOR: 'liveIndicator',
  PROGRESS_BAR: 'progressBar',
  RATING: 'rating',
  REVIEW_CARD: 'reviewCard',
  REVIEW_FORM: 'reviewForm',
  SEARCH: 'search',
  SECTION_HEADER: 'sectionHeader',
  SERIES: 'series',
  TAG_LIST: 'tagList',
  TAG: 'tag',
  TEXT_BLOCK: 'textBlock',
  TABS: 'tabs',
  /** Renders nothing. */
  NULL: 'null',
} as const;
export type ElementType = ValueOf<typeof ElementType>;

/** The actions that elements emit on interaction. */
export const ActionType = {
  APPLY_FILTER: 'APPLY_VIEW_FILTER',
  CARDLIST_PAGE_NEXT: 'CARDLIST_PAGE_NEXT',
  CLEAR_FILTERS: 'CLEAR_FILTERS',
  TOGGLE_FILTER: 'TOGGLE_FILTER',
  TOGGLE_SORT: 'TOGGLE_SORT',
  DOWNLOAD: 'download',
  FAVOURITES: 'favourites',
  PLAY: 'play',
  SIGN_IN: 'signIn',
  RATING: 'rating',
  /** Plays from the beginning. */
  RESTART: 'restart',
  REVIEW_FORM_SUBMIT: 'REVIEW_FORM_SUBMIT',
  TOGGLE_REVIEW_FORM: 'TOGGLE_REVIEW_FORM',
  REVIEWCARD_PAGE_NEXT: 'REVIEWCARD_PAGE_NEXT',
  /** Opens another screen. */
  ROUTE: 'route',
  SEARCH: 'search',
  SHARE: 'share',
  SORT: 'APPLY_SORT',
  WATCHLIST: 'watchlist',
  TRAILER: 'trailer',
  SELECT_TAB: 'SELECT_TAB',
} as const;
export type ActionType = ValueOf<typeof ActionType>;

/** How an image or hero presents its artwork. */
export const ArtStyle = {
  BACKGROUND: 'background',
  BACKGROUND_RATIO: 'backgroundRatio',
  THUMBNAIL: 'thumbnail',
  LOGO_WITH_DESCRIPTION: 'logoWithDescription',
} as const;
export type ArtStyle = ValueOf<typeof ArtStyle>;

/** How text is formatted before rendering. */
export const TextTransformerFormat = {
  DATE: 'date',
  DATE_TIME: 'date-time',
  DAYS_UNTIL: 'daysUntil',
  LANGUAGE: 'language',
  SHORT_MONTH: 'short-month',
  /** Substitutes values known only to the client. */
  CLIENT_REPLACE: 'client-replace',
} as const;
export type TextTransformerFormat = ValueOf<typeof TextTransformerFormat>;

/** The content type in an action; some values differ from the content's own type. */
export const ComposedContentType = {
  PLAYLIST: 'PLAYLIST',
  SEASON: 'season',
  SERIES: 'series',
  VOD: 'VOD',
  WATCHLIST: 'watchlist',
} as const;
export type ComposedContentType = ValueOf<typeof ComposedContentType>;

export const TagType = { DEFAULT: 'default', BADGE: 'badge', OUTLINE: 'outline' } as const;
export type TagType = ValueOf<typeof TagType>;

/** Where a card shows focus: around its image, or behind the whole card. */
export const FocusIndicatorPosition = { IMAGE: 'IMAGE', CARD: 'CARD' } as const;
export type FocusIndicatorPosition = ValueOf<typeof FocusIndicatorPosition>;

export const ElementTransformRule = { NO_WHITESPACE: 'no-whitespace' } as const;
export type ElementTransformRule = ValueOf<typeof ElementTransformRule>;

/** Grid versions, mapped from name to number and back. */
export const GridVersion = { V1: 1, V2: 2, 1: 'V1', 2: 'V2' } as const;
export type GridVersion = typeof GridVersion.V1 | typeof GridVersion.V2;
