import { LogoutEvents } from '#/analytics/events';
import { dispatch } from '#/base/store';
import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import { EContentType } from '#/content/vocabulary';
import { SeasonActions } from '#/flows/season/actions';
import { navigateToInitialAuthScreen } from '#/session/navigation';
import { getProvidersInfo } from '#/session/providers/getValidProviders';
import { WebAuthProviderName } from '#/session/providers/WebAuthProviderName';
import { session } from '#/session/session';
import {
  navigateToGrid,
  navigateToPlaylist,
  navigateToSearch,
  navigateToSeason,
  navigateToSeries,
} from '../collections';
import { navigate, navigateToScreenOrTab } from '../navigate';
import { navigateToVideo } from '../navigateToVideo';
import { Screens } from '../Screens';
import { getScreenTitle, getSectionTitle } from '../screenTitles';
import { DeepLinkAction } from './routeNames';
import { toScreenProps } from './toScreenProps';
import type { LinkProps, Route } from './types';

const WEB_PROVIDERS = new Set<string>(Object.values(WebAuthProviderName));

/** As ids, these would allow path traversal in request URLs. */
const DOT_SEGMENTS = new Set(['.', '..']);

function readId(props: LinkProps | undefined, name: string): string | undefined {
  const id = props?.[name];
  return id && !DOT_SEGMENTS.has(id) ? id : undefined;
}

function readNumber(text: string | undefined): number | undefined {
  const number = text ? Number(text) : Number.NaN;
  return Number.isFinite(number) ? number : undefined;
}

/** Other systems capitalise some link parameter names. */
function readInAnyCase(props: LinkProps | undefined, name: string): string | undefined {
  const entries = Object.entries(props ?? {});
  return entries.find(([key]) => key.toLowerCase() === name.toLowerCase())?.[1];
}

const logout = () => session.logout(LogoutEvents.USER_REQUESTED);

/** Signs in with the link's credentials if it has any; otherwise opens the initial auth screen. */
function signIn(props: LinkProps = {}, componentId?: string): unknown {
  const { pin, anchor, loginType = '', clientName = '', code } = props;
  if (pin && anchor) return session.loginWithOTP({ pin, anchor });
  if (WEB_PROVIDERS.has(loginType)) {
    return session.loginWithWebAuthProvider({ loginType, clientName, code });
  }
  return navigateToInitialAuthScreen({ componentId, showWelcome: false });
}

const openNamedScreen = (screen: string) =>
  navigateToScreenOrTab(screen, { title: getScreenTitle(screen) });

/** Opens a live event, or the list screen if there is no id. */
function openLiveEvent(screen: string): Route['handler'] {
  return (props, componentId) => {
    if (!props?.id) {
      openNamedScreen(screen);
      return;
    }
    const id = readNumber(props.id);
    if (id !== undefined) navigateToVideo(componentId, { id, type: EContentType.LIVE });
  };
}

/** The player's related videos come from the playlist or season in the link. */
function getRelatedVideos({ playlistId, seasonId }: LinkProps) {
  if (playlistId) return { id: playlistId, type: 'PLAYLIST' };
  if (!seasonId) return {};
  dispatch(SeasonActions.fetchRequest({ seasonId }));
  return { id: seasonId, type: 'SEASON' };
}

function openVideo(props: LinkProps | undefined, componentId: string | undefined): unknown {
  const id = readNumber(props?.id);
  if (!props || id === undefined) return undefined;
  const lists = { playlistId: readId(props, 'playlistId'), seasonId: readId(props, 'seasonId') };
  return navigateToVideoIfHasAccess(componentId ?? '', {
    ...lists,
    id,
    type: EContentType.VOD,
    relatedVideoPayload: getRelatedVideos(lists),
  });
}

/** Route definitions. Routes that no URL path maps to are for callers that use the route name. */
export const RouteInfo: ReadonlyMap<string, Route> = new Map<string, Route>([
  [Screens.ACCOUNT, { requiresUser: true }],
  [
    Screens.ATHLETES,
    {
      pathParams: ['id'],
      handler: props =>
        props
          ? navigateToScreenOrTab(Screens.ATHLETE_PROFILE, { passProps: toScreenProps(props) })
          : openNamedScreen(Screens.ATHLETES),
    },
  ],
  [Screens.BROWSE, {}],
  [
    Screens.CUSTOM_SECTION,
    {
      pathParams: ['section'],
      handler: props => {
        const section = readId(props, 'section');
        if (!section) return;
        navigateToScreenOrTab(Screens.CUSTOM_SECTION, {
          title: getSectionTitle(section),
          passProps: toScreenProps(props),
        });
      },
    },
  ],
  [
    DeepLinkAction.DIRECT_LOGIN,
    {
      isAuthRoute: true,
      handler: ({ id, secret } = {}) =>
        id && secret ? session.directLogin({ id, secret }) : undefined,
    },
  ],
  [Screens.EPG, {}],
  [Screens.EVENTS, { pathParams: ['id'], handler: openLiveEvent(Screens.EVENTS) }],
  [Screens.FAVOURITES, { requiresUser: true }],
  [Screens.HISTORY, {}],
  [Screens.HOME, {}],
  [
    Screens.CMS_SCHEDULE,
    {
      handler: () =>
        navigateToScreenOrTab(Screens.CMS_SCHEDULE, { title: getScreenTitle(Screens.SCHEDULE) }),
    },
  ],
  [
    Screens.CMS_GRID,
    {
      pathParams: ['gridViewConfigId'],
      handler: (props, componentId) =>
        navigateToGrid(componentId, {
          facet: readInAnyCase(props, 'facet'),
          sort: readInAnyCase(props, 'sort'),
          sortDirection: readInAnyCase(props, 'sortDirection'),
          gridViewConfigId: readInAnyCase(props, 'gridViewConfigId'),
        }),
    },
  ],
  [Screens.LIVE, { pathParams: ['id'], handler: openLiveEvent(Screens.LIVE) }],
  [DeepLinkAction.LOGIN_OAUTH, { pathParams: ['loginType', 'clientName'], handler: signIn }],
  [Screens.LOGIN, { isAuthRoute: true, pathParams: ['loginType', 'clientName'], handler: signIn }],
  [DeepLinkAction.LOGOUT, { handler: logout }],
  [
    Screens.NEWS,
    {
      pathParams: ['feedName', 'itemId'],
      handler: props =>
        readId(props, 'itemId')
          ? navigateToScreenOrTab(Screens.NEWS_ITEM, { passProps: toScreenProps(props) })
          : openNamedScreen(Screens.NEWS),
    },
  ],
  [
    Screens.PASSWORD_RESET,
    {
      isAuthRoute: true,
      handler: (_props, componentId) =>
        navigate({
          componentId,
          type: 'modal',
          screen: Screens.PASSWORD_RESET,
          passProps: { provider: getProvidersInfo().primaryProvider },
        }),
    },
  ],
  [
    Screens.PLAYLIST,
    {
      pathParams: ['playlistId'],
      handler: (props, componentId) => {
        const id = readId(props, 'playlistId');
        if (id) navigateToPlaylist(componentId, { playlistInfo: { id } });
      },
    },
  ],
  [
    Screens.PLUGIN,
    {
      pathParams: ['pluginId'],
      handler: props => {
        const pluginId = readId(props, 'pluginId');
        if (pluginId)
          navigateToScreenOrTab(Screens.PLUGIN, { passProps: { pluginId, isFromLink: true } });
      },
    },
  ],
  [
    Screens.REGISTER,
    {
      isAuthRoute: true,
      handler: (_props, componentId) =>
        navigateToInitialAuthScreen({ componentId, isRegister: true, showWelcome: false }),
    },
  ],
  [
    Screens.SEARCH,
    {
      handler: ({ query, facet, sort, sortDirection } = {}, componentId) =>
        navigateToSearch(componentId, { initialQuery: query, facet, sort, sortDirection }),
    },
  ],
  [Screens.SCHEDULE, {}],
  [
    Screens.SEASON,
    {
      pathParams: ['seasonId'],
      handler: (props, componentId) => {
        const seasonId = readId(props, 'seasonId');
        return seasonId && navigateToSeason(componentId, { seasonId });
      },
    },
  ],
  [
    Screens.SERIES,
    {
      pathParams: ['seriesId'],
      handler: (props, componentId) => {
        const seriesId = readId(props, 'seriesId');
        const selectedSeasonId = readId(props, 'seasonId');
        return seriesId && navigateToSeries(componentId, { seriesId, selectedSeasonId });
      },
    },
  ],
  [Screens.VIDEO, { pathParams: ['id'], handler: openVideo }],
  [
    DeepLinkAction.WEB_ACTION,
    { handler: props => (readInAnyCase(props, 'action') === 'logout' ? logout() : undefined) },
  ],
]);
