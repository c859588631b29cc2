/** Constants used in the messages that trigger the viewer id overlay. */

import type { ValueOf } from '#/lib/tables';

export const VCIDPosition = {
  /** Moves to a random position periodically. */
  DYNAMIC: 'DYNAMIC',
  TOP_RIGHT: 'TOP_RIGHT',
  TOP_LEFT: 'TOP_LEFT',
  BOTTOM_RIGHT: 'BOTTOM_RIGHT',
  BOTTOM_LEFT: 'BOTTOM_LEFT',
  CENTRE: 'CENTRE',
} as const;
export type VCIDPosition = ValueOf<typeof VCIDPosition>;

export const VCIDVideoType = { LIVE: 'LIVE', VOD: 'VOD', ALL: 'ALL' } as const;
export type VCIDVideoType = ValueOf<typeof VCIDVideoType>;

export const ExidFormat = { SHORT: 'SHORT', LONG: 'LONG' } as const;
export type ExidFormat = ValueOf<typeof ExidFormat>;

/** Milliseconds. */
export const VCIDExpiration = { BASE_EXPIRATION_TIME: 10_000 } as const;
