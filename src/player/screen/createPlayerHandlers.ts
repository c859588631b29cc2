import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { buildContentMetadata } from '#/analytics/buildContentMetadata';
import { buildDeviceMetadata } from '#/analytics/buildDeviceMetadata';
import { PreferencesEvents, VideoEvents } from '#/analytics/events';
import { isTablet } from '#/base/deviceType';
import { dispatch } from '#/base/store';
import { ContentActions } from '#/content/actions';
import { contentKey } from '#/content/transformers/normalizeContent';
import { ContentSection, EContentType, Endpoints } from '#/content/vocabulary';
import { OrientationManager } from '#/navigation/OrientationManager';
import { NavigationOrientations } from '#/navigation/orientations';
import { shareContent } from '#/navigation/share/shareContent';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { Style } from '#/theme/Style';
import { PlayerDisplayType } from '../config/vocabulary';
import { VideoActions } from '../video/actions';
import { RelatedVideoSource } from '../video/types';
import type { PlayedVideo, PlayerEventHandlers, PlayerEventPayloads } from '../view/events';
import {
  RNHttpErrorReason,
  RNPlayerState,
  RNPlaylistViewState,
  RNSeekEventType,
} from '../view/vocabulary';
import { isHeldInLandscape } from './isHeldInLandscape';
import { saveSmartSubtitles } from './saveSmartSubtitles';
import { saveWatchProgress } from './saveWatchProgress';
import { setPictureInPicture } from './setPictureInPicture';
import type { VideoController } from './VideoController';

const { CLOSED, EMBEDDED, FULLSCREEN, MINIBAR, MINIPLAYER } = PlayerDisplayType;

const STATE_EVENTS: Record<RNPlayerState, string> = {
  [RNPlayerState.LOADING]: VideoEvents.LOAD,
  [RNPlayerState.LOADED]: VideoEvents.START,
  [RNPlayerState.PLAYING]: VideoEvents.PLAY,
  [RNPlayerState.PAUSED]: VideoEvents.PAUSE,
  [RNPlayerState.BUFFERING]: VideoEvents.STALLED,
  [RNPlayerState.ENDED]: VideoEvents.END,
};

const SEEK_EVENTS: Record<RNSeekEventType, string> = {
  [RNSeekEventType.LIVE_BADGE]: VideoEvents.LIVE_BUTTON,
  [RNSeekEventType.FORWARD_BUTTON]: VideoEvents.FORWARD_30,
  [RNSeekEventType.REWIND_BUTTON]: VideoEvents.REWIND_30,
  [RNSeekEventType.FORWARD_TAP]: VideoEvents.FORWARD_10,
  [RNSeekEventType.REWIND_TAP]: VideoEvents.REWIND_10,
};

const PLAYLIST_EVENTS: Record<RNPlaylistViewState, string> = {
  [RNPlaylistViewState.OPEN]: VideoEvents.PLAYLIST_SHOWN,
  [RNPlaylistViewState.CLOSED]: VideoEvents.PLAYLIST_HIDE,
};

/** Fetches the next page when the player gets past the playlist items loaded in the panel. */
function extendPlaylist({ props }: VideoController, { id }: PlayedVideo): void {
  const { relatedVideoPayload: list, relatedVideos } = props;
  if (list?.type !== RelatedVideoSource.PLAYLIST || !list.id) return;
  if (relatedVideos.some(video => String(video.id) === id)) return;
  dispatch(
    ContentActions.fetchContentNextPageRequest({
      id: Number(list.id),
      bucketId: contentKey(EContentType.PLAYLIST, list.id),
      section: ContentSection.PLAYLIST,
      endpoint: Endpoints.PLAYLIST,
      sectionProps: { resultPerPage: Style.RESULTS_PER_BUCKET },
    }),
  );
}

function describeError({
  code,
  message,
  reason,
}: PlayerEventPayloads['onHttpErrorEvent']): Record<string, unknown> {
  return {
    ...(code !== undefined && { errorCode: code }),
    ...(message && { errorMessage: message }),
    ...(typeof reason === 'number' && { errorReason: RNHttpErrorReason[reason] ?? reason }),
  };
}

/** Creates the screen's handlers for all player events. */
export function createPlayerHandlers(screen: VideoController): PlayerEventHandlers {
  const trackError = (error: PlayerEventPayloads['onHttpErrorEvent']) =>
    screen.track(VideoEvents.ERROR, describeError(error));

  return {
    onPlayerStateChangedEvent({ state }) {
      screen.playback?.setState(state);
      if (state === RNPlayerState.PLAYING || state === RNPlayerState.PAUSED) screen.settle();
      screen.track(
        STATE_EVENTS[state],
        state === RNPlayerState.LOADED ? buildDeviceMetadata() : undefined,
      );
      if (state === RNPlayerState.ENDED && screen.props.isTrailer) void screen.goBack();
    },

    onVideoChangedEvent(video) {
      const { playback } = screen;
      if (!video.id || !playback) return;
      saveWatchProgress(screen);
      if (video.id === playback.played.id) return;
      if (!playback.hasEnded) screen.track(VideoEvents.EXIT);
      playback.moveTo(video);
      screen.syncSessionWithPlayer(video.id, video.isLive);
      extendPlaylist(screen, video);
    },

    onLockedVideoSelectedEvent: ({ id }) => screen.navigateToVideo(id, EContentType.VOD),

    onPlaybackPositionChangedEvent: event => screen.playback?.positionEvents.push(event),

    onSeekTriggeredEvent: ({ seekEventType }) => screen.track(SEEK_EVENTS[seekEventType]),
    onSeekEndedEvent: ({ seekStartAt, seekEndAt }) =>
      screen.track(VideoEvents.SEEK, {
        seekStart: seekStartAt,
        seekEnd: seekEndAt,
        direction: seekEndAt >= seekStartAt ? 'forward' : 'backward',
      }),
    onPlaylistViewStatedChangedEvent: ({ playlistEventType }) =>
      screen.track(PLAYLIST_EVENTS[playlistEventType]),

    onPlaybackErrorEvent: trackError,
    onHttpErrorEvent: trackError,
    onAdStartedEvent: () => screen.track(VideoEvents.AD_STARTED),
    onAdEndedEvent: () => screen.track(VideoEvents.AD_ENDED),
    onSettingButtonTappedEvent: () => screen.track(VideoEvents.SETTINGS_OPENED),
    onSkipMarkerButtonTappedEvent: ({ type }) =>
      screen.track(VideoEvents.SKIPINTRO_CLICK, { skip: type }),
    onPlaybackRateChangedEvent: ({ playbackRate }) =>
      screen.track(VideoEvents.PLAYBACK_SPEED_SELECT, { rate: playbackRate }),
    onBandwidthPolicyModeChangedEvent: ({ bandwidthPolicyMode }) =>
      AnalyticsManager.track(PreferencesEvents.PLAYBACK_QUALITY_SET, {
        value: bandwidthPolicyMode,
      }),

    onAudioTrackChangedEvent({ language, name }) {
      if (!SupportedFeatures.static.storeSelectedAudioTrack) return;
      dispatch(VideoActions.setAudioTrackLanguage({ audioTrackLanguage: language }));
      screen.track(VideoEvents.AUDIO_TRACK_SELECT, { trackName: name, language });
    },
    onSubtitleTrackChangedEvent({ language, name }) {
      dispatch(VideoActions.setSubtitleTrackLanguage({ subtitleTrackLanguage: language }));
      screen.track(VideoEvents.TEXT_TRACK_SELECT, { trackName: name, language });
    },
    onSmartSubtitlesPreferenceChangedEvent: ({ preferredSmartSubtitles }) =>
      saveSmartSubtitles(preferredSmartSubtitles),

    onEnterPipEvent() {
      setPictureInPicture(screen, true);
      screen.track(VideoEvents.PIP_ON);
    },
    onExitPipEvent() {
      setPictureInPicture(screen, false);
      screen.track(VideoEvents.PIP_OFF);
    },

    onCloseButtonTapEvent: () => void screen.goBack(),

    onShareButtonTappedEvent() {
      const { isDownloadPlayed: isDownloaded, video } = screen;
      const { universalLink, trackingConfiguration } = video?.socialSharingDetail ?? {};
      const contentMetadata = buildContentMetadata(video);
      const content = { id: video?.id, type: video?.type, title: video?.title };
      void shareContent({
        ...content,
        universalLink,
        trackingConfiguration,
        contentMetadata,
        isDownloaded,
      });
    },

    async onFullScreenButtonTappedEvent() {
      const { componentId, displayType, embed } = screen.props;
      if (displayType === FULLSCREEN || displayType === EMBEDDED) {
        const isLeaving = displayType === FULLSCREEN;
        // A tablet's page is in landscape already, so its inline player grows without a rotation.
        if (embed && isTablet && OrientationManager.isLandscape()) {
          const orientation = NavigationOrientations.LANDSCAPE;
          OrientationManager.lock({ componentId, orientation, isFullScreen: !isLeaving });
        } else OrientationManager.setFullScreen(componentId);
        screen.requestLayout(isLeaving ? EMBEDDED : FULLSCREEN);
        screen.track(isLeaving ? VideoEvents.FULLSCREEN_OFF : VideoEvents.FULLSCREEN_ON);
        return;
      }
      screen.requestLayout((await isHeldInLandscape()) ? FULLSCREEN : EMBEDDED);
    },

    onCastStatusChangedEvent({ isCasting, isReconnect }) {
      const { displayType, onCastingChange } = screen.props;
      screen.hold({ isCasting });
      onCastingChange?.(isCasting);
      if (displayType === MINIPLAYER || (displayType === MINIBAR && isCasting)) {
        screen.requestLayout(isCasting ? MINIBAR : MINIPLAYER);
      } else if (displayType === MINIBAR) {
        const { enableMiniPlayer } = SupportedFeatures.dynamic;
        screen.requestLayout(enableMiniPlayer ? MINIPLAYER : EMBEDDED);
      } else if (displayType === CLOSED && isCasting && isReconnect) {
        screen.hold({ isCastReconnect: true });
        screen.requestLayout(MINIBAR);
      }
    },
  };
}
