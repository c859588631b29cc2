/** Constants for watch progress beacons. */

import type { ValueOf } from '#/lib/tables';

export { WatchContextType as EWatchContextType } from '#/content/vocabulary';

export const BeaconType = { LIVE: 'LIVE', VOD: 'VOD', VOD_PREMIERE: 'VOD_PREMIERE' } as const;
export type BeaconType = ValueOf<typeof BeaconType>;

/** These two are enums because they need reverse lookup from code to name. */
export enum EBeaconAction {
  VOD = 2,
  LIVE = 3,
  VOD_PREMIERE = 18,
}

/** Where a video plays. */
export enum EBeaconContext {
  STANDARD = 0,
  HERO_PREVIEW = 1,
  BUCKET_PREVIEW = 2,
}

export const EBeaconErrors = {
  VIDEO_FORBIDDEN: 'VIDEO_FORBIDDEN',
  CONFLICT: 'CONFLICT',
  VIDEO_ERROR: 'VIDEO_ERROR',
} as const;
export type EBeaconErrors = ValueOf<typeof EBeaconErrors>;

/** In milliseconds; applies until the backend sets another interval. */
export const DEFAULT_BEACON_INTERVAL = 5000;
export const MIN_BEACON_INTERVAL = 4000;

/** HTTP statuses with which the backend ends a watch session. */
export const REJECT_STATUSES: readonly number[] = [401, 403, 409];

export const BEACON_ERRORS: Readonly<Record<number, EBeaconErrors>> & { default: EBeaconErrors } = {
  401: EBeaconErrors.VIDEO_FORBIDDEN,
  403: EBeaconErrors.VIDEO_FORBIDDEN,
  409: EBeaconErrors.CONFLICT,
  default: EBeaconErrors.VIDEO_ERROR,
};
