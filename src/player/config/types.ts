import type { RNBandwidthPolicyMode } from '#/base/state/settings/types';
import type {
  RNBeaconCollectionType,
  RNBeaconViewType,
  RNPlayerViewDisplayType,
  RNWatchContextType,
} from '../view/vocabulary';
import type { HaldenTestID } from './HaldenTestID';

/** The guide programme that a channel shows; times are milliseconds. */
export interface NowPlaying {
  title?: string;
  channelLogoUrl?: string;
  startDate: number;
  endDate: number;
}

/** The panel that the player opens beside the picture, and the button that opens it. */
export interface SideOverlay {
  buttonIconUrl: string;
  buttonTTSIdentifier: string;
  component: {
    /** A registered screen. */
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

/** What the player's controls show. */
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

/** What the player may do, and how it reports. */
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

/** The subtitles that go with one audio language, best first. */
export interface SmartSubtitles {
  audioLanguage: { code: string };
  preferredSubtitleLanguages: { code: string; kind: string }[];
}

/** The same choice as it is kept with the viewer's preferences, by audio language. */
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

/** What to play. The player finds the streams by itself. */
export interface VideoResolvableSource {
  id: string;
  isLive: boolean;
  preferredAudioTracks?: string[];
  preferredSmartSubtitles?: SmartSubtitles[];
  preferredSubtitles?: string[];
  /** Seconds into a video; of a live stream, seconds since 1970. */
  startAt?: number;
  watchContext?: WatchContextRecord;
  /** Seconds since 1970. */
  limitedSeekableRange?: { start: number; end: number };
  beaconContext: BeaconContextRecord;
  preferDownloaded?: boolean;
  allowClientSideAds?: boolean;
}
