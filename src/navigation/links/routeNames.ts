import { Screens } from '../Screens';

/** What links can do besides opening a screen. */
export const DeepLinkAction = {
  DIRECT_LOGIN: 'directLogin',
  LOGIN_OAUTH: `${Screens.LOGIN}/generic-oauth`,
  LOGOUT: 'logout',
  WEB_ACTION: 'webAction',
} as const;

/** The first word of a link's path, and the route that it stands for. */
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

/** A realm writes the addresses of its links in one language, whatever the viewer's is. */
export function getRoutes(urlLanguage: string | undefined): RouteNames {
  return urlLanguage === 'ES' ? SpanishRouteNames : DefaultRouteNames;
}
