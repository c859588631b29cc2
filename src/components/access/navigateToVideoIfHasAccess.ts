import { isUserChanged } from '#/base/logging/errors';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { dispatch, store } from '#/base/store';
import { callAlert, callErrorAlert } from '#/components/alerts/alerts';
import { trackClick } from '#/components/trackClick';
import { ContentApi } from '#/content/api';
import { checkShouldShowVodLiveModal } from '#/content/releases';
import { ContentSelectors } from '#/content/selectors';
import type { ContentId, ContentItem } from '#/content/types';
import {
  AccessTypes,
  EContentType,
  isContentLive,
  isContentTypeVod,
  isContentVod,
} from '#/content/vocabulary';
import { playDownload } from '#/downloads/playDownload';
import { DownloadSelectors } from '#/downloads/selectors';
import { DownloadStates } from '#/downloads/types';
import { SeasonActions } from '#/flows/season/actions';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { LazyLiveActionSheet } from '#/live/sheet/LazyLiveActionSheet';
import { navigateToInterstitialScreen } from '#/navigation/collections';
import { openLink } from '#/navigation/links/openLink';
import { NavigationState } from '#/navigation/NavigationState';
import { navigateToVideo } from '#/navigation/navigateToVideo';
import { OrientationManager } from '#/navigation/OrientationManager';
import { minimisePlayer, showActionSheet } from '#/navigation/overlays';
import { STATUS_BAR_HIDDEN } from '#/navigation/presets';
import { Screens } from '#/navigation/Screens';
import { showOfflineAlert } from '#/navigation/showOfflineAlert';
import { dialog } from '#/platform/dialog';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { navigateToInitialAuthScreen } from '#/session/navigation';
import { Style } from '#/theme/Style';
import type { AccessOptions, PlayableItem, TrackingPayload, VideoParams } from './types';

interface Access {
  accessLevel?: string;
  seasonId?: ContentId;
  /** The request for the latest level failed, which the user has been told. */
  hasFailed?: boolean;
}

/** Granted and geoblocked are final; any other level may have changed since the item was stored. */
const isLasting = (accessLevel?: string) =>
  accessLevel === AccessTypes.GRANTED || accessLevel === AccessTypes.GEOBLOCKED;

/** Undefined if the user has changed meanwhile. */
async function findAccess({ id, type, seasonId }: PlayableItem, stored?: ContentItem) {
  const storedSeason = isContentVod(stored) ? stored?.episodeInformation?.season : undefined;
  const known: Access = {
    accessLevel: stored?.accessLevel,
    seasonId: seasonId || storedSeason,
  };
  if (isLasting(known.accessLevel)) return known;
  try {
    const latest: ContentItem | null = await ContentApi.getById({ id, type });
    return {
      accessLevel: latest?.accessLevel,
      seasonId: known.seasonId || latest?.episodeInformation?.season,
    };
  } catch (error) {
    if (isUserChanged(error)) return undefined;
    callErrorAlert(error, 'navigation');
    return { ...known, hasFailed: true };
  }
}

function trackCard(
  item: PlayableItem,
  { bucketIndex, itemIndex }: TrackingPayload,
  accessLevel = '',
  title = '',
): void {
  const { relatedVideoPayload: row } = item;
  trackClick({
    accessLevel,
    bucketId: row?.type === 'BUCKET' ? row.id : undefined,
    gridPosition: itemIndex,
    groupName: item.bucketTitle,
    id: String(item.id),
    rowPosition: bucketIndex,
    title,
    type: item.type,
  });
}

/** Whether to offer watching in-progress content from the start. */
function shouldOfferStartOptions(content?: ContentItem): boolean {
  if (!SupportedFeatures.dynamic.enableLiveActionSheet) return false;
  if (isContentLive(content) && content?.programmingInfo?.currentProgramme) return true;
  return !!content?.isPremiereVodCurrentlyLive && checkShouldShowVodLiveModal(content);
}

function showStartOptions(videoParams: VideoParams): void {
  const { isFullScreen } = OrientationManager;
  showActionSheet(LazyLiveActionSheet, {
    videoParams,
    orientation: OrientationManager.isMobileLandscape() ? ['landscape'] : undefined,
    navigationBar: isFullScreen ? { visible: false } : undefined,
    statusBar: isFullScreen ? STATUS_BAR_HIDDEN.statusBar : undefined,
  });
}

/**
 * Entry point for all playback. Plays the item if access is granted; otherwise explains why not, or
 * navigates to where the user can get access and returns to the item afterwards.
 */
export async function navigateToVideoIfHasAccess(
  componentId: string | undefined,
  item: PlayableItem,
  { skipInterstitial, trackingPayload }: AccessOptions = {},
): Promise<void> {
  const state = store.getState();
  const isOffline = ConnectionStateSelector.getIsOffline(state);
  if (isOffline && !item.shouldPlayOffline) {
    const download = isContentTypeVod(item.type)
      ? DownloadSelectors.makeGetItemById()(state, item.id)
      : undefined;
    if (download?.downloadState === DownloadStates.DOWNLOADED) {
      playDownload(download, componentId, item);
    } else showOfflineAlert();
    return;
  }
  const stored = ContentSelectors.getContent(state, String(item.id), item.type);
  const access = await findAccess(item, stored);
  if (!access) return;
  const { accessLevel, seasonId } = access;
  if (trackingPayload) trackCard(item, trackingPayload, accessLevel, stored?.title);

  const showsPageFirst =
    SupportedFeatures.dynamic.enableInterstitialVideoPage &&
    isContentTypeVod(item.type) &&
    NavigationState.componentName !== Screens.VIDEO_OVERLAY;
  if (showsPageFirst && !skipInterstitial && !isOffline) {
    navigateToInterstitialScreen(componentId, { ...item, seasonId, type: EContentType.VOD });
    return;
  }

  const isLive = isContentLive(stored);
  const videoParams: VideoParams = {
    ...item,
    accessLevel,
    localBroadcasters: isLive ? stored?.localBroadcasters : undefined,
    seasonId,
    stats: stored?.stats,
    type: isLive && stored?.premiereRelease ? EContentType.VOD : item.type,
  };
  if (accessLevel !== AccessTypes.GRANTED) {
    handleAccessNotGranted(componentId, videoParams);
    if (accessLevel === AccessTypes.DENIED && !access.hasFailed) explainDenial();
  } else if (shouldOfferStartOptions(stored)) showStartOptions(videoParams);
  else navigateToVideo(componentId, videoParams);
}

/** Guests are taken to the sign-in instead. */
function explainDenial(): void {
  if (AuthenticationSelectors.getIsGuest(store.getState())) return;
  void callAlert({
    title: getLabel(LABELS.contentLocked),
    description: getLabel(LABELS.contentNotAvailable),
  });
}

/** Rechecks access after sign-in, from whichever screen is then active. */
function resumeAfterSignIn(videoParams: VideoParams, prepare?: () => void): void {
  NavigationState.setAppStartCb(() => {
    prepare?.();
    // It shows its own error alerts.
    void navigateToVideoIfHasAccess(NavigationState.componentId, videoParams);
  });
}

export function handleAccessGrantedOnSignIn(
  componentId: string | undefined,
  videoParams: VideoParams,
): void {
  const { seasonId } = videoParams;
  resumeAfterSignIn(videoParams, () => {
    if (seasonId) {
      dispatch(SeasonActions.fetchRequest({ seasonId, rpp: Style.RESULTS_PER_BUCKET }));
    }
  });
  minimisePlayer();
  navigateToInitialAuthScreen({ componentId, isRegister: true, isSignInToWatch: true });
}

/** Guests may get access by registering; for other users the next app start retries. */
export function handleAccessDenied(
  componentId: string | undefined,
  videoParams: VideoParams,
): void {
  resumeAfterSignIn(videoParams);
  if (AuthenticationSelectors.getIsGuest(store.getState())) {
    minimisePlayer();
    navigateToInitialAuthScreen({ componentId, isRegister: true });
  }
}

/** Shows the geoblocking alert, with the local broadcaster if there is one. */
export function handleAccessGeoblocked({ localBroadcasters }: VideoParams): void {
  const { name, website } = localBroadcasters?.[0] ?? {};
  const visit = {
    text: getLabel(LABELS.wtwSite),
    onPress: () => void openLink('', { link: website }, true),
  };
  dialog.alert({
    title: name ? `${getLabel(LABELS.wtwAvailableOn)} ${name}` : getLabel(LABELS.wtwNotAvailable),
    message: getLabel(LABELS.wtwMessage),
    buttons: [{ text: getLabel(LABELS.cancel), style: 'cancel' }, ...(website ? [visit] : [])],
  });
}

/** Returns false for an access level that needs no handling. */
export function handleAccessNotGranted(
  componentId: string | undefined,
  videoParams: VideoParams,
): boolean {
  switch (videoParams.accessLevel) {
    case AccessTypes.DENIED:
      handleAccessDenied(componentId, videoParams);
      return true;
    case AccessTypes.GEOBLOCKED:
      handleAccessGeoblocked(videoParams);
      return true;
    case AccessTypes.GRANTED_ON_SIGN_IN:
      handleAccessGrantedOnSignIn(componentId, videoParams);
      return true;
    default:
      return false;
  }
}
