import { store } from '#/base/store';
import { AccountSelectors } from '#/profiles/account/selectors';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import type { VideoSessionView } from '../video/types';
import { RNPlayerViewDisplayType } from '../view/vocabulary';
import { getSideOverlay } from './getSideOverlay';
import { HaldenTestID } from './HaldenTestID';
import type { NowPlaying, ViewConfig, ViewToggles } from './types';

interface ViewConfigParams {
  fullScreenOnly?: boolean;
  isDownloadedContent?: boolean;
  isTrailer?: boolean;
  isFavorite?: boolean;
  isAccessibilityFocusPreferred?: boolean;
  isWatchFromStartMarkerEnabled?: boolean;
  isSettingsButtonEnabled?: boolean;
  isCloseButtonIconChevron?: boolean;
  isCloseButtonEnabled?: boolean;
  displayType?: RNPlayerViewDisplayType;
  nowPlaying?: NowPlaying;
  videoSession?: VideoSessionView;
  /** Forwarded to the EPG side panel. */
  navigationProps?: unknown;
}

const { MINI_PLAYER, MINI_BAR } = RNPlayerViewDisplayType;

function getToggles(props: ViewConfigParams): ViewToggles {
  const { displayType, isTrailer = false } = props;
  const { enableDebugPlayer, enableSharing } = SupportedFeatures.dynamic;
  const isMini = displayType === MINI_PLAYER || displayType === MINI_BAR;
  const preferences = AccountSelectors.getUserOrProfilePreferences(store.getState());
  return {
    isDebug: enableDebugPlayer,
    isAccessibilityFocusPreferred: props.isAccessibilityFocusPreferred ?? false,
    isAutoPlayNextEnabled: preferences.autoAdvance ?? false,
    isWatchFromStartMarkerEnabled: props.isWatchFromStartMarkerEnabled,
    isFullscreenButtonHidden: (props.fullScreenOnly ?? false) && !isMini,
    isStatsButtonHidden: true,
    isSettingsButtonHidden: !(props.isSettingsButtonEnabled ?? !isTrailer),
    isShareButtonHidden: isTrailer || !enableSharing || (props.isDownloadedContent ?? false),
    isCloseButtonIconChevron: props.isCloseButtonIconChevron ?? false,
    isCloseButtonHidden: !(props.isCloseButtonEnabled ?? true),
    isFavourite: props.isFavorite ?? false,
  };
}

/** Builds the config for the player controls. */
export function transformViewConfig(props: ViewConfigParams): ViewConfig {
  const { displayType, isTrailer, navigationProps, nowPlaying, videoSession } = props;
  const side = isTrailer ? undefined : getSideOverlay(videoSession, navigationProps);
  return {
    toggles: getToggles(props),
    displayType,
    nowPlaying,
    plugins: side && { overlays: { side } },
    testIdentifiers: HaldenTestID,
  };
}
