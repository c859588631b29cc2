/** The macros of a VAST ad tag URL. */
export const VastUrlTag = {
  DEVICE_DO_NOT_TRACK: 'device.dnt',
  DEVICE_HEIGHT: 'device.h',
  DEVICE_LANGUAGE: 'device.lang',
  DEVICE_OS: 'device.os',
  DEVICE_TYPE: 'device.type',
  DEVICE_WIDTH: 'device.w',
  SITE_DOMAIN: 'site.domain',
  SITE_MOBILE_WEB: 'site.mobile',
  SITE_PAGE: 'site.page',
  STREAM_TYPE: 'stream.type',
  USER_EXID: 'user.exid',
  VIDEO_ID: 'video.id',
  VIDEO_LENGTH: 'video.len',
} as const;
/**
 * The union of the macro strings above, such as 'device.dnt' or 'video.len', derived so that a
 * macro added to the object joins the type too. Type and object can share one name because
 * TypeScript keeps types and values in separate namespaces, and one import brings both. The `as
 * const` on the object keeps the literals; without it this would widen to plain `string`.
 */
export type VastUrlTag = (typeof VastUrlTag)[keyof typeof VastUrlTag];

/** Device type codes of AdCOM 1.0. */
export const AD_CONFIGURATION_DEVICE_TYPES = {
  MobileTabletGeneral: 1,
  PersonalComputer: 2,
  ConnectedTV: 3,
  Phone: 4,
  Tablet: 5,
} as const;

/** Operating system codes of AdCOM 1.0. */
export const AD_CONFIGURATION_OPERATING_SYSTEMS = {
  OtherNotListed: 0,
  '3DSSystemSoftware': 1,
  Android: 2,
  AppleTVSoftware: 3,
  Asha: 4,
  Bada: 5,
  BlackBerry: 6,
  BREW: 7,
  ChromeOS: 8,
  Darwin: 9,
  FireOS: 10,
  FirefoxOS: 11,
  HelenOS: 12,
  iOS: 13,
  Linux: 14,
  MacOS: 15,
  MeeGo: 16,
  MorphOS: 17,
  NetBSD: 18,
  NucleusPLUS: 19,
  PSVitaSystemSoftware: 20,
  PS3SystemSoftware: 21,
  PS4Software: 22,
  PSPSystemSoftware: 23,
  Symbian: 24,
  Tizen: 25,
  WatchOS: 26,
  WebOS: 27,
  Windows: 28,
} as const;
