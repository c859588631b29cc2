/**
 * Enums for content items, rows and links. The API may send values not listed here: guards return
 * false for them and they are passed through unchanged.
 */

import type { ValueOf } from '#/lib/tables';

/**
 * `as const` keeps each value as a literal, so the type of the same name below can be the union of
 * those values. One kind of item can have several names here, such as VOD, VOD_VIDEO and
 * SEASON_VOD, so use the guards further down instead of comparing with a single value.
 */
export const EContentType = {
  LIVE: 'LIVE',
  /** The search index's name for a live event. */
  LIVE_EVENT: 'LIVE_EVENT',
  VOD: 'VOD',
  VOD_VIDEO: 'VOD_VIDEO',
  VOD_PLAYLIST: 'VOD_PLAYLIST',
  VOD_SEASON: 'VOD_SEASON',
  VOD_SERIES: 'VOD_SERIES',
  /** An episode inside a season. */
  SEASON_VOD: 'SEASON_VOD',
  PLAYLIST: 'PLAYLIST',
  WATCHLIST: 'WATCHLIST',
  UPCOMING: 'UPCOMING',
  DATA_FEED: 'DATA_FEED',
  SECTION_LINK: 'SECTION_LINK',
  /** An EPG channel with its programmes. */
  EPG: 'EPG',
  SERIES: 'SERIES',
  GRID: 'GRID',
} as const;
export type EContentType = ValueOf<typeof EContentType>;

/**
 * SEASON is what makes `getWatchlistItemType` report a playlist as VOD_SEASON.
 */
export const PlaylistType = { BASIC: 'BASIC', SEASON: 'SEASON' } as const;
export type PlaylistType = ValueOf<typeof PlaylistType>;

export const WatchContextType = {
  SEASON: 'SEASON',
  SERIES: 'SERIES',
  PLAYLIST: 'PLAYLIST',
  WATCHLIST: 'WATCHLIST',
} as const;
export type WatchContextType = ValueOf<typeof WatchContextType>;

/** Maps a content type to the player's video type; unlisted types have none. */
export const VideoTypesConstants = {
  VOD: 'VOD',
  LIVE: 'LIVE',
  VOD_VIDEO: 'VOD',
  VOD_PLAYLIST: 'PLAYLIST',
  LIVE_EVENT: 'LIVE',
  VOD_SEASON: 'VOD',
} as const;

/**
 * The values are lower case, unlike most enums here, so VideoStates.VOD ('vod') never equals
 * EContentType.VOD ('VOD').
 */
export const VideoStates = {
  VOD: 'vod',
  VOD_STARTED: 'vod_started',
  VOD_ENDED: 'vod_ended',
  LIVE_STARTED: 'live_started',
  LIVE_UPCOMING: 'live_upcoming',
  LOCKED: 'locked',
} as const;
export type VideoStates = ValueOf<typeof VideoStates>;

export const ContentCategoryTypes = { FAVOURITE: 'FAVOURITE', CURATED: 'CURATED' } as const;
export type ContentCategoryTypes = ValueOf<typeof ContentCategoryTypes>;

/**
 * Keys and values differ: compare with the value 'ON_DEMAND', not with the key name.
 */
export const VodPlaybackType = {
  ON_DEMAND_PLAYBACK_TYPE: 'ON_DEMAND',
  LIVE_PLAYBACK_TYPE: 'LIVE',
} as const;
export type VodPlaybackType = ValueOf<typeof VodPlaybackType>;

// Links

export const LinkTypes = {
  VOD: 'VOD',
  LIVE: 'LIVE',
  NEWS_ITEM: 'NEWS_ITEM',
  PLAYLIST: 'PLAYLIST',
  WATCH_PLAYLIST: 'WATCH_PLAYLIST',
  WATCH_WATCHLIST: 'WATCH_WATCHLIST',
  EXTERNAL: 'EXTERNAL',
  SECTION_LINK: 'SECTION_LINK',
  SEASON: 'SEASON',
  SERIES: 'SERIES',
  EPG: 'EPG',
  PLUGIN: 'PLUGIN',
  VOD_SERIES: 'VOD_SERIES',
  VOD_SEASON: 'VOD_SEASON',
} as const;
export type LinkTypes = ValueOf<typeof LinkTypes>;

/**
 * These values differ from their keys and from `LinkTypes`: EXTERNAL is 'ExternalLink' here but
 * 'EXTERNAL' there. A check against the wrong enum is false for every link.
 */
export const CtaLinkTypes = {
  EXTERNAL: 'ExternalLink',
  CONTENT: 'ContentLink',
  ADD_TO_WATCHLIST: 'AddToWatchlistLink',
  ADD_TO_FAVOURITES: 'AddToFavouritesLink',
  SECTION: 'SectionNameLink',
  ROUTE: 'RouteLink',
} as const;
export type CtaLinkTypes = ValueOf<typeof CtaLinkTypes>;

export const CtaViewTypes = { LOGIN: 'LOGIN', SIGNUP: 'SIGNUP' } as const;
export type CtaViewTypes = ValueOf<typeof CtaViewTypes>;

// Access and availability

export const AccessTypes = {
  GRANTED: 'GRANTED',
  DENIED: 'DENIED',
  GEOBLOCKED: 'GEOBLOCKED',
  GRANTED_ON_SIGN_IN: 'GRANTED_ON_SIGN_IN',
} as const;
export type AccessTypes = ValueOf<typeof AccessTypes>;

export const ContentDownloadPermissions = {
  ALLOWED: 'ALLOWED',
  DISALLOWED: 'DISALLOWED',
} as const;
export type ContentDownloadPermissions = ValueOf<typeof ContentDownloadPermissions>;

export const AllowanceState = { ALLOWED: 'ALLOWED', DISALLOWED: 'DISALLOWED' } as const;
export type AllowanceState = ValueOf<typeof AllowanceState>;

export const GeoPolicyRestrictionType = { WHITELIST: 'WHITELIST', BLACKLIST: 'BLACKLIST' } as const;
export type GeoPolicyRestrictionType = ValueOf<typeof GeoPolicyRestrictionType>;

export const ONLINE_PLAYBACK_STATUS = {
  AVAILABLE: 'AVAILABLE',
  NOT_AVAILABLE: 'NOT_AVAILABLE',
} as const;

export const DisplayLiveBadge = { DISPLAY: 'DISPLAY', HIDE: 'HIDE' } as const;
export type DisplayLiveBadge = ValueOf<typeof DisplayLiveBadge>;

/**
 * The values contain spaces and capitals, so a tag has to match the whole text exactly.
 */
export const AccessibilityTags = {
  DESCRIPTIVE_AUDIO: 'Descriptive Audio',
  CLOSED_CAPTIONS: 'Closed Captions',
} as const;
export type AccessibilityTags = ValueOf<typeof AccessibilityTags>;

/** Subtitle formats that a download can request. */
export const SubtitleFormats = { VTT: 'vtt', SCC: 'scc', SRT: 'srt' } as const;
export type SubtitleFormats = ValueOf<typeof SubtitleFormats>;

export const SubEventDetailsType = { PARTICIPANTS: 'PARTICIPANTS', MMA: 'MMA' } as const;
export type SubEventDetailsType = ValueOf<typeof SubEventDetailsType>;

// Releases and watch progress

export const ComputedReleaseType = {
  AUDIO: 'AUDIO',
  GENERAL: 'GENERAL',
  SUBTITLE: 'SUBTITLE',
  PREMIERE: 'PREMIERE',
  SUNSET: 'SUNSET',
} as const;
export type ComputedReleaseType = ValueOf<typeof ComputedReleaseType>;

export const ComputedReleaseStates = {
  PLANNED: 'PLANNED',
  RECENT: 'RECENT',
  WAITING: 'WAITING',
  LIVE: 'LIVE',
  PAST: 'PAST',
} as const;
export type ComputedReleaseStates = ValueOf<typeof ComputedReleaseStates>;

export const VideoContentReleaseState = {
  READY_FOR_RELEASE: 'READY_FOR_RELEASE',
  RELEASED: 'RELEASED',
  CONTENT_MISSING: 'CONTENT_MISSING',
} as const;
export type VideoContentReleaseState = ValueOf<typeof VideoContentReleaseState>;

export const WatchStatus = {
  NOT_AVAILABLE: 'NOT_AVAILABLE',
  IN_PROGRESS: 'IN_PROGRESS',
  FULLY_WATCHED: 'FULLY_WATCHED',
} as const;
export type WatchStatus = ValueOf<typeof WatchStatus>;

// Sections and rows

/** Content API paths. */
export const Endpoints = {
  CONTENT: '/content',
  CONTENT_BY_TAG: '/tagged/vod',
  CONTENT_BY_EVENT_ID: '/vods/live',
  EPG_CATEGORY: '/epg/content/category',
  EPG_FAVOURITE_CHANNEL: '/epg/favourite/channel/add',
  EPG_PROGRAMMES: '/epg/content/programmes',
  EPG_UNFAVOURITE_CHANNEL: '/epg/favourite/channel/remove',
  FAVOURITE: '/favourite/vods',
  HISTORY: '/customer/history/vod',
  PLAYLIST: '/playlist',
  POPULAR: '/popular',
} as const;
export type Endpoints = ValueOf<typeof Endpoints>;

export const ContentSection = {
  BROWSE: 'browse',
  EPG: 'epg',
  FAVOURITE: 'favourite',
  HISTORY: 'history',
  HOME: 'home',
  NEWS: 'news',
  PLAYLIST: 'playlist',
  SCHEDULE: 'schedule',
  SEARCH: 'search',
} as const;
export type ContentSection = ValueOf<typeof ContentSection>;

/** Row type as returned by the API. */
export const OriginalBucketType = {
  AD_SOURCE: 'AD_SOURCE',
  DATA_FEED: 'DATA_FEED',
  DYNAMIC_WATCHLIST: 'DYNAMIC_WATCHLIST',
  EPG: 'EPG',
  EPG_NOW_NEXT: 'EPG_NOW_NEXT',
  LIST_OF_WATCHLISTS: 'LIST_OF_WATCHLISTS',
  LIVE: 'LIVE',
  PLAYLISTS: 'PLAYLISTS',
  SEASONS: 'SEASONS',
  SECTION_LINK: 'SECTION_LINK',
  SERIES: 'SERIES',
  UPCOMING: 'UPCOMING',
  VOD_FAVOURITES: 'VOD_FAVOURITES',
  VOD_PLAYLIST: 'VOD_PLAYLIST',
  VOD_RECOMMENDATIONS: 'VOD_RECOMMENDATIONS',
  /** Continue watching. */
  VOD_RESUME: 'VOD_RESUME',
  VOD_VIDEO: 'VOD_VIDEO',
  WATCHLIST: 'WATCHLIST',
} as const;
export type OriginalBucketType = ValueOf<typeof OriginalBucketType>;

/** Type of a stored row; screens use it to choose the card component. */
export const BucketType = {
  CONTENT_HIGHLIGHT: 'CONTENT_HIGHLIGHT',
  DATA_FEED: 'DATA_FEED',
  DYNAMIC: 'DYNAMIC',
  EPG: 'EPG',
  EPG_NOW_NEXT: 'EPG_NOW_NEXT',
  LIST_OF_WATCHLISTS: 'LIST_OF_WATCHLISTS',
  LIVE: 'LIVE',
  SEASONS: 'SEASONS',
  SERIES: 'SERIES',
  SECTION_LINK: 'SECTION_LINK',
  VOD: 'VOD',
  /** A row of playlists. */
  VOD_PLAYLIST: 'VOD_PLAYLIST',
  WATCHLIST: 'WATCHLIST',
  TITLES: 'TITLES',
  VOD_RECOMMENDATIONS: 'VOD_RECOMMENDATIONS',
} as const;
export type BucketType = ValueOf<typeof BucketType>;

/** The names of a section's two loading flags. */
export const FetchingKeys = {
  IS_FETCHING: 'isFetching',
  IS_FETCHING_NEXT: 'isFetchingNext',
} as const;
export type FetchingKeys = ValueOf<typeof FetchingKeys>;

export const ContentOrderDirection = { FORWARD: 'FORWARD', BACKWARD: 'BACKWARD' } as const;
export type ContentOrderDirection = ValueOf<typeof ContentOrderDirection>;

export const RowTypes = {
  BASIC: 'BASIC',
  FEATURED: 'FEATURED',
  INLINE: 'INLINE',
  GENERAL: 'GENERAL',
  SOCIAL: 'SOCIAL',
} as const;
export type RowTypes = ValueOf<typeof RowTypes>;

/**
 * A row without an image type is treated as NONE by `isPlaylistImageTypeNone`.
 */
export const PlaylistImageTypes = { POSTER: 'POSTER', TITLE: 'TITLE', NONE: 'NONE' } as const;
export type PlaylistImageTypes = ValueOf<typeof PlaylistImageTypes>;

/**
 * Shares its values with `DisplayState` and `ContentDescriptionStatus`. Their types are the same
 * union of literals, so the compiler doesn't notice when one is used in place of another.
 */
export const DisplayMode = { SHOW: 'SHOW', HIDE: 'HIDE' } as const;
export type DisplayMode = ValueOf<typeof DisplayMode>;

export const DisplayState = { SHOW: 'SHOW', HIDE: 'HIDE' } as const;
export type DisplayState = ValueOf<typeof DisplayState>;

export const MetadataDisplayMode = {
  REGULAR: 'REGULAR',
  STACKED: 'STACKED',
  HIDDEN: 'HIDDEN',
} as const;
export type MetadataDisplayMode = ValueOf<typeof MetadataDisplayMode>;

export const ShowItemPosition = { ENABLED: 'ENABLED', DISABLED: 'DISABLED' } as const;
export type ShowItemPosition = ValueOf<typeof ShowItemPosition>;

export const ImageFillType = { FIXED: 'FIXED', REPEATED: 'REPEATED' } as const;
export type ImageFillType = ValueOf<typeof ImageFillType>;

export const CardTypes = {
  DATA_FEED: 'DATA_FEED',
  VOD_PLAYLIST: 'VOD_PLAYLIST',
  PLAYLIST: 'PLAYLIST',
  SECTION_LINK: 'SECTION_LINK',
} as const;
export type CardTypes = ValueOf<typeof CardTypes>;

/**
 * The key BG_COLOR stands for the value 'REALM_COLOUR'; the two names don't match.
 */
export const CardBackground = { THUMBNAIL: 'THUMBNAIL', BG_COLOR: 'REALM_COLOUR' } as const;
export type CardBackground = ValueOf<typeof CardBackground>;

export const ContentDescriptionStatus = { SHOW: 'SHOW', HIDE: 'HIDE' } as const;
export type ContentDescriptionStatus = ValueOf<typeof ContentDescriptionStatus>;

export const FocusStyle = { EXPAND: 'EXPAND', NONE: 'NONE' } as const;
export type FocusStyle = ValueOf<typeof FocusStyle>;

// Guards for content types and items

type Absent = null | undefined;
/**
 * `type` is a plain string so that values missing from the enums can be passed in. The record
 * itself may also be null or undefined.
 */
type Typed = { type?: string | null } | Absent;

/**
 * Typed as `unknown[]` because `includes` on an array of literals would reject a plain string,
 * null or undefined. None of the three lists holds null or undefined, so a missing type belongs to
 * no group.
 */
const LIVE_TYPES: unknown[] = [EContentType.LIVE, EContentType.LIVE_EVENT];
/**
 * VOD_SEASON, VOD_SERIES and VOD_PLAYLIST are left out on purpose of the match being exact: they
 * name collections, not single videos. Adding one here changes `isContentListVods` and
 * `isContentHighlightVodRow` too.
 */
const VOD_TYPES: unknown[] = [EContentType.VOD, EContentType.VOD_VIDEO, EContentType.SEASON_VOD];
const PLAYLIST_TYPES: unknown[] = [EContentType.PLAYLIST, EContentType.VOD_PLAYLIST];

/**
 * `includes` returns a plain boolean, so a true result doesn't narrow the type of the argument for
 * the compiler.
 */
export const isContentTypeLive = (type?: string | null) => LIVE_TYPES.includes(type);
export const isContentTypeVod = (type?: string | null) => VOD_TYPES.includes(type);
export const isContentTypePlaylist = (type?: string | null) => PLAYLIST_TYPES.includes(type);
/**
 * Doesn't match a season that arrives as PLAYLIST with the playlist type SEASON;
 * `getWatchlistItemType` handles that form.
 */
export const isContentTypeVodSeason = (type?: string | null) => type === EContentType.VOD_SEASON;
export const isContentTypeVodSeries = (type?: string | null) => type === EContentType.VOD_SERIES;
/**
 * SERIES and VOD_SERIES are separate values with separate guards: 'SERIES' passes this one and
 * fails `isContentTypeVodSeries`. Code that accepts both names has to call both.
 */
export const isContentTypeSeries = (type?: string | null) => type === EContentType.SERIES;
export const isContentTypeDataFeed = (type?: string | null) => type === EContentType.DATA_FEED;
export const isContentTypeSectionLink = (type?: string | null) =>
  type === EContentType.SECTION_LINK;
/**
 * An EPG channel isn't in the live group, so `isContentTypeLive` is false for it. A live event
 * that carries a channel is recognised by `isContentEPGLive` instead.
 */
export const isContentTypeEPG = (type?: string | null) => type === EContentType.EPG;

/**
 * The record guards delegate to the type guards. Optional chaining turns a missing record into a
 * missing type, which gives false instead of throwing. They read one argument only, so they can be
 * passed straight to `filter` or `some`.
 */
export const isContentLive = (record: Typed) => isContentTypeLive(record?.type);
export const isContentVod = (record: Typed) => isContentTypeVod(record?.type);
export const isContentPlaylist = (record: Typed) => isContentTypePlaylist(record?.type);
export const isContentVodSeason = (record: Typed) => isContentTypeVodSeason(record?.type);
export const isContentVodSeries = (record: Typed) => isContentTypeVodSeries(record?.type);
export const isContentDataFeed = (record: Typed) => isContentTypeDataFeed(record?.type);
export const isContentSectionLink = (record: Typed) => isContentTypeSectionLink(record?.type);
export const isContentEPG = (record: Typed) => isContentTypeEPG(record?.type);

/** A live event that streams an EPG channel. */
export const isContentEPGLive = (
  record:
    | { type?: string | null; programmingInfo?: { channelId?: string | number | null } | null }
    | Absent,
) => isContentLive(record) && !!record?.programmingInfo?.channelId;

/**
 * One video is enough: a list of LIVE and VOD gives true. An empty list gives false, and `!!`
 * turns the undefined from a missing list into false.
 */
export const isContentListVods = (list?: Typed[] | null) => !!list?.some(isContentVod);

// Guards for rows

type Row =
  | {
      /**
       * Lists only the fields that the row guards read, so API rows, stored rows and partial
       * literals all fit. Each level may be missing, which is why the guards use optional chaining
       * throughout.
       */
      type?: string | null;
      rowTypeData?: {
        rowType?: string;
        playlistImageType?: string;
        displayPosters?: boolean;
        hideMetadata?: boolean;
        videoDurationDisplayMode?: string;
        background?: { imageUrl?: string } | null;
      } | null;
    }
  | Absent;

/**
 * Either setting is enough. With playlistImageType TITLE and displayPosters true, both this and
 * `isPlaylistImageTypeTitle` are true, so the order in which a caller checks them matters.
 */
export const isBucketPoster = (bucket: Row) =>
  bucket?.rowTypeData?.playlistImageType === PlaylistImageTypes.POSTER ||
  !!bucket?.rowTypeData?.displayPosters;

export const isPlaylistImageTypeTitle = (bucket: Row) =>
  bucket?.rowTypeData?.playlistImageType === PlaylistImageTypes.TITLE;

/**
 * `??` replaces only null and undefined, so an unknown image type isn't taken for NONE. A row with
 * displayPosters true and no image type passes both this guard and `isBucketPoster`.
 */
export const isPlaylistImageTypeNone = (bucket: Row) =>
  (bucket?.rowTypeData?.playlistImageType ?? PlaylistImageTypes.NONE) === PlaylistImageTypes.NONE;

/**
 * Tests the row's own type, not that of its items; `isContentPlaylist` is the check for an item.
 */
export const isPlaylist = (bucket: Row) => bucket?.type === BucketType.VOD_PLAYLIST;

export const isBucketRowTypeFeatured = (bucket: Row) =>
  bucket?.rowTypeData?.rowType === RowTypes.FEATURED;

export const isBucketRowTypeInline = (bucket: Row) =>
  bucket?.rowTypeData?.rowType === RowTypes.INLINE;

/**
 * A missing setting counts as not hidden. `metadataDisplayMode`, which has its own HIDDEN value,
 * isn't consulted.
 */
export const isBucketMetadataHidden = (bucket: Row) => !!bucket?.rowTypeData?.hideMetadata;

/**
 * An empty URL is falsy and counts as no image.
 */
export const hasBucketImage = (bucket: Row) => !!bucket?.rowTypeData?.background?.imageUrl;

/**
 * Durations are opt-in: a missing or unknown mode gives false.
 */
export const isBucketDurationEnabled = (bucket: Row) =>
  bucket?.rowTypeData?.videoDurationDisplayMode === DisplayMode.SHOW;

/**
 * Needs the type of the row as well as the item, because the item doesn't record which row it is
 * in. A live event in a CONTENT_HIGHLIGHT row gives false.
 */
export const isContentHighlightVodRow = (record: Typed, bucketType?: string | null) =>
  bucketType === BucketType.CONTENT_HIGHLIGHT && isContentVod(record);

/**
 * Both conditions matter: a SERIES row with row type INLINE isn't inline in this sense.
 */
export const isBucketInline = (bucket: Row) => isPlaylist(bucket) && isBucketRowTypeInline(bucket);

/**
 * Depends on three fields: type VOD_PLAYLIST, row type INLINE and a background image URL. A row
 * whose row type is FEATURED gives false here; `isBucketRowTypeFeatured` covers that value.
 */
export const showAsFeaturedBucket = (bucket: Row) =>
  isBucketInline(bucket) && hasBucketImage(bucket);

/**
 * Covers both EPG row types, so code that needs to tell them apart must compare `type` itself.
 */
export const isBucketEPG = (bucket: Row) =>
  bucket?.type === BucketType.EPG || bucket?.type === BucketType.EPG_NOW_NEXT;

// Guards for links

export const isExternalLink = (link: { url?: unknown }) => link.url !== undefined;
/**
 * Only undefined counts as absent, so a null `event` gives true. The link itself must exist, since
 * it is read without optional chaining.
 */
export const isInternalLink = (link: { event?: unknown }) => link.event !== undefined;

/**
 * Takes the event of an internal link, not the link, and throws if it is missing. Event types come
 * from `LinkTypes`.
 */
export const isInternalLinkEventPlaylist = (event: { type?: string }) =>
  event.type === LinkTypes.PLAYLIST;

/**
 * Compares with 'SECTION_LINK' on an event, whereas `isSectionLink` compares with
 * 'SectionNameLink' on a link. The two aren't interchangeable.
 */
export const isInternalLinkEventCustomSection = (event: { type?: string }) =>
  event.type === LinkTypes.SECTION_LINK;

/**
 * Unlike `isInternalLink`, accepts a missing link and returns false for it. A null `view` still
 * counts as present.
 */
export const isRouteLink = (link: { view?: unknown } | Absent) => link?.view !== undefined;
export const isSectionLink = (link: Typed) => link?.type === CtaLinkTypes.SECTION;
export const isAddToFavouritesLink = (link: Typed) => link?.type === CtaLinkTypes.ADD_TO_FAVOURITES;
export const isAddToWatchlistLink = (link: Typed) => link?.type === CtaLinkTypes.ADD_TO_WATCHLIST;

/** The type under which a watchlist item is reported. */
export function getWatchlistItemType(contentType: string, playlistType?: string): string {
  switch (contentType) {
    // VOD itself needs no case, because the default returns it as it is.
    case EContentType.VOD_VIDEO:
    case EContentType.SEASON_VOD:
      return EContentType.VOD;
    // The only cases that read the playlist type. PLAYLIST with SEASON becomes VOD_SEASON; a
    // missing or different playlist type gives PLAYLIST, also for VOD_PLAYLIST.
    case EContentType.VOD_PLAYLIST:
    case EContentType.PLAYLIST:
      return playlistType === PlaylistType.SEASON ? EContentType.VOD_SEASON : EContentType.PLAYLIST;
    case EContentType.SERIES:
      return EContentType.VOD_SERIES;
    // Types without a mapping pass through, including unknown ones, and LIVE_EVENT isn't shortened
    // to LIVE. The results above also map to themselves for the same playlist type, so applying
    // the function twice changes nothing.
    default:
      return contentType;
  }
}
