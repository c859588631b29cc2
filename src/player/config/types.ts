import type { RNBandwidthPolicyMode } from '#/base/state/settings/types';
import type {
  RNBeaconCollectionType,
  RNBeaconViewType,
  RNPlayerViewDisplayType,
  RNWatchContextType,
} from '../view/vocabulary';
import type { HaldenTestID } from './HaldenTestID';

/** A channel's current EPG programme; times are in milliseconds. */
export interface NowPlaying {
  title?: string;
  channelLogoUrl?: string;
  startDate: number;
  endDate: number;
}

/** The player's side panel and the button that opens it. */
export interface SideOverlay {
  buttonIconUrl: string;
  buttonTTSIdentifier: string;
  component: {
    /** A registered screen name. */
    name: string;
    initialProps: Record<string, unknown>;
  };
}

export interface ViewToggles {
  isDebug: boolean;
  isAccessibilityFocusPreferred: boolean;
  isAutoPlayNextEnabled: boolean;
  isWatchFromStartMarkerEnabled?: boolean;
  isFullscreenButtonHidden: boolean;
  isStatsButtonHidden: boolean;
  isSettingsButtonHidden: boolean;
  isShareButtonHidden: boolean;
  isCloseButtonIconChevron: boolean;
  isCloseButtonHidden: boolean;
  isFavourite: boolean;
}

/** Config for the player controls. */
export interface ViewConfig {
  toggles: ViewToggles;
  displayType?: RNPlayerViewDisplayType;
  nowPlaying?: NowPlaying;
  plugins?: { overlays: { side: SideOverlay } };
  testIdentifiers: typeof HaldenTestID;
}

export interface BandwidthPolicy {
  mode: RNBandwidthPolicyMode;
  /** Bits per second. */
  threshold: number;
}

/** The player's feature and reporting config. */
export interface PlayerConfig {
  toggles: {
    isAirplayEnabled: boolean;
    isChromecastEnabled: boolean;
    isPipEnabled: boolean;
    isLockScreenControlsEnabled?: boolean;
    isMuted: boolean;
  };
  adsMacroHeaders?: Record<string, string>;
  bandwidthPolicy?: BandwidthPolicy;
  muxConfig: { playerName: string; playerVersion: string };
}

/** Subtitle languages for one audio language, in order of preference. */
export interface SmartSubtitles {
  audioLanguage: { code: string };
  preferredSubtitleLanguages: { code: string; kind: string }[];
}

/** The same mapping as stored in the user's preferences, keyed by audio language. */
export type SmartSubtitleMapping = Record<string, { lang: string; kind: string }[]>;

export interface WatchContextRecord {
  id: string;
  type: RNWatchContextType;
  ownerExternalId?: string;
}

export interface BeaconContextRecord {
  relationTrace?: { id: string; type: RNBeaconCollectionType }[];
  viewType: RNBeaconViewType;
}

/** What to play. The player resolves the stream URLs itself. */
export interface VideoResolvableSource {
  id: string;
  isLive: boolean;
  preferredAudioTracks?: string[];
  preferredSmartSubtitles?: SmartSubtitles[];
  preferredSubtitles?: string[];
  /** Seconds into a video; for a live stream, Unix time in seconds. */
  startAt?: number;
  watchContext?: WatchContextRecord;
  /** Unix time in seconds. */
  limitedSeekableRange?: { start: number; end: number };
  beaconContext: BeaconContextRecord;
  preferDownloaded?: boolean;
  allowClientSideAds?: boolean;
}
