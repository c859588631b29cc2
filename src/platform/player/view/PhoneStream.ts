import { createVideoPlayer, type VideoPlayer, type VideoSource, type VideoView } from 'expo-video';
import { capBitrate } from './capBitrate';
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

/** One stream on its own native player, released with it. It renders embedded subtitles. */
export class PhoneStream implements OpenStream {
  readonly player: VideoPlayer;
  /** The view that displays the video. */
  view: VideoView | null = null;
  isPictureInPicture = false;
  private readonly subscriptions: { remove(): void }[];
  readonly allowsPictureInPicture: boolean;
  private readonly sidecar: SidecarSubtitles;
  private maxBitrate: number | undefined;
  /** Where the source that is loading starts; see `StreamRequest`. */
  private startAt: number | undefined;
  private isPaused: boolean;
  private loads = 0;
  /** False from the start of each load until its first frame. */
  private isReady = false;
  /** The tracks that were playing before a reload. */
  private keptTracks: TrackChoice | undefined;
  private isSourceTrimmed = false;
  /** The smallest distance to the wall clock so far: even the live edge is segments behind it. */
  private edgeOffset = Number.POSITIVE_INFINITY;
  private hasEnded = false;
  private isSeeking = false;
  /** Origin of the live timeline: the offset between the native position and the stream's date. */
  private liveOrigin: number | undefined;

  constructor(
    private readonly request: StreamRequest,
    private readonly listener: StreamListener,
  ) {
    const { allowsPictureInPicture = false, nowPlaying } = request;
    this.allowsPictureInPicture = allowsPictureInPicture;
    this.startAt = request.startAt;
    this.isPaused = request.isPaused;
    this.maxBitrate = this.canCapBitrate ? request.maxBitrate : undefined;
    this.sidecar = new SidecarSubtitles(request.subtitles, {
      onLines: lines => listener.onSubtitlesChange(lines),
      onFailure: () => this.reportTracks(),
    });
    const player = createVideoPlayer(this.maxBitrate ? null : this.toSource(request.url));
    this.player = player;
    // On iOS the default stops other apps' audio even while muted.
    player.audioMixingMode = 'auto';
    player.staysActiveInBackground = nowPlaying !== undefined || allowsPictureInPicture;
    player.keepScreenOnWhilePlaying = request.keepsScreenOn ?? false;
    player.allowsExternalPlayback = request.allowsExternalPlayback ?? false;
    player.muted = request.isMuted;
    player.playbackRate = request.rate;
    player.showNowPlayingNotification = nowPlaying !== undefined;
    player.timeUpdateEventInterval = TIME_INTERVAL;
    this.subscriptions = [
      player.addListener('statusChange', ({ status, error }) => {
        if (status === 'error') this.handleError(error?.message);
        if (status === 'readyToPlay' && !this.isReady) this.handleReady();
      }),
      player.addListener('playingChange', ({ isPlaying }) => this.reportState(isPlaying)),
      player.addListener('playToEnd', () => {
        // A player without a source also reaches its end.
        if (!this.isReady) return;
        this.hasEnded = true;
        listener.onStateChange('ended');
      }),
      player.addListener('timeUpdate', () => this.reportTime()),
      player.addListener('sourceLoad', () => this.startTracks()),
      player.addListener('audioTrackChange', () => this.reportTracks()),
      player.addListener('subtitleTrackChange', () => this.reportTracks()),
      player.addListener('isExternalPlaybackActiveChange', ({ isExternalPlaybackActive }) =>
        listener.onExternalPlaybackChange(isExternalPlaybackActive),
      ),
    ];
    if (this.maxBitrate) this.load(this.maxBitrate);
    else if (!request.isPaused) player.play();
  }

  play(): void {
    this.isPaused = false;
    this.player.play();
  }

  pause(): void {
    this.isPaused = true;
    this.player.pause();
  }

  seek(position: number): void {
    this.isSeeking = true;
    this.player.currentTime += position - this.time.position;
  }

  setMuted(isMuted: boolean): void {
    this.player.muted = isMuted;
  }

  setRate(rate: number): void {
    this.player.playbackRate = rate;
  }

  /** Reloads the stream where it is, since the limit is part of its source. */
  setMaxBitrate(maxBitrate?: number): void {
    if (maxBitrate === this.maxBitrate || !this.canCapBitrate) return;
    this.maxBitrate = maxBitrate;
    this.load(maxBitrate);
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
    this.loads += 1;
    this.sidecar.close();
    for (const subscription of this.subscriptions) subscription.remove();
    this.player.release();
  }

  reportPictureInPicture(isActive: boolean): void {
    this.isPictureInPicture = isActive;
    this.listener.onPictureInPictureChange(isActive);
  }

  /** Downloads use no data, and only an HLS playlist can be trimmed. */
  private get canCapBitrate(): boolean {
    return !this.request.isDash && this.request.url.startsWith('http');
  }

  /** As in the browser, the stream's own subtitles take precedence. */
  private get usesSidecar(): boolean {
    return this.sidecar.tracks.length > 0 && this.player.availableSubtitleTracks.length === 0;
  }

  private toSource(uri: string): VideoSource {
    const { isDash, nowPlaying } = this.request;
    // On iOS, a download is one MP4 file.
    const isFile = uri.startsWith('file:') && uri.endsWith('.mp4');
    const streamType = isDash ? 'dash' : 'hls';
    return { uri, contentType: isFile ? 'progressive' : streamType, metadata: nowPlaying };
  }

  private async load(maxBitrate?: number): Promise<void> {
    const load = ++this.loads;
    const { isLive, url } = this.request;
    const uri = maxBitrate ? await capBitrate(url, maxBitrate) : url;
    if (load !== this.loads) return;
    if (this.isReady) {
      const { date, position } = this.time;
      this.startAt = isLive ? date : position;
      this.keptTracks = this.tracks;
      this.isReady = false;
    }
    this.isSourceTrimmed = uri !== url;
    try {
      await this.player.replaceAsync(this.toSource(uri));
      if (load === this.loads && !this.isPaused) this.player.play();
    } catch (error) {
      if (load === this.loads) this.handleError((error as Error).message);
    }
  }

  /** A player that rejects the trimmed playlist gets the original one. */
  private handleError(message = 'The video failed'): void {
    if (this.isSourceTrimmed && !this.isReady) this.load();
    else this.listener.onFailure({ message });
  }

  /** The native player also reports `isPlaying: false` on a stall and at the end. */
  private reportState(isPlaying: boolean): void {
    if (isPlaying) this.hasEnded = false;
    if (this.hasEnded) return;
    const isLoading = this.player.status === 'loading' || (!this.isReady && !this.isPaused);
    // The lock screen and picture in picture have their own controls.
    if (this.isReady && !isLoading) this.isPaused = !isPlaying;
    this.listener.onStateChange(isPlaying ? 'playing' : isLoading ? 'waiting' : 'paused');
  }

  private handleReady(): void {
    const { listener, request, startAt } = this;
    this.isReady = true;
    const { isLive } = request;
    const { date, position } = this.time;
    if (startAt !== undefined && !isLive) this.seek(startAt);
    if (startAt !== undefined && date !== undefined) this.seek(position + startAt - date);
    listener.onReady();
    this.reportTime();
  }

  /** The live window slides, and on some devices positions shift with it; dates are stable. */
  private get time(): StreamTime {
    const { currentLiveTimestamp, currentOffsetFromLive, currentTime, duration } = this.player;
    if (!this.request.isLive) return { position: currentTime, start: 0, end: duration };
    const date = currentLiveTimestamp ? currentLiveTimestamp / 1000 : undefined;
    if (date !== undefined) this.liveOrigin ??= date - currentTime;
    const position = date === undefined ? currentTime : date - (this.liveOrigin ?? 0);
    const offset = this.isReady ? currentOffsetFromLive : null;
    if (offset !== null) this.edgeOffset = Math.min(this.edgeOffset, offset);
    const end = position + (offset === null ? 0 : offset - this.edgeOffset);
    return { position, start: Math.max(0, end - (duration || end)), end, date };
  }

  private reportTime(): void {
    if (!this.isReady) return;
    const { time } = this;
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

  private startTracks(): void {
    this.chooseTracks(this.keptTracks ?? this.request.chooseTracks(this.tracks));
    this.reportTracks();
  }

  private reportTracks(): void {
    this.listener.onTracksChange(this.tracks);
  }
}
