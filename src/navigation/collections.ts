import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { CarouselEvents } from '#/analytics/events';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { store } from '#/base/store';
import { callErrorAlert } from '#/components/alerts/alerts';
import { trackClick } from '#/components/trackClick';
import { replaceApiVersion } from '#/content/endpoints';
import type { ContentId, WatchContext } from '#/content/types';
import { WatchContextType } from '#/content/vocabulary';
import { SeasonApi } from '#/flows/season/api';
import { SeriesApi } from '#/flows/series/api';
import type { ScreenProps } from '#/platform/navigation/types';
import { DependencyManager, http } from '#/realm/DependencyManager';
import { AvailabilityState } from '#/realm/vocabulary';
import { NavigationState } from './NavigationState';
import { navigate } from './navigate';
import { Screens } from './Screens';
import { getScreenTitle, getSectionTitle } from './screenTitles';
import { showOfflineAlert } from './showOfflineAlert';

/** The tapped card and its position; nothing is tracked if omitted. */
export interface CardTracking {
  accessLevel?: string;
  bucketId?: ContentId;
  /** Index of the card's row. */
  bucketIndex?: number;
  bucketTitle?: string;
  /** Index of the card in its row. */
  itemIndex?: number;
  title?: string;
  id?: ContentId;
}

export interface PlaylistInfo {
  id: ContentId;
  title?: string;
  type?: string;
  accessLevel?: string;
  [field: string]: unknown;
}

interface Card {
  id: ContentId;
  title?: string;
  type?: string;
  accessLevel?: string;
}

function trackCard(tracking: CardTracking | undefined, card: Card): void {
  if (!tracking) return;
  trackClick({
    accessLevel: card.accessLevel ?? '',
    bucketId: tracking.bucketId,
    gridPosition: tracking.itemIndex,
    groupName: tracking.bucketTitle,
    id: String(card.id),
    rowPosition: tracking.bucketIndex,
    title: card.title,
    type: card.type,
  });
}

const contextOf = (type: WatchContextType, id: ContentId): WatchContext => ({
  type,
  id: String(id),
});

/** The playlist gets its own session, which its screen ends. */
export function navigateToPlaylist(
  componentId: string | undefined,
  request: { playlistInfo: PlaylistInfo; contentContext?: WatchContext[] },
  tracking?: CardTracking,
): void {
  const { playlistInfo, contentContext = [] } = request;
  const sessionId = NavigationState.generateSessionId();
  const context = contextOf(WatchContextType.PLAYLIST, playlistInfo.id);
  navigate({
    componentId,
    screen: Screens.PLAYLIST,
    passProps: { contentContext: [...contentContext, context], playlistInfo, sessionId },
  });
  trackCard(tracking, playlistInfo);
}

export async function navigateToSeries(
  componentId: string | undefined,
  request: { seriesId: ContentId; selectedSeasonId?: ContentId; contentContext?: WatchContext[] },
  tracking?: CardTracking,
): Promise<void> {
  const { seriesId, selectedSeasonId, contentContext = [] } = request;
  try {
    const seasonId = selectedSeasonId || (await SeriesApi.getCurrentSeasonId(seriesId));
    if (seasonId) {
      const contexts = [
        contextOf(WatchContextType.SEASON, seasonId),
        contextOf(WatchContextType.SERIES, seriesId),
      ];
      navigate({
        componentId,
        screen: Screens.SEASON,
        passProps: {
          componentId,
          seasonId,
          seriesId,
          contentContext: [...contentContext, ...contexts],
        },
      });
    }
  } catch (error) {
    callErrorAlert(error, 'navigation');
  }
  const { accessLevel, title } = tracking ?? {};
  trackCard(tracking, { id: seriesId, accessLevel, title, type: 'VOD_SERIES' });
}

/** A season is shown within its series, which is looked up if the caller doesn't provide it. */
export async function navigateToSeason(
  componentId: string | undefined,
  request: { seasonId: ContentId; selectedSeriesId?: ContentId; contentContext?: WatchContext[] },
  tracking?: CardTracking,
): Promise<void> {
  const { seasonId, selectedSeriesId, contentContext } = request;
  if (!selectedSeriesId && ConnectionStateSelector.getIsOffline(store.getState())) {
    showOfflineAlert();
    return;
  }
  try {
    const seriesId = selectedSeriesId || (await SeasonApi.getSeriesIdBySeasonId(seasonId));
    if (seriesId) {
      // Not awaited: it never rejects, and has nothing to fetch when the season is known.
      void navigateToSeries(componentId, { contentContext, seriesId, selectedSeasonId: seasonId });
    }
  } catch (error) {
    callErrorAlert(error, 'navigation');
  }
  const { accessLevel, title } = tracking ?? {};
  trackCard(tracking, { id: seasonId, accessLevel, title, type: 'VOD_SEASON' });
}

export function navigateToGrid(componentId: string | undefined, props: ScreenProps): void {
  const passProps = { ...props, componentId, usesPageTitle: true };
  navigate({ componentId, screen: Screens.CMS_GRID, passProps });
}

export function navigateToSearch(componentId: string | undefined, props: ScreenProps): void {
  const title = getScreenTitle(Screens.SEARCH);
  navigate({ componentId, screen: Screens.SEARCH, title, passProps: { ...props, componentId } });
}

/** Opens the interstitial page that the realm shows before a video. */
export function navigateToInterstitialScreen(
  componentId: string | undefined,
  passProps: ScreenProps,
): void {
  navigate({ componentId, screen: Screens.CMS_INTERSTITIAL, passProps });
}

interface RouteView {
  parameters?: { gridViewConfigId?: ContentId };
}

/** Some realms configure a section's page as a grid; returns false if this section has none. */
async function navigateToGridOfSection(
  componentId: string | undefined,
  sectionName: string,
): Promise<boolean> {
  try {
    const url = `${replaceApiVersion(http().baseUrl, 'v1')}/route/view`;
    const queryParams = { path: `/browse/${sectionName}` };
    const { parsedData } = await http().get<RouteView | null>(url, { queryParams });
    const gridViewConfigId = parsedData?.parameters?.gridViewConfigId;
    if (!gridViewConfigId) return false;
    navigateToGrid(componentId, { gridViewConfigId });
    return true;
  } catch (error) {
    callErrorAlert(error, 'navigation');
    return false;
  }
}

export async function navigateToCustomSection(
  componentId: string | undefined,
  { sectionName }: { sectionName: string },
  tracking?: CardTracking,
): Promise<void> {
  const { sectionPageRedirect } = DependencyManager.getInstance()?.realmService.dataRaw ?? {};
  const isRedirected = sectionPageRedirect === AvailabilityState.ENABLED;
  if (isRedirected && (await navigateToGridOfSection(componentId, sectionName))) return;

  navigate({
    componentId,
    screen: Screens.CUSTOM_SECTION,
    title: getSectionTitle(sectionName),
    passProps: { section: sectionName },
  });
  if (!tracking) return;
  AnalyticsManager.track(CarouselEvents.CARD_CLICK, {
    gridPosition: tracking.itemIndex,
    groupId: tracking.bucketId,
    groupName: tracking.bucketTitle,
    id: tracking.id,
    rowPosition: tracking.bucketIndex,
    title: tracking.title,
  });
}
