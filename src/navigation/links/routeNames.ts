import { Screens } from '../Screens';

/** Deep link actions that don't open a screen. */
export const DeepLinkAction = {
  DIRECT_LOGIN: 'directLogin',
  LOGIN_OAUTH: `${Screens.LOGIN}/generic-oauth`,
  LOGOUT: 'logout',
  WEB_ACTION: 'webAction',
} as const;

/** Maps the first path segment of a link to its route. */
export type RouteNames = ReadonlyMap<string, string>;

const DefaultRouteNames: RouteNames = new Map<string, string>([
  ['account', Screens.ACCOUNT],
  ['browse', Screens.BROWSE],
  ['directLogin', DeepLinkAction.DIRECT_LOGIN],
  ['epg', Screens.EPG],
  ['events', Screens.EVENTS],
  ['favourites', Screens.FAVOURITES],
  ['fighters', Screens.ATHLETES],
  ['grid', Screens.CMS_GRID],
  ['history', Screens.HISTORY],
  ['home', Screens.HOME],
  ['interstitial', Screens.VIDEO],
  ['live', Screens.LIVE],
  ['login', Screens.LOGIN],
  ['logout', DeepLinkAction.LOGOUT],
  ['news', Screens.NEWS],
  ['playlist', Screens.PLAYLIST],
  ['plugin', Screens.PLUGIN],
  ['releases', Screens.CMS_SCHEDULE],
  ['resetpwd', Screens.PASSWORD_RESET],
  ['schedule', Screens.SCHEDULE],
  ['search', Screens.SEARCH],
  ['season', Screens.SEASON],
  ['series', Screens.SERIES],
  ['section', Screens.CUSTOM_SECTION],
  ['signup', Screens.REGISTER],
  ['video', Screens.VIDEO],
  ['webAction', DeepLinkAction.WEB_ACTION],
]);

const SpanishRouteNames: RouteNames = new Map<string, string>([
  ['cuenta', Screens.ACCOUNT],
  ['fighters', Screens.ATHLETES],
  ['on-demand', Screens.BROWSE],
  ['favourites', Screens.FAVOURITES],
  ['grid', Screens.CMS_GRID],
  ['guiacanales', Screens.EPG],
  ['events', Screens.EVENTS],
  ['historial', Screens.HISTORY],
  ['interstitial', Screens.VIDEO],
  ['canales', Screens.HOME],
  ['login', Screens.LOGIN],
  ['live', Screens.LIVE],
  ['news', Screens.NEWS],
  ['reestablecercontrasena', Screens.PASSWORD_RESET],
  ['playlist', Screens.PLAYLIST],
  ['plugin', Screens.PLUGIN],
  ['search', Screens.SEARCH],
  ['seccion', Screens.CUSTOM_SECTION],
  ['programacion', Screens.SCHEDULE],
  ['season', Screens.SEASON],
  ['series', Screens.SERIES],
  ['signup', Screens.REGISTER],
  ['video', Screens.VIDEO],
  ['webAction', DeepLinkAction.WEB_ACTION],
]);

/** A realm's link URLs use a single language, regardless of the user's. */
export function getRoutes(urlLanguage: string | undefined): RouteNames {
  return urlLanguage === 'ES' ? SpanishRouteNames : DefaultRouteNames;
}
