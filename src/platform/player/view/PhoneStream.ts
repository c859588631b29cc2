import {
  createVideoPlayer,
  type PlayerBuilderOptions,
  type VideoPlayer,
  type VideoSource,
  type VideoView,
} from 'expo-video';
import { DeviceEventEmitter, Platform } from 'react-native';
import { Observable } from '#/lib/Observable';
import { appState } from '#/platform/appState';
import { reachability } from '#/platform/reachability';
import { getMaxResolution } from './getMaxResolution';
import { readLiveWindow } from './readLiveWindow';
import { SidecarSubtitles } from './SidecarSubtitles';
import type {
  OpenStream,
  StreamListener,
  StreamRequest,
  StreamTime,
  Track,
  TrackChoice,
  Tracks,
} from './types';

/** Seconds. */
const TIME_INTERVAL = 0.25;
/** Milliseconds without new data. */
const STALL_TIME = 20_000;
/** Some Android phones would otherwise render the whole app at the frame rate of a visible video. */
const OPTIONS: PlayerBuilderOptions = { videoChangeFrameRateStrategy: 'off' };

/** The part of the player's state that its time events carry. */
type NativeTime = Pick<
  VideoPlayer,
  'currentLiveTimestamp' | 'currentOffsetFromLive' | 'currentTime'
>;

/**
 * Android's playback service ends with its last player, and can't start again in the background, where
 * the next video would soon fall silent. So the last player waits for the next one.
 */
const lastPlayers = new Set<VideoPlayer>();

function releaseLastPlayers(): void {
  for (const player of lastPlayers) player.release();
  lastPlayers.clear();
}

appState.addListener(state => {
  if (state === 'active') releaseLastPlayers();
});

interface PhoneTrack {
  id?: string;
  label: string;
  language: string;
  name?: string;
}

const toTrack = ({ label, language, name }: PhoneTrack, index: number): Track => ({
  id: String(index),
  language,
  name: name || label || language,
});

/**
 * One stream on its own native player, released with it. It renders embedded subtitles.
 *
 * In picture in picture, the system shows one player until the user closes the window, and Android
 * mounts no other view meanwhile. A stream that closes then leaves its player to the next one.
 */
export class PhoneStream implements OpenStream {
  /** A closed stream whose player is still in the window. */
  private static floating: PhoneStream | undefined;

  readonly player: VideoPlayer;
  /** False while paused and after the end. */
  readonly isActive: Observable<boolean>;
  /** The view that displays the video. */
  view: VideoView | null = null;
  isPictureInPicture = false;
  private readonly subscriptions: { remove(): void }[];
  readonly allowsPictureInPicture: boolean;
  readonly isPreview: boolean;
  private readonly sidecar: SidecarSubtitles;
  private maxBitrate: number | undefined;
  private rate: number;
  private isPaused: boolean;
  private isReady = false;
  private readonly isTakenOver: boolean;
  /** The smallest distance to the wall clock so far: even the live edge is segments behind it. */
  private edgeOffset = Number.POSITIVE_INFINITY;
  private hasEnded = false;
  private isClosed = false;
  private isSeeking = false;
  private stallTimer: ReturnType<typeof setTimeout> | undefined;
  /** Origin of the live timeline: the offset between the native position and the stream's date. */
  private liveOrigin: number | undefined;
  /** Seconds before the live edge that stay available, where only the playlist tells. */
  private liveWindow = Number.POSITIVE_INFINITY;

  constructor(
    private readonly request: StreamRequest,
    private readonly listener: StreamListener,
  ) {
    const { allowsPictureInPicture = false, isLive, nowPlaying, startAt } = request;
    this.allowsPictureInPicture = allowsPictureInPicture;
    this.isPreview = nowPlaying === undefined;
    this.isPaused = request.isPaused;
    this.isActive = new Observable(!request.isPaused);
    this.rate = request.rate;
    this.maxBitrate = request.maxBitrate;
    this.sidecar = new SidecarSubtitles(request.subtitles, {
      onLines: lines => listener.onSubtitlesChange(lines),
      onFailure: () => this.reportTracks(),
    });
    const floating = allowsPictureInPicture ? PhoneStream.floating : undefined;
    this.isTakenOver = floating !== undefined;
    const player = floating?.player ?? createVideoPlayer(this.source, OPTIONS);
    this.player = player;
    if (floating) {
      PhoneStream.floating = undefined;
      this.reportPictureInPicture(true);
      // The player reports a source that fails to load by itself.
      player.replaceAsync(this.source).catch(() => {});
    } else if (startAt !== undefined && !isLive) {
      // Before anything is loaded, so that only the segments from there on are.
      player.currentTime = startAt;
    }
    // Off by default on Android.
    player.preservesPitch = true;
    player.staysActiveInBackground = nowPlaying !== undefined || allowsPictureInPicture;
    player.keepScreenOnWhilePlaying = request.keepsScreenOn ?? false;
    player.allowsExternalPlayback = request.allowsExternalPlayback ?? false;
    player.muted = request.isMuted;
    player.showNowPlayingNotification = nowPlaying !== undefined;
    player.timeUpdateEventInterval = TIME_INTERVAL;
    this.subscriptions = [
      player.addListener('statusChange', ({ status, error }) => {
        if (status === 'error') {
          listener.onFailure({ message: error?.message ?? 'The video failed' });
        }
        if (status === 'readyToPlay' && !this.isReady) this.handleReady();
      }),
      player.addListener('playingChange', ({ isPlaying }) => this.reportState(isPlaying)),
      player.addListener('playToEnd', () => {
        this.hasEnded = true;
        this.isActive.set(false);
        this.watchForStall(false);
        listener.onStateChange('ended');
      }),
      player.addListener('timeUpdate', time => this.reportTime(time)),
      player.addListener('sourceLoad', () => this.handleSourceLoad()),
      player.addListener('audioTrackChange', () => this.reportTracks()),
      player.addListener('subtitleTrackChange', () => this.reportTracks()),
      player.addListener('isExternalPlaybackActiveChange', ({ isExternalPlaybackActive }) =>
        listener.onExternalPlaybackChange(isExternalPlaybackActive),
      ),
      // Sent by Android's MainApplication; an iPhone pauses by itself.
      DeviceEventEmitter.addListener('headphonesUnplugged', () => this.isPreview || this.pause()),
    ];
    // A player that was taken over would first continue with its old source.
    if (!request.isPaused && !this.isTakenOver) this.play();
  }

  play(): void {
    this.isPaused = false;
    this.applyRate();
    this.player.play();
    this.watchForStall(this.isReady);
  }

  pause(): void {
    this.isPaused = true;
    this.player.pause();
    this.watchForStall(false);
  }

  seek(position: number): void {
    this.isSeeking = true;
    this.player.currentTime += position - this.getTime(this.player).position;
  }

  setMuted(isMuted: boolean): void {
    this.player.muted = isMuted;
  }

  setRate(rate: number): void {
    this.rate = rate;
    if (!this.isPaused && !this.hasEnded) this.applyRate();
  }

  setMaxBitrate(maxBitrate?: number): void {
    if (maxBitrate === this.maxBitrate) return;
    this.maxBitrate = maxBitrate;
    this.limitResolution();
  }

  chooseTracks({ audioId, subtitlesId }: TrackChoice): void {
    const { player } = this;
    const audio = player.availableAudioTracks[Number(audioId)];
    if (audio) player.audioTrack = audio;
    player.subtitleTrack = player.availableSubtitleTracks[Number(subtitlesId)] ?? null;
    if (!this.usesSidecar) return;
    this.sidecar.select(subtitlesId);
    this.reportTracks();
  }

  togglePictureInPicture(): void {
    const { view } = this;
    const change = this.isPictureInPicture
      ? view?.stopPictureInPicture()
      : view?.startPictureInPicture();
    // If the OS rejects, nothing changes.
    change?.catch(() => {});
  }

  close(): void {
    this.sidecar.close();
    for (const subscription of this.subscriptions) subscription.remove();
    this.watchForStall(false);
    this.isClosed = true;
    if (this.isPictureInPicture) {
      this.player.pause();
      PhoneStream.floating = this;
    } else if (
      Platform.OS === 'android' &&
      appState.current === 'background' &&
      !this.player.playing
    ) {
      lastPlayers.add(this.player);
    } else {
      this.player.release();
    }
  }

  /** Releases the player if no other stream has taken it over. */
  leavePictureInPicture(): void {
    if (PhoneStream.floating !== this) return;
    PhoneStream.floating = undefined;
    this.player.release();
  }

  /** Android reports it to every view, including a preview's. */
  reportPictureInPicture(isActive: boolean): void {
    if (!this.allowsPictureInPicture) return;
    this.isPictureInPicture = isActive;
    if (!isActive) this.leavePictureInPicture();
    if (!this.isClosed) this.listener.onPictureInPictureChange(isActive);
  }

  /** As in the browser, the stream's own subtitles take precedence. */
  private get usesSidecar(): boolean {
    return this.sidecar.tracks.length > 0 && this.player.availableSubtitleTracks.length === 0;
  }

  private get source(): VideoSource {
    const { isDash, nowPlaying, url: uri } = this.request;
    // On iOS, a download is one MP4 file.
    const isFile = uri.startsWith('file:') && uri.endsWith('.mp4');
    const streamType = isDash ? 'dash' : 'hls';
    return { uri, contentType: isFile ? 'progressive' : streamType, metadata: nowPlaying };
  }

  /** Only while playing: on iOS, setting the rate starts a paused video. */
  private applyRate(): void {
    if (this.player.playbackRate !== this.rate) this.player.playbackRate = this.rate;
  }

  private limitResolution(): void {
    this.player.maxResolution = getMaxResolution(this.player.availableVideoTracks, this.maxBitrate);
  }

  /** The native player also reports `isPlaying: false` on a stall and at the end. */
  private reportState(isPlaying: boolean): void {
    if (isPlaying) {
      this.hasEnded = false;
      // The lock screen and picture in picture resume on their own.
      this.applyRate();
    }
    if (this.hasEnded) return;
    const isLoading = this.player.status === 'loading' || (!this.isReady && !this.isPaused);
    if (this.isReady && !isLoading) this.isPaused = !isPlaying;
    this.isActive.set(!this.isPaused);
    this.listener.onStateChange(isPlaying ? 'playing' : isLoading ? 'waiting' : 'paused');
    this.watchForStall(this.isReady && isLoading && !isPlaying);
  }

  /**
   * On an iPhone, expo-video doesn't report that a stream has failed while playing, for example when
   * its URL has expired.
   */
  private watchForStall(isWaiting: boolean): void {
    clearTimeout(this.stallTimer);
    this.stallTimer = undefined;
    if (!isWaiting || Platform.OS !== 'ios') return;
    const { bufferedPosition } = this.player;
    const timer = setTimeout(async () => {
      const { isConnected, isInternetReachable } = await reachability.fetch();
      if (timer !== this.stallTimer || this.player.playing) return;
      const isOnline = isConnected !== false && isInternetReachable !== false;
      if (isOnline && this.player.bufferedPosition === bufferedPosition) {
        this.listener.onFailure({ message: 'The video stalled' });
      } else {
        this.watchForStall(true);
      }
    }, STALL_TIME);
    this.stallTimer = timer;
  }

  private handleReady(): void {
    this.isReady = true;
    const { isLive, startAt } = this.request;
    const { date, position } = this.getTime(this.player);
    if (startAt !== undefined && date !== undefined && startAt < date)
      this.seek(position + startAt - date);
    // Where the player ignored the position that was set before it loaded.
    else if (startAt !== undefined && !isLive && Math.abs(position - startAt) > 1) {
      this.seek(startAt);
    }
    if (this.isTakenOver && !this.isPaused) this.play();
    if (!this.isPreview) releaseLastPlayers();
    this.listener.onReady();
    this.reportTime(this.player);
  }

  /** The live window slides, and on Android native positions shift with it; dates are stable. */
  private getTime(time: NativeTime): StreamTime {
    const { currentLiveTimestamp, currentOffsetFromLive, currentTime } = time;
    if (!this.request.isLive) {
      return { position: currentTime, start: 0, end: this.player.duration };
    }
    const date = currentLiveTimestamp ? currentLiveTimestamp / 1000 : undefined;
    if (date !== undefined) this.liveOrigin ??= date - currentTime;
    const position = date === undefined ? currentTime : date - (this.liveOrigin ?? 0);
    const offset = this.isReady ? currentOffsetFromLive : null;
    if (offset !== null) this.edgeOffset = Math.min(this.edgeOffset, offset);
    const end = position + (offset === null ? 0 : offset - this.edgeOffset);
    const start = Math.max(0, position - currentTime, end - this.liveWindow);
    return { position, start, end, date };
  }

  /** Reading the player's own time would block JavaScript until Android's UI thread is free. */
  private reportTime(nativeTime: NativeTime): void {
    if (!this.isReady) return;
    const time = this.getTime(nativeTime);
    this.sidecar.setPosition(time.position);
    if (Number.isFinite(time.end)) this.listener.onTimeChange(time);
    if (!this.isSeeking) return;
    this.isSeeking = false;
    this.listener.onSeeked();
  }

  private get tracks(): Tracks {
    const { audioTrack, availableAudioTracks, availableSubtitleTracks, subtitleTrack } =
      this.player;
    const find = (tracks: PhoneTrack[], chosen: PhoneTrack | null) => {
      const index = tracks.findIndex(
        ({ id, label, language }) =>
          id === chosen?.id && label === chosen?.label && language === chosen.language,
      );
      return index < 0 ? undefined : String(index);
    };
    const { sidecar, usesSidecar } = this;
    return {
      audio: availableAudioTracks.map(toTrack),
      subtitles: usesSidecar ? sidecar.tracks : availableSubtitleTracks.map(toTrack),
      audioId: find(availableAudioTracks, audioTrack),
      subtitlesId: usesSidecar ? sidecar.selectedId : find(availableSubtitleTracks, subtitleTrack),
    };
  }

  private handleSourceLoad(): void {
    const { player, request } = this;
    this.chooseTracks(request.chooseTracks(this.tracks));
    this.reportTracks();
    if (this.maxBitrate || this.isTakenOver) this.limitResolution();
    if (!request.isLive || Platform.OS !== 'ios') return;
    const rendition = player.availableVideoTracks.find(({ url }) => url);
    readLiveWindow(rendition?.url ?? request.url).then(
      seconds => {
        this.liveWindow = seconds;
      },
      // The seek bar then starts where the stream did.
      () => {},
    );
  }

  private reportTracks(): void {
    this.listener.onTracksChange(this.tracks);
  }
}
