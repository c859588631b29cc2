import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { DeviceInfo } from '#/base/DeviceInfo';
import type { RNBandwidthPolicyMode } from '#/base/state/settings/types';
import type { RootState } from '#/base/store';
import { getContentType } from '#/content/contentKinds';
import type { ContentId } from '#/content/types';
import { getSupportedLocale } from '#/labels/realmLanguages';
import { NavigationState } from '#/navigation/NavigationState';
import { sound } from '#/platform/sound';
import { EBeaconContext } from '#/player/beacons/vocabulary';
import { transformPlayerConfig } from '#/player/config/transformPlayerConfig';
import { transformVideoResolvableSource } from '#/player/config/transformVideoResolvableSource';
import { transformViewConfig } from '#/player/config/transformViewConfig';
import type { VideoResolvableSource } from '#/player/config/types';
import { getAudioTrackLanguage } from '#/player/video/selectors';
import type { PlayerEventHandlers } from '#/player/view/events';
import { PlayerView, type PlayerViewRef } from '#/player/view/PlayerView';
import { RNPlayerViewDisplayType } from '#/player/view/vocabulary';
import { AccountSelectors } from '#/profiles/account/selectors';

interface LiteVideoHandlers {
  onBeaconError?: PlayerEventHandlers['onBeaconErrorEvent'];
  onPlaybackPositionChanged?: PlayerEventHandlers['onPlaybackPositionChangedEvent'];
  onPlayerStateChanged?: PlayerEventHandlers['onPlayerStateChangedEvent'];
  onVideoChanged?: PlayerEventHandlers['onVideoChangedEvent'];
  onVideoError?: () => void;
}

interface LiteVideoPureProps extends LiteVideoHandlers {
  source?: VideoResolvableSource;
  /** Defaults to true. */
  isMuted?: boolean;
  sessionId: number;
  bandwidthPolicyMode?: RNBandwidthPolicyMode;
}

/** An autoplaying player without controls. */
export function LiteVideoPure({
  source,
  isMuted = true,
  sessionId,
  bandwidthPolicyMode,
  onBeaconError,
  onPlaybackPositionChanged,
  onPlayerStateChanged,
  onVideoChanged,
  onVideoError,
}: LiteVideoPureProps) {
  const player = useRef<PlayerViewRef>(null);
  const [canPlaySound] = useState(sound.canStart);
  // Loads the initial source once, on mount.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new source gets a new player.
  useEffect(() => {
    if (source) player.current?.load({ source, autoPlay: true });
  }, []);
  useEffect(() => () => NavigationState.removeSessionId(sessionId), [sessionId]);

  return (
    <PlayerView
      onBeaconErrorEvent={onBeaconError}
      onHttpErrorEvent={onVideoError}
      onPlaybackErrorEvent={onVideoError}
      onPlaybackPositionChangedEvent={onPlaybackPositionChanged}
      onPlayerStateChangedEvent={onPlayerStateChanged}
      onVideoChangedEvent={onVideoChanged}
      playerConfig={transformPlayerConfig({
        bandwidthPolicyMode,
        isAirplayEnabled: false,
        isChromecastEnabled: false,
        isLockScreenControlsEnabled: false,
        isMuted: isMuted || !canPlaySound,
        isPipEnabled: false,
      })}
      ref={player}
      style={StyleSheet.absoluteFill}
      viewConfig={transformViewConfig({
        displayType: RNPlayerViewDisplayType.NAKED,
        isAccessibilityFocusPreferred: true,
      })}
    />
  );
}

interface LiteVideoProps extends LiteVideoHandlers {
  eventInfo: { id: ContentId; type: string };
  isMuted?: boolean;
  sessionId: number;
}

/** The track last selected in the player, then the user's preference, then the device locale. */
const getPreferredAudioTrack = (state: RootState): string | undefined =>
  getAudioTrackLanguage(state) ??
  AccountSelectors.getUserOrProfilePreferences(state).audioLanguage ??
  getSupportedLocale(DeviceInfo.deviceLocale);

export function LiteVideo({ eventInfo, ...pureProps }: LiteVideoProps) {
  const preferredAudioTrack = useSelector(getPreferredAudioTrack);
  const bandwidthPolicyMode = useSelector((state: RootState) => state.settings.bandwidthPolicyMode);
  const source = transformVideoResolvableSource({
    id: eventInfo.id,
    videoType: getContentType(eventInfo.type) ?? undefined,
    preferredAudioTrack,
    beaconContext: EBeaconContext.HERO_PREVIEW,
    allowClientSideAds: false,
  });
  return <LiteVideoPure {...pureProps} bandwidthPolicyMode={bandwidthPolicyMode} source={source} />;
}
