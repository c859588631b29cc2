/**
 * The library entry of the modules that other clients of the platform can reuse. The app imports
 * the modules directly: going through here would put all of them into the initial download.
 */

export {
  AccountEvents,
  ADEvents,
  AppEvents,
  CalendarEvents,
  CarouselEvents,
  ChromecastEvents,
  ContentEvents,
  DeeplinkEvents,
  DownloadEvents,
  EpgEvents,
  FavoritesEvents,
  FighterPageEvents,
  FullscreenEvents,
  GridEvents,
  getUserEngagementEvent,
  HeroEvents,
  HistoryEvents,
  InterstitialEvents,
  LiveNowEvents,
  LoginEvents,
  LogoutEvents,
  MenuEvents,
  MyListEvents,
  NavigationEvents,
  NewsEvents,
  Orientation,
  OTAEvents,
  PartitionsEvents,
  PlayButtonEvents,
  PlaylistEvents,
  PreferencesEvents,
  PromoEvents,
  RelatedContentEvents,
  ReviewEvents,
  SearchEvents,
  SectionEvents,
  SessionEvents,
  SignupEvents,
  Tabs,
  UserEvents,
  UserProfilesEvents,
  VideoEvents,
  WatchlistEvents,
} from '#/analytics/events';
export { AmplitudeServerZone, isAmplitudeMarketingProvider } from '#/analytics/providerGuards';
export { Search } from '#/content/Search';
export { LabelNumberAgreement } from '#/labels/countLabels';
export {
  getDuration,
  getDurationForAccessibility,
  getDurationTimeFormat,
  stripHour,
} from '#/labels/dates/durations';
export {
  DATE_FORMATS,
  getDateFormat,
  TIME_FORMATS,
  TIME_UNIT_LABEL_MAP,
} from '#/labels/dates/formats';
export { getDate, getDateTime, getDateTimeLong, getTime } from '#/labels/dates/localeDates';
export { getTimezoneOffset, getTimezoneOffsetInMs, getTimezoneTZ } from '#/labels/dates/timeZones';
export { getFormattedLabel } from '#/labels/getFormattedLabel';
export { i18nLanguages, LanguageDirection } from '#/labels/languages';
export { Translation } from '#/labels/Translation';
export { hashStringSha256 } from '#/lib/hashStringSha256';
export { Beacon } from '#/player/beacons/Beacon';
export { getAnnotations } from '#/player/chapters/getAnnotations';
export { getFontName } from '#/realm/getLanguageFont';
export { Http } from '#/realm/http/Http';
export { parseBooleanString } from '#/realm/parseBooleanString';
export { Realm } from '#/realm/Realm';
export { LocalStorageProvider } from '#/realm/storage/LocalStorageProvider';
export { MemoryStorageProvider } from '#/realm/storage/MemoryStorageProvider';
export { DEFAULT_THEME } from '#/realm/theme/DEFAULT_THEME';
export { AuthenticationProviderNames } from '#/realm/vocabulary';
export { FlowId } from '#/session/vocabulary';
