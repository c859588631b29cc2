import { store } from '#/base/store';
import { AccountSelectors } from '#/profiles/account/selectors';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import type { VideoSessionView } from '../video/types';
import { RNPlayerViewDisplayType } from '../view/vocabulary';
import { getSideOverlay } from './getSideOverlay';
import { HaldenTestID } from './HaldenTestID';
import type { NowPlaying, ViewConfig, ViewToggles } from './types';

interface ViewConfigInputs {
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

function getToggles(inputs: ViewConfigInputs): ViewToggles {
  const { displayType, isTrailer = false } = inputs;
  const { enableDebugPlayer, enableSharing } = SupportedFeatures.dynamic;
  const isMini = displayType === MINI_PLAYER || displayType === MINI_BAR;
  const preferences = AccountSelectors.getUserOrProfilePreferences(store.getState());
  return {
    isDebug: enableDebugPlayer,
    isAccessibilityFocusPreferred: inputs.isAccessibilityFocusPreferred ?? false,
    isAutoPlayNextEnabled: preferences.autoAdvance ?? false,
    isWatchFromStartMarkerEnabled: inputs.isWatchFromStartMarkerEnabled,
    isFullscreenButtonHidden: (inputs.fullScreenOnly ?? false) && !isMini,
    isStatsButtonHidden: true,
    isSettingsButtonHidden: !(inputs.isSettingsButtonEnabled ?? !isTrailer),
    isShareButtonHidden: isTrailer || !enableSharing || (inputs.isDownloadedContent ?? false),
    isCloseButtonIconChevron: inputs.isCloseButtonIconChevron ?? false,
    isCloseButtonHidden: !(inputs.isCloseButtonEnabled ?? true),
    isFavourite: inputs.isFavorite ?? false,
  };
}

/** Builds the config for the player controls. */
export function transformViewConfig(inputs: ViewConfigInputs): ViewConfig {
  const { displayType, isTrailer, navigationProps, nowPlaying, videoSession } = inputs;
  const side = isTrailer ? undefined : getSideOverlay(videoSession, navigationProps);
  return {
    toggles: getToggles(inputs),
    displayType,
    nowPlaying,
    plugins: side && { overlays: { side } },
    testIdentifiers: HaldenTestID,
  };
}
