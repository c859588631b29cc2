/** An icon's interaction state. */
export const IconState = { NORMAL: 'NORMAL', HOVER: 'HOVER', SELECT: 'SELECT' } as const;
export type IconState = (typeof IconState)[keyof typeof IconState];

export const Platform = {
  MOBILE: 'MOBILE',
  WEB: 'WEB',
  TV: 'TV',
  GLOBAL: 'GLOBAL',
  ROKU: 'ROKU',
} as const;
export type Platform = (typeof Platform)[keyof typeof Platform];
