/** Constants used in the player's configs and events. */

import type { ValueOf } from '#/lib/tables';

export const RNPlayerViewDisplayType = {
  MAX: 'max',
  REGULAR: 'regular',
  MINI_PLAYER: 'miniPlayer',
  MINI_BAR: 'miniBar',
  /** Without any controls. */
  NAKED: 'naked',
} as const;
export type RNPlayerViewDisplayType = ValueOf<typeof RNPlayerViewDisplayType>;

export const RNPlayerState = {
  LOADING: 'LOADING',
  LOADED: 'LOADED',
  PLAYING: 'PLAYING',
  PAUSED: 'PAUSED',
  BUFFERING: 'BUFFERING',
  ENDED: 'ENDED',
} as const;
export type RNPlayerState = ValueOf<typeof RNPlayerState>;

export const RNSeekEventType = {
  LIVE_BADGE: 'LIVE_BADGE',
  FORWARD_BUTTON: 'FORWARD_BUTTON',
  REWIND_BUTTON: 'REWIND_BUTTON',
  FORWARD_TAP: 'FORWARD_TAP',
  REWIND_TAP: 'REWIND_TAP',
} as const;
export type RNSeekEventType = ValueOf<typeof RNSeekEventType>;

export const RNPlaylistViewState = { OPEN: 'OPEN', CLOSED: 'CLOSED' } as const;
export type RNPlaylistViewState = ValueOf<typeof RNPlaylistViewState>;

export const RNWatchContextType = {
  PLAYLIST: 'PLAYLIST',
  SEASON: 'SEASON',
  WATCHLIST: 'WATCHLIST',
} as const;
export type RNWatchContextType = ValueOf<typeof RNWatchContextType>;

export const RNBeaconViewType = {
  STANDARD: 'STANDARD',
  HERO_PREVIEW: 'HERO_PREVIEW',
  BUCKET_PREVIEW: 'BUCKET_PREVIEW',
} as const;
export type RNBeaconViewType = ValueOf<typeof RNBeaconViewType>;

export const RNBeaconCollectionType = {
  WATCHLIST: 'WATCHLIST',
  SERIES: 'SERIES',
  SEASON: 'SEASON',
  PLAYLIST: 'PLAYLIST',
} as const;
export type RNBeaconCollectionType = ValueOf<typeof RNBeaconCollectionType>;

/** An enum, because its names are looked up by code. */
export enum RNHttpErrorReason {
  NO_RESPONSE = 0,
  UNAUTHORISED = 1,
  FORBIDDEN = 2,
  NOT_FOUND = 3,
  SERVICE_FAILED = 4,
}
