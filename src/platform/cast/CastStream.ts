import type {
  MediaInfo,
  MediaStatus,
  MediaStreamType,
  MediaTrack,
  RemoteMediaClient,
} from 'react-native-google-cast';
import type { Subscription } from '#/lib/Subscription';
import type {
  OpenStream,
  StreamListener,
  StreamRequest,
  StreamTime,
  Track,
  TrackChoice,
  Tracks,
} from '#/platform/player/view/types';
import type { CastVideo } from './types';

interface CastRequest extends StreamRequest {
  video: CastVideo;
  /** The receiver is already playing the video. */
  isJoining: boolean;
}

/** The receiver numbers the stream's own tracks from 1. */
const FIRST_SIDECAR_TRACK_ID = 1000;

/** A command fails when the session has just ended, which the session's own event reports. */
const send = (command: Promise<unknown>): void => void command.catch(() => {});

const now = () => Date.now() / 1000;

function toMediaInfo(request: CastRequest): MediaInfo {
  const { isDash, isLive, nowPlaying, subtitles, url, video } = request;
  const { artwork, title } = nowPlaying ?? {};
  return {
    contentId: url,
    contentUrl: url,
    contentType: isDash ? 'application/dash+xml' : 'application/x-mpegURL',
    streamType: (isLive ? 'live' : 'buffered') as MediaStreamType,
    metadata: { type: 'generic', title: title ?? '', images: artwork ? [{ url: artwork }] : [] },
    mediaTracks: subtitles.map(({ language, url: contentId }, index) => ({
      id: FIRST_SIDECAR_TRACK_ID + index,
      type: 'text',
      subtype: 'subtitles',
      contentId,
      contentType: 'text/vtt',
      language,
    })),
    customData: video,
  };
}

function toTracks({ activeTrackIds, mediaInfo }: MediaStatus): Tracks {
  const list = (kind: MediaTrack['type']): Track[] =>
    (mediaInfo?.mediaTracks ?? [])
      .filter(({ type }) => type === kind)
      .map(({ id, language, name }) => ({
        id: String(id),
        language,
        name: name || language || '',
      }));
  const findActive = (tracks: Track[]) =>
    tracks.find(({ id }) => activeTrackIds?.includes(Number(id)))?.id;
  const audio = list('audio');
  const subtitles = list('text');
  return { audio, subtitles, audioId: findActive(audio), subtitlesId: findActive(subtitles) };
}

/** One stream on a Google Cast receiver, controlled like a local one. */
export class CastStream implements OpenStream {
  private readonly subscriptions: Subscription[];
  /** The receiver is idle once the video has ended, or was stopped or replaced by someone else. */
  private phase: 'loading' | 'active' | 'idle' | 'closed' = 'loading';
  private isReady = false;
  private hasChosenTracks = true;
  /** The tracks that were last active, which a replay continues with. */
  private choice: TrackChoice | undefined;
  /** The media's id, as an iPhone doesn't report its URL. */
  private contentId: string | undefined;
  private position = 0;
  private duration = 0;
  private rate: number;
  /** The live window, and when it was reported: the receiver doesn't report it as it slides. */
  private window: { start: number; end: number; at: number } | undefined;

  constructor(
    private readonly client: RemoteMediaClient,
    private readonly request: CastRequest,
    private readonly listener: StreamListener,
  ) {
    this.rate = request.rate;
    this.subscriptions = [
      client.onMediaStatusUpdated(status => this.handleStatus(status)),
      client.onMediaProgressUpdated(position => this.handleProgress(position)),
    ];
    if (request.isJoining) this.activateAfter(Promise.resolve());
    else this.load(request.isLive ? undefined : request.startAt, !request.isPaused);
  }

  play(): void {
    if (this.phase !== 'idle') send(this.client.play());
    else this.load(this.request.isLive ? undefined : this.position, true);
  }

  pause(): void {
    if (this.phase !== 'idle') send(this.client.pause());
  }

  seek(position: number): void {
    this.position = position;
    const seeking = this.phase === 'idle' ? Promise.resolve() : this.client.seek({ position });
    // A failed seek ends too, and the next progress event corrects the position.
    const finish = () => this.phase === 'closed' || this.listener.onSeeked();
    seeking.then(finish, finish);
  }

  setRate(rate: number): void {
    this.rate = rate;
    if (this.phase !== 'idle') send(this.client.setPlaybackRate(rate));
  }

  chooseTracks({ audioId, subtitlesId }: TrackChoice): void {
    const ids = [audioId, subtitlesId].filter(id => id !== undefined).map(Number);
    if (this.phase !== 'idle') send(this.client.setActiveTrackIds(ids));
  }

  /** The volume, the quality and the window are the receiver's own. */
  setMuted(): void {}
  setMaxBitrate(): void {}
  togglePictureInPicture(): void {}

  close(): void {
    if (this.phase === 'active') send(this.client.stop());
    this.leave();
  }

  leave(): void {
    this.phase = 'closed';
    for (const subscription of this.subscriptions) subscription.remove();
  }

  private load(startTime: number | undefined, autoplay: boolean): void {
    this.phase = 'loading';
    // A load activates the receiver's default tracks.
    this.hasChosenTracks = false;
    this.contentId = this.request.url;
    // The native side reads every key that is present, even an undefined one.
    const start = startTime === undefined ? {} : { startTime };
    const mediaInfo = toMediaInfo(this.request);
    const playbackRate = this.request.isLive ? 1 : this.rate;
    this.activateAfter(this.client.loadMedia({ mediaInfo, autoplay, playbackRate, ...start }));
  }

  /** Until the load completes, the receiver's status describes its previous media. */
  private activateAfter(loading: Promise<void>): void {
    loading
      .then(() => this.client.getMediaStatus())
      .then(
        status => {
          // Closed during the load, when there was nothing to stop yet.
          const isOrphaned =
            this.phase === 'closed' && status?.mediaInfo?.contentId === this.contentId;
          if (isOrphaned) send(this.client.stop());
          if (this.phase !== 'loading') return;
          this.phase = 'active';
          this.handleStatus(status);
        },
        () => this.phase === 'closed' || this.fail(),
      );
  }

  private handleStatus(status: MediaStatus | null): void {
    if (this.phase !== 'active') return;
    const id = status?.mediaInfo?.contentId;
    this.contentId ??= id;
    if (id && id !== this.contentId) this.handleIdle();
    else if (!status || status.playerState === 'idle') this.handleIdle(status?.idleReason);
    else this.handlePlayback(status);
  }

  private handleIdle(reason?: string | null): void {
    this.phase = 'idle';
    if (reason === 'error') {
      this.fail();
      return;
    }
    this.reportReady();
    this.listener.onStateChange(reason === 'finished' ? 'ended' : 'paused');
  }

  private handlePlayback(status: MediaStatus): void {
    const { listener, request } = this;
    const { liveSeekableRange: range, mediaInfo, playerState, streamPosition } = status;
    if (playerState !== 'playing' && playerState !== 'paused') {
      listener.onStateChange('waiting');
      return;
    }
    this.duration = mediaInfo?.streamDuration ?? this.duration;
    if (range) this.window = { start: range.startTime, end: range.endTime, at: now() };
    this.handleProgress(streamPosition);

    const tracks = toTracks(status);
    listener.onTracksChange(tracks);
    const hasTracks = tracks.audio.length + tracks.subtitles.length > 0;
    if (hasTracks && this.hasChosenTracks) this.choice = tracks;
    else if (hasTracks) {
      this.hasChosenTracks = true;
      const { audioId = tracks.audioId, subtitlesId } = this.choice ?? request.chooseTracks(tracks);
      this.chooseTracks({ audioId, subtitlesId });
    }

    const { date, end, position, start } = this.time;
    // A live stream loads at its edge, because its timeline isn't known until then.
    const startAt = this.isReady ? undefined : request.startAt;
    this.reportReady();
    if (startAt !== undefined && date !== undefined) {
      const target = position + startAt - date;
      if (target < end) this.seek(Math.max(start, target));
    }
    listener.onStateChange(playerState === 'playing' ? 'playing' : 'paused');
  }

  private handleProgress(position: number | null): void {
    // Null while the receiver prepares its media.
    if (this.phase !== 'active' || position === null) return;
    this.position = position;
    this.listener.onTimeChange(this.time);
  }

  /** The receiver reports no dates, so the live edge stands for the present. */
  private get time(): StreamTime {
    const { duration, position, window } = this;
    if (!this.request.isLive) return { position, start: 0, end: duration };
    if (!window) return { position, start: position, end: position };
    const elapsed = now() - window.at;
    const end = Math.max(position, window.end + elapsed);
    return { position, start: window.start + elapsed, end, date: now() - (end - position) };
  }

  private reportReady(): void {
    if (this.isReady) return;
    this.isReady = true;
    this.listener.onReady();
  }

  private fail(): void {
    this.phase = 'idle';
    this.listener.onFailure({ message: 'The cast device could not play the video' });
  }
}
