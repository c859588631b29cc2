import { VideoEvents } from '#/analytics/events';
import { isTablet } from '#/base/deviceType';
import { dispatch } from '#/base/store';
import { AnimatedHeroState } from '#/browse/heroes/AnimatedHeroState';
import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import type { ContentId } from '#/content/types';
import { EContentType, isContentTypeLive } from '#/content/vocabulary';
import { DownloadManager } from '#/downloads/DownloadManager';
import { Observable } from '#/lib/Observable';
import { NavigationState } from '#/navigation/NavigationState';
import { OrientationManager } from '#/navigation/OrientationManager';
import { NavigationOrientations } from '#/navigation/orientations';
import { device } from '#/platform/device';
import { keyboard } from '#/platform/keyboard';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import type { NowPlaying, VideoResolvableSource } from '../config/types';
import { PlayerDisplayType, STREAM_HEAD_START_MS } from '../config/vocabulary';
import { VideoActions } from '../video/actions';
import { getApiVersion, getMediaCapabilities } from '../video/mediaCapabilities';
import { forgetPlaybackData } from '../video/playbackData';
import { IncludePlaybackDetailsType, VideoError } from '../video/types';
import type { PlayedVideo } from '../view/events';
import type { VideoPlayerRef } from '../view/VideoPlayer';
import { createPlayerHandlers } from './createPlayerHandlers';
import { getSource } from './getSource';
import { handlePosition } from './handlePosition';
import { rememberInterruptedVideo } from './interruptedVideo';
import { isHeldInLandscape } from './isHeldInLandscape';
import { LateStartPoller } from './LateStartPoller';
import { LiveEventSubscription } from './LiveEventSubscription';
import { PlaybackProgress } from './PlaybackProgress';
import { PlayerOrientation } from './PlayerOrientation';
import { ProgrammeTracker } from './ProgrammeTracker';
import { SourceLoader } from './SourceLoader';
import { saveWatchProgress } from './saveWatchProgress';
import { getScreenState, isNotOnAir, VideoScreenState } from './screenState';
import { trackVideoEvent } from './trackVideoEvent';
import type { VideoControllerProps } from './useVideoProps';

const { CLOSED, EMBEDDED, FULLSCREEN, MINIBAR, MINIPLAYER } = PlayerDisplayType;

/** State that the screen renders from, in addition to its props. */
export interface VideoControllerState {
  /** The source that the player has loaded or is about to load. */
  source?: VideoResolvableSource;
  /** The player has received the config built for the source. */
  isReadyToLoad: boolean;
  nowPlaying?: NowPlaying;
  isCasting: boolean;
  /** A cast device was still playing when the app resumed. */
  isCastReconnect: boolean;
  isWatchFromStartMarkerEnabled: boolean;
  /** The user waited on this screen for the event to start. */
  hasCountedDown: boolean;
  /** The video has started or is slow to start, so the surrounding UI may render. */
  isSettled: boolean;
}

const INITIAL: VideoControllerState = {
  isReadyToLoad: false,
  isCasting: false,
  isCastReconnect: false,
  isWatchFromStartMarkerEnabled: false,
  hasCountedDown: false,
  isSettled: false,
};

/**
 * How long the surrounding UI is deferred in favour of the video; the player needs this long to
 * start anyway.
 */
const SETTLING_MS = 400;

/** Playback request parameters for a content type. */
const getPlaybackRequest = (type: string) => ({
  apiVersion: getApiVersion(type),
  mediaCapabilities: getMediaCapabilities(type),
  includePlaybackDetails: IncludePlaybackDetailsType.URL,
});

/**
 * A video plays without its session, which then uses the player's responses. An event's session
 * decides whether it is on air, so it doesn't wait.
 */
const getSessionDelay = (type: string) =>
  isContentTypeLive(type) ? undefined : STREAM_HEAD_START_MS;

/**
 * Controls one player: starts and ends playbacks, loads what the props specify and handles player
 * events. The screen passes its props in after each render and renders from the state held here.
 */
export class VideoController {
  readonly held = new Observable(INITIAL);
  /** Handlers for all player events. */
  readonly handlers = createPlayerHandlers(this);
  readonly programmes = new ProgrammeTracker(this);
  /** Last position of each video in seconds, kept while the screen is mounted. */
  readonly positions = new Map<string, number>();
  player: VideoPlayerRef | null = null;
  playback: PlaybackProgress | undefined;
  private sessionId: number | undefined;
  private settling: ReturnType<typeof setTimeout> | undefined;
  private readonly loader = new SourceLoader(this);
  private readonly liveEventSubscription = new LiveEventSubscription();
  private readonly lateStart = new LateStartPoller(
    () => this.reload(),
    () => this.hold({}),
  );
  private readonly orientation = new PlayerOrientation(() => this.hold({}));

  constructor(public props: VideoControllerProps) {}

  /** The current video's record; available as soon as the session exists. */
  get video() {
    return this.props.videoSession?.video;
  }

  get screenState(): VideoScreenState {
    return this.getScreenState(this.props);
  }

  /** The screen passes the props that it is rendering, which may be newer than the controller's. */
  getScreenState(props: VideoControllerProps): VideoScreenState {
    const { isCastReconnect } = this.held.get();
    return getScreenState(props, {
      isCastReconnect,
      hasStream: this.playback?.hasStream,
      isStarting: this.lateStart.isStarting(props.videoSession),
    });
  }

  get isDownloadPlayed(): boolean {
    return this.held.get().source?.preferDownloaded ?? false;
  }

  /** Whether the close button minimises the player. A render passes props that aren't held yet. */
  getIsMinimising({ displayType, fullScreenOnly = false } = this.props): boolean {
    const { isCasting } = this.held.get();
    if (displayType === MINIPLAYER) return isCasting;
    const isWhole = displayType === EMBEDDED || (displayType === FULLSCREEN && fullScreenOnly);
    return isWhole && (isCasting || SupportedFeatures.dynamic.enableMiniPlayer);
  }

  private get isFullOrEmbedded(): boolean {
    const { displayType } = this.props;
    return displayType === FULLSCREEN || displayType === EMBEDDED;
  }

  /** Always re-renders the screen, even if only the orientation changed. */
  hold(change: Partial<VideoControllerState>): void {
    this.held.set({ ...this.held.get(), ...change });
  }

  track(event: string, data?: Record<string, unknown>): void {
    trackVideoEvent(this, event, data);
  }

  requestLayout(displayType: PlayerDisplayType, isDelayed?: boolean): void {
    this.props.onPlayerDisplayTypeChanged?.(displayType, isDelayed);
  }

  update(props: VideoControllerProps): void {
    const previous = this.props;
    const isOther = props.sessionId !== this.sessionId;
    // Close the old playback before the new props replace its own.
    const isClosing = props.displayType === CLOSED && previous.displayType !== CLOSED;
    if (isOther || isClosing) this.closeReconnectedCast();
    if (isOther) this.closePlayback();
    this.props = props;
    this.syncOrientation();
    props.onMessageChange?.(this.screenState !== VideoScreenState.PLAYER);
    if (isOther) {
      this.sessionId = props.sessionId;
      this.startPlayback();
    } else if (props.displayType !== CLOSED) {
      this.syncProps(previous);
    }
  }

  private syncProps(previous: VideoControllerProps): void {
    const state = this.screenState;
    this.openVideoOfEvent();
    this.handleSeekRequest(previous);
    this.programmes.showCurrent();
    this.liveEventSubscription.setGuideListener(() => ({
      liveEventId: this.video?.id,
      preferredLocale: this.props.selectedLanguage,
    }));
    this.lateStart.update(this.props.videoSession);
    void this.adjustLayout(state);
    this.loader.update(state);
    this.closeWithDownload(previous);
  }

  private syncOrientation(): void {
    const { componentId, displayType, embed = false, fullScreenOnly = false } = this.props;
    if (this.screenState === VideoScreenState.PLAYER && this.isFullOrEmbedded) {
      const isFullScreen = displayType === FULLSCREEN;
      const staysInline = embed && isTablet && !isFullScreen;
      void this.orientation.start({ componentId, fullScreenOnly, isFullScreen, staysInline });
    } else {
      void this.orientation.end(componentId);
    }
  }

  // Playback lifecycle

  private startPlayback(): void {
    const { eventInfo, request, sessionId } = this.props;
    const { id, type } = eventInfo;
    if (!sessionId || !id || !type) return;
    const isLive = isContentTypeLive(type);
    this.createSession(sessionId, id, type);
    if (NavigationState.currentVideoSessionId !== sessionId)
      NavigationState.setSessionId(sessionId);
    this.liveEventSubscription.start(id);

    const played = { id: String(id), isLive };
    this.playback = new PlaybackProgress(sessionId, played, event => handlePosition(this, event));
    const { interrupted } = request ?? {};
    this.playback.startAt = interrupted ? interrupted.startAt : this.getStart(played);
    this.playback.isPaused = interrupted?.isPaused ?? false;
    this.programmes.start();
    this.settling = setTimeout(this.settle, SETTLING_MS);
    this.hold({
      isSettled: false,
      nowPlaying: undefined,
      hasCountedDown: false,
      isWatchFromStartMarkerEnabled:
        request?.isWatchFromStartMarkerEnabled ??
        (!isLive && !AnimatedHeroState.isAnimatedHero(id)),
    });
  }

  readonly settle = (): void => {
    clearTimeout(this.settling);
    if (!this.held.get().isSettled) this.hold({ isSettled: true });
  };

  /** An explicit 0 takes precedence too, and means the video's default start. */
  private getStart(played: PlayedVideo): number | undefined {
    const { eventInfo } = this.props;
    const source = getSource(this.props, played);
    const start = source?.startAt ?? this.positions.get(played.id) ?? eventInfo.watchProgress;
    // By default, a downloaded copy continues where it was left off.
    return start || (source?.preferDownloaded ? source.startAt : undefined);
  }

  /** Where the playback continues after an interruption. */
  getReturn(playback: PlaybackProgress): number | undefined {
    playback.positionEvents.flush();
    return this.positions.get(playback.played.id) ?? playback.startAt;
  }

  private createSession(sessionId: number, videoId: ContentId, videoType: string): void {
    const { adConfig, eventInfo } = this.props;
    const { playlistId, resumePosition, seasonId, watchlistId, watchlistOwnerId } = eventInfo;
    dispatch(
      VideoActions.createVideoSessionRequest({
        ...getPlaybackRequest(videoType),
        delayMs: getSessionDelay(videoType),
        adConfig,
        playlistId,
        resumePosition,
        seasonId,
        sessionId,
        shouldFetchUpNext: SupportedFeatures.dynamic.enableContinueWatching,
        videoId,
        videoType,
        watchlistId,
        watchlistOwnerId,
      }),
    );
  }

  /** Updates the session after the player switched to another video by itself. */
  syncSessionWithPlayer(videoId: string, isLive: boolean): void {
    const { eventInfo, sessionId } = this.props;
    if (!sessionId) return;
    const videoType = isLive ? EContentType.LIVE : EContentType.VOD;
    dispatch(
      VideoActions.updateVideoSessionRequest({
        ...getPlaybackRequest(videoType),
        delayMs: getSessionDelay(videoType),
        playlistId: eventInfo.playlistId,
        requestSourceEventType: 'metadata',
        seasonId: eventInfo.seasonId,
        sessionId,
        shouldFetchUpNext: SupportedFeatures.dynamic.enableContinueWatching,
        videoId: Number(videoId),
        videoType,
      }),
    );
  }

  private closePlayback(): void {
    const { playback } = this;
    if (!playback) return;
    playback.positionEvents.flush();
    NavigationState.removeSessionId(playback.sessionId);
    if (!playback.hasEnded) this.track(VideoEvents.EXIT);
    const { source } = this.held.get();
    if (source?.preferDownloaded) void DownloadManager.getDownloadById(source.id);
    this.dropPlayback();
    this.loader.unload();
  }

  /** The player joined that video by itself, so there is no session whose end would stop it. */
  private closeReconnectedCast(): void {
    if (!this.held.get().isCastReconnect) return;
    this.hold({ isCastReconnect: false });
    this.player?.unload();
  }

  private dropPlayback(): void {
    clearTimeout(this.settling);
    this.playback?.positionEvents.cancel();
    this.playback = undefined;
    this.liveEventSubscription.stop();
    this.lateStart.stop();
  }

  /** Called on unmount. The session stays in the store, and the player view cleans up by itself. */
  dispose(): void {
    rememberInterruptedVideo(this);
    this.dropPlayback();
    this.sessionId = undefined;
    void this.orientation.end(this.props.componentId);
  }

  private reload(): void {
    const { eventInfo, sessionId } = this.props;
    if (!sessionId || !eventInfo.type) return;
    if (!this.playback?.hasStream) {
      forgetPlaybackData();
      // Retries a premiere that the player has tried too early, but leaves one that is loading.
      this.player?.play();
    }
    dispatch(
      VideoActions.reloadVideoSessionRequest({ sessionId, ...getPlaybackRequest(eventInfo.type) }),
    );
  }

  /** Repeats the session request that failed, for the video that the player had reached. */
  readonly retry = (): void => {
    const { id, type } = this.props.eventInfo;
    if (!this.playback || !id || !type) return;
    const { played, sessionId } = this.playback;
    this.playback.isPaused = false;
    if (played.id === String(id)) this.createSession(sessionId, id, type);
    else this.syncSessionWithPlayer(played.id, played.isLive);
  };

  /** The countdown has ended, so the event should be live. */
  readonly handleUpcomingExpiry = (): void => {
    if (!isNotOnAir(this.video)) return;
    this.lateStart.startSoon(this.video?.startDate);
    this.hold({ hasCountedDown: true });
  };

  /** The user doesn't wait any longer. */
  readonly playUpcoming = (): void => {
    this.hold({ hasCountedDown: true });
    this.lateStart.start();
  };

  // Update steps

  /** Replaces an ended event with its first video. */
  private openVideoOfEvent(): void {
    const { contentByEventId, videoSession } = this.props;
    const [video] = contentByEventId?.contentList ?? [];
    const isRefused = !videoSession?.isFetching && videoSession?.error === VideoError.NO_ACCESS;
    if (!video || !isRefused || !this.playback || this.playback.isReplaced) return;
    this.playback.isReplaced = true;
    this.navigateToVideo(video.id, video.type);
  }

  private handleSeekRequest(previous: VideoControllerProps): void {
    const seekPosition = this.props.request?.seekPosition ?? undefined;
    if (seekPosition === undefined || seekPosition === previous.request?.seekPosition) return;
    this.player?.seekToPosition(seekPosition);
    dispatch(VideoActions.seekTo(null));
  }

  /** A message needs space, so a minimised player returns to full size. */
  private async adjustLayout(state: VideoScreenState): Promise<void> {
    const { displayType } = this.props;
    if (state === VideoScreenState.PLAYER || displayType === EMBEDDED) return;
    const target = (await isHeldInLandscape()) ? FULLSCREEN : EMBEDDED;
    // The player may have closed or resumed while the orientation was being read.
    const isStill = this.props.displayType === displayType && this.screenState === state;
    if (isStill && target !== displayType) this.requestLayout(target);
  }

  private closeWithDownload(previous: VideoControllerProps): void {
    const { downloadedContent } = this.props;
    const { source } = this.held.get();
    const isBeingDeleted = downloadedContent?.isDeleting && !previous.downloadedContent?.isDeleting;
    const isPlayed = source?.preferDownloaded && source.id === String(downloadedContent?.id);
    if (isBeingDeleted && isPlayed) this.requestLayout(CLOSED);
  }

  // Leaving the player

  readonly goBack = async (): Promise<void> => {
    const { componentId } = this.props;
    keyboard.dismiss();
    saveWatchProgress(this);
    if (this.screenState !== VideoScreenState.PLAYER) {
      void this.orientation.end(componentId);
      this.requestLayout(CLOSED);
      return;
    }
    const small = this.held.get().isCasting ? MINIBAR : MINIPLAYER;
    const target = this.getIsMinimising() ? small : CLOSED;
    const isSideways = await isHeldInLandscape();
    const isTurning = isSideways === OrientationManager.isPortrait();
    if (isTurning) {
      const { LANDSCAPE, PORTRAIT } = NavigationOrientations;
      OrientationManager.lock({ componentId, orientation: isSideways ? LANDSCAPE : PORTRAIT });
    }
    // A browser window doesn't rotate.
    this.requestLayout(target, isTurning && !device.isBrowser);
  };

  /** When embedded or in a browser, back exits full screen first. */
  readonly handleBackPress = (): boolean => {
    const { displayType, embed = false, fullScreenOnly = false } = this.props;
    const isLeavable = displayType === FULLSCREEN && !fullScreenOnly;
    if (isLeavable && (embed || device.isBrowser))
      this.handlers.onFullScreenButtonTappedEvent?.({});
    else if (this.isFullOrEmbedded && !embed) void this.goBack();
    else return false;
    return true;
  };

  /** Replaces this video with another. */
  navigateToVideo(id: ContentId, type: string): void {
    const { adConfig, componentId, eventInfo, matchId, relatedVideoPayload, request } = this.props;
    const { playlistId, seasonId, shouldPlayOffline } = eventInfo;
    void navigateToVideoIfHasAccess(
      componentId,
      {
        adConfig,
        id,
        matchId,
        playlistId,
        programmeId: request?.programmeId,
        relatedVideoPayload,
        seasonId,
        shouldPlayOffline,
        type,
      },
      { trackingPayload: {} },
    );
  }

  readonly navigateToLiveVideo = (id: ContentId): void =>
    this.navigateToVideo(id, EContentType.LIVE);
}
