/** API enum values for pages, heroes, plugins and video overlays. */

import type { ValueOf } from '#/lib/tables';

/**
 * The constant and the type share one name: the object supplies values at run time and the type
 * names the union of them. `as const` keeps the literal types, which would otherwise widen to
 * `string`.
 */
export const HorizontalAlignment = { LEFT: 'LEFT', CENTER: 'CENTER', RIGHT: 'RIGHT' } as const;
export type HorizontalAlignment = ValueOf<typeof HorizontalAlignment>;

/**
 * The centre value is `MIDDLE` here but `CENTER` on the horizontal axis, so the two are not
 * interchangeable.
 */
export const VerticalAlignment = { TOP: 'TOP', MIDDLE: 'MIDDLE', BOTTOM: 'BOTTOM' } as const;
export type VerticalAlignment = ValueOf<typeof VerticalAlignment>;

/**
 * Both values are non-empty strings and therefore truthy, so compare with `ENABLED` instead of
 * testing the value itself.
 */
export const HeroDisplayMode = { ENABLED: 'ENABLED', DISABLED: 'DISABLED' } as const;
export type HeroDisplayMode = ValueOf<typeof HeroDisplayMode>;

export const HeroLayoutType = {
  CARD_STYLE_HERO: 'CARD_STYLE_HERO',
  FULL_SCREEN_HERO: 'FULL_SCREEN_HERO',
} as const;
export type HeroLayoutType = ValueOf<typeof HeroLayoutType>;

/** What plays behind a hero; the value is also the content type of its preview. */
export const AnimatedHeroEntityType = { VOD: 'VOD', LIVE: 'LIVE' } as const;
export type AnimatedHeroEntityType = ValueOf<typeof AnimatedHeroEntityType>;

/**
 * `NONE` is a truthy string too; check for it explicitly.
 */
export const AnimationType = { NONE: 'NONE', PARALLAX: 'PARALLAX' } as const;
export type AnimationType = ValueOf<typeof AnimationType>;

/** Pages and page elements; unlike content types, these values are lower case. */
export const ViewType = {
  GRID: 'grid',
  INTERSTITIAL: 'interstitial',
  PLAYLIST: 'playlist',
  RELEASES: 'releases',
  SCHEDULE: 'schedule',
  SEARCH: 'search',
  SEASON: 'season',
  SERIES: 'series',
  VOD: 'vod',
  LIVE_EVENT: 'live_event',
  RELATED: 'related',
  REVIEW: 'review',
} as const;
export type ViewType = ValueOf<typeof ViewType>;

/**
 * Upper-case counterpart of part of `ViewType`. Changing case does not convert every value:
 * `SCHEDULE_GROUP` exists only here, and `interstitial`, `releases`, `live_event` and `related`
 * exist only there.
 */
export const TemplateType = {
  VOD: 'VOD',
  PLAYLIST: 'PLAYLIST',
  SEASON: 'SEASON',
  SERIES: 'SERIES',
  SEARCH: 'SEARCH',
  GRID: 'GRID',
  SCHEDULE: 'SCHEDULE',
  SCHEDULE_GROUP: 'SCHEDULE_GROUP',
  REVIEW: 'REVIEW',
} as const;
export type TemplateType = ValueOf<typeof TemplateType>;

export const PreselectionOption = { NONE: 'NONE', PRESELECTED: 'PRESELECTED' } as const;
export type PreselectionOption = ValueOf<typeof PreselectionOption>;

/**
 * Values with two words use a hyphen where the key has an underscore, so a value can't be had by
 * lower-casing its key.
 */
export const PluginType = {
  IFRAME: 'iframe',
  LIVELIKE: 'livelike',
  NATIVE: 'native',
  WEB_COMPONENT: 'web-component',
  BRELVA: 'brelva',
  CONTENT_CONSENTS: 'content-consents',
} as const;
export type PluginType = ValueOf<typeof PluginType>;

export const PluginSubType = { SIDEBAR: 'sidebar', OVERLAY: 'overlay', PAGE: 'page' } as const;
export type PluginSubType = ValueOf<typeof PluginSubType>;

export const PluginDisplayMode = {
  ALL: 'all',
  LANDSCAPE: 'landscape',
  PORTRAIT: 'portrait',
} as const;
export type PluginDisplayMode = ValueOf<typeof PluginDisplayMode>;

/**
 * Camel-case values with the spelling "centre". They differ from `WatermarkPosition`, where the
 * same corner is `TOP_LEFT` and not `topLeft`.
 */
export const PopupPosition = {
  NONE: 'none',
  TOP_LEFT: 'topLeft',
  TOP_RIGHT: 'topRight',
  TOP_MIDDLE: 'topMiddle',
  CENTRE_LEFT: 'centreLeft',
  CENTRE_MIDDLE: 'centreMiddle',
  CENTRE_RIGHT: 'centreRight',
  BOTTOM_LEFT: 'bottomLeft',
  BOTTOM_MIDDLE: 'bottomMiddle',
  BOTTOM_RIGHT: 'bottomRight',
} as const;
export type PopupPosition = ValueOf<typeof PopupPosition>;

/**
 * Despite the plural name, the type below stands for a single provider value.
 */
export const AdProviderTypes = {
  YOSPACE: 'YOSPACE',
  DIRECT_MANIFEST: 'DIRECT_MANIFEST',
  MEDIATAILOR: 'MEDIATAILOR',
} as const;
export type AdProviderTypes = ValueOf<typeof AdProviderTypes>;

export const SkipMarkerType = { SKIP_INTRO: 'SKIP_INTRO', SKIP_CREDITS: 'SKIP_CREDITS' } as const;
export type SkipMarkerType = ValueOf<typeof SkipMarkerType>;

export const WatermarkDimension = { HEIGHT: 'HEIGHT', WIDTH: 'WIDTH' } as const;
export type WatermarkDimension = ValueOf<typeof WatermarkDimension>;

/**
 * Corners only; unlike `PopupPosition` there is no middle, centre or none.
 */
export const WatermarkPosition = {
  TOP_RIGHT: 'TOP_RIGHT',
  TOP_LEFT: 'TOP_LEFT',
  BOTTOM_RIGHT: 'BOTTOM_RIGHT',
  BOTTOM_LEFT: 'BOTTOM_LEFT',
} as const;
export type WatermarkPosition = ValueOf<typeof WatermarkPosition>;
