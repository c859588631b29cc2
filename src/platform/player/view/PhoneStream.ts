import { createVideoPlayer, type VideoPlayer, type VideoView } from 'expo-video';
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

/** One stream on its own native player, released with it. Subtitles are rendered natively. */
export class PhoneStream implements OpenStream {
  readonly player: VideoPlayer;
  /** The view that displays the video. */
  view: VideoView | null = null;
  isPictureInPicture = false;
  private readonly subscriptions: { remove(): void }[];
  private isReady = false;
  private hasEnded = false;
  private isSeeking = false;
  /** Origin of the live timeline: the offset between the native position and the stream's date. */
  private liveOrigin: number | undefined;

  constructor(
    private readonly request: StreamRequest,
    private readonly listener: StreamListener,
  ) {
    const { nowPlaying, url } = request;
    const player = createVideoPlayer({ uri: url, contentType: 'hls', metadata: nowPlaying });
    this.player = player;
    player.muted = request.isMuted;
    player.playbackRate = request.rate;
    player.showNowPlayingNotification = nowPlaying !== undefined;
    player.timeUpdateEventInterval = TIME_INTERVAL;
    this.subscriptions = [
      player.addListener('statusChange', ({ status, error }) => {
        if (status === 'error')
          listener.onFailure({ message: error?.message ?? 'The video failed' });
        if (status === 'readyToPlay' && !this.isReady) this.handleReady();
      }),
      player.addListener('playingChange', ({ isPlaying }) => this.reportState(isPlaying)),
      player.addListener('playToEnd', () => {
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
    if (!request.isPaused) player.play();
  }

  play(): void {
    this.player.play();
  }

  pause(): void {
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

  /** The native player has no bitrate cap. */
  setMaxBitrate(): void {}

  chooseTracks({ audioId, subtitlesId }: TrackChoice): void {
    const { player } = this;
    const audio = player.availableAudioTracks[Number(audioId)];
    if (audio) player.audioTrack = audio;
    player.subtitleTrack = player.availableSubtitleTracks[Number(subtitlesId)] ?? null;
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
    for (const subscription of this.subscriptions) subscription.remove();
    this.player.release();
  }

  reportPictureInPicture(isActive: boolean): void {
    this.isPictureInPicture = isActive;
    this.listener.onPictureInPictureChange(isActive);
  }

  /** The native player also reports `isPlaying: false` on a stall and at the end. */
  private reportState(isPlaying: boolean): void {
    if (isPlaying) this.hasEnded = false;
    if (this.hasEnded) return;
    const isStalled = this.player.status === 'loading';
    this.listener.onStateChange(isPlaying ? 'playing' : isStalled ? 'waiting' : 'paused');
  }

  private handleReady(): void {
    const { listener, request } = this;
    this.isReady = true;
    const { isLive, startAt } = request;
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
    const end = position + Math.max(0, currentOffsetFromLive ?? 0);
    return { position, start: Math.max(0, end - (duration || end)), end, date };
  }

  private reportTime(): void {
    const { time } = this;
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
    return {
      audio: availableAudioTracks.map(toTrack),
      subtitles: availableSubtitleTracks.map(toTrack),
      audioId: find(availableAudioTracks, audioTrack),
      subtitlesId: find(availableSubtitleTracks, subtitleTrack),
    };
  }

  private startTracks(): void {
    this.chooseTracks(this.request.chooseTracks(this.tracks));
    this.reportTracks();
  }

  private reportTracks(): void {
    this.listener.onTracksChange(this.tracks);
  }
}
