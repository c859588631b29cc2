import { RNBandwidthPolicyMode } from '#/base/state/settings/types';
import type { ContentItem } from '#/content/types';
import { AccessTypes } from '#/content/vocabulary';
import { Observable } from '#/lib/Observable';
import { NavigationState } from '#/navigation/NavigationState';
import type { CastReceiver } from '#/platform/cast/types';
import type { PlayerConfig, VideoResolvableSource } from '../config/types';
import { RNBeaconViewType, RNSeekEventType } from '../view/vocabulary';
import { findMarks } from './chapterMarks';
import { chooseTracks, rememberSubtitles } from './chooseTracks';
import { findNeighbours } from './findNeighbours';
import { getSeekRange } from './getSeekRange';
import { type Emit, Playback, type PlaybackSettings } from './Playback';
import { IDLE_STATE, type PlayerState } from './PlayerState';
import type { ResolvedVideo } from './resolveVideo';

/** Means subtitles off; no track has this language. */
const NO_LANGUAGE = 'none';

const SKIPS: Partial<Record<RNSeekEventType, number>> = {
  [RNSeekEventType.FORWARD_BUTTON]: 30,
  [RNSeekEventType.REWIND_BUTTON]: -30,
  [RNSeekEventType.FORWARD_TAP]: 10,
  [RNSeekEventType.REWIND_TAP]: -10,
};

type ListedVideo = Pick<ContentItem, 'accessLevel' | 'id' | 'title'>;

/** Plays one video at a time and handles commands from the app and the controls. */
export class Player {
  readonly state = new Observable<PlayerState>(IDLE_STATE);
  private playback: Playback | undefined;
  private config: PlayerConfig | undefined;
  private isAutoPlayNextEnabled = false;

  constructor(private readonly emit: Emit) {}

  configure(config: PlayerConfig | undefined, isAutoPlayNextEnabled: boolean): void {
    const { mode } = config?.bandwidthPolicy ?? {};
    // The user's in-player choice holds until the app passes a different mode.
    if (mode !== this.config?.bandwidthPolicy?.mode) this.update({ bandwidthMode: mode });
    this.config = config;
    this.isAutoPlayNextEnabled = isAutoPlayNextEnabled;
    this.playback?.applySettings();
  }

  load(source: VideoResolvableSource, shouldPlay: boolean): void {
    this.playback?.close();
    const { bandwidthMode, rate, receiver } = this.state.get();
    const startedAt = (!source.isLive && source.startAt) || 0;
    this.state.set({
      ...IDLE_STATE,
      bandwidthMode,
      rate,
      receiver,
      phase: 'loading',
      source,
      startedAt,
    });
    this.playback = this.createPlayback(source, shouldPlay);
    this.playback.start();
  }

  /** Stops playback and discards in-flight requests. */
  unload(): void {
    const { playback } = this;
    if (!playback) return;
    this.playback = undefined;
    // On iOS, the window would stay open over the app.
    if (this.state.get().isPictureInPicture) playback.togglePictureInPicture();
    playback.close();
    const { bandwidthMode, receiver } = this.state.get();
    this.state.set({ ...IDLE_STATE, bandwidthMode, receiver });
  }

  /** For the end of the view. A cast device plays on, and the next player joins it. */
  release(): void {
    this.state.get().receiver?.leave();
    this.unload();
  }

  /** Hands playback over to a cast device, or takes it back when `receiver` is undefined. */
  setReceiver(receiver: CastReceiver | undefined): void {
    if (receiver === this.state.get().receiver) return;
    this.update({ receiver });
    // Until "Who's watching?" is answered, it may be another profile's.
    const canJoin = !this.playback && !NavigationState.getShouldShowUserProfileSelect();
    const resumed = canJoin ? receiver?.resumedVideo : undefined;
    this.emit('onCastStatusChangedEvent', { isCasting: !!receiver, isReconnect: !!resumed });
    if (resumed) {
      this.load({ ...resumed, beaconContext: { viewType: RNBeaconViewType.STANDARD } }, true);
    } else {
      // It comes back paused: a session can end while the phone is in a pocket.
      this.playback?.reopen({ shouldPause: !receiver });
    }
  }

  play(): void {
    this.playback?.play();
  }

  pause(): void {
    this.playback?.pause();
  }

  togglePlaying(): void {
    const { phase } = this.state.get();
    if (phase === 'playing' || phase === 'waiting') this.pause();
    else this.play();
  }

  /** Seconds on the stream's timeline. */
  seek(position: number): void {
    this.playback?.seek(position);
  }

  /** Unix time in seconds. */
  seekToDate(date: number): void {
    const { time } = this.state.get();
    if (time.date !== undefined) this.seek(time.position + date - time.date);
  }

  skip(kind: RNSeekEventType): void {
    this.emit('onSeekTriggeredEvent', { seekEventType: kind });
    const { source, time } = this.state.get();
    const { from, to } = getSeekRange(time, source?.limitedSeekableRange);
    this.seek(Math.min(Math.max(time.position + (SKIPS[kind] ?? 0), from), to));
  }

  goLive(): void {
    this.emit('onSeekTriggeredEvent', { seekEventType: RNSeekEventType.LIVE_BADGE });
    this.seek(this.state.get().time.end);
    this.play();
  }

  restart(): void {
    const { source, time } = this.state.get();
    this.seek(getSeekRange(time, source?.limitedSeekableRange).from);
    this.play();
  }

  retry(): void {
    this.playback?.retry();
  }

  setRate(rate: number): void {
    this.update({ rate });
    this.playback?.setRate(rate);
    this.emit('onPlaybackRateChangedEvent', { playbackRate: rate });
  }

  setBandwidthMode(bandwidthMode: RNBandwidthPolicyMode): void {
    this.update({ bandwidthMode });
    this.playback?.applySettings();
    this.emit('onBandwidthPolicyModeChangedEvent', { bandwidthPolicyMode: bandwidthMode });
  }

  /** With smart subtitles, also switches the subtitle track. */
  chooseAudio(audioId: string): void {
    const { source, tracks } = this.state.get();
    const track = tracks.audio.find(({ id }) => id === audioId);
    if (!track || !source) return;
    const { language = '', name } = track;
    this.prefer({ preferredAudioTracks: [language] });
    const following = chooseTracks(tracks, { ...source, preferredAudioTracks: [language] });
    const { subtitlesId } = source.preferredSmartSubtitles ? following : tracks;
    this.playback?.chooseTracks({ audioId, subtitlesId });
    this.emit('onAudioTrackChangedEvent', { name, language });
  }

  chooseSubtitles(subtitlesId?: string): void {
    const { source, tracks } = this.state.get();
    const { language = NO_LANGUAGE, name } =
      tracks.subtitles.find(({ id }) => id === subtitlesId) ?? {};
    this.playback?.chooseTracks({ audioId: tracks.audioId, subtitlesId });
    this.emit('onSubtitleTrackChangedEvent', { name, language });

    const audioLanguage = tracks.audio.find(({ id }) => id === tracks.audioId)?.language;
    if (!source?.preferredSmartSubtitles || !audioLanguage) {
      this.prefer({ preferredSubtitles: [language] });
      return;
    }
    const preferredSmartSubtitles = rememberSubtitles(
      source.preferredSmartSubtitles,
      audioLanguage,
      subtitlesId && language,
    );
    this.prefer({ preferredSmartSubtitles });
    this.emit('onSmartSubtitlesPreferenceChangedEvent', { preferredSmartSubtitles });
  }

  togglePictureInPicture(): void {
    this.playback?.togglePictureInPicture();
  }

  /** Switches to another video in the list. A locked one leaves this one open, as its card does. */
  playOther(video: ListedVideo): void {
    const { source } = this.state.get();
    if (!source) return;
    const { id, title } = video;
    if (this.isLocked(video)) {
      this.emit('onLockedVideoSelectedEvent', { id: String(id) });
      return;
    }
    this.emit('onVideoChangedEvent', { id: String(id), isLive: false, title });
    const { limitedSeekableRange, startAt, ...rest } = source;
    this.load({ ...rest, id: String(id), isLive: false }, true);
  }

  /** Not every list has access levels. After a download, the next one may be a download too. */
  private isLocked({ accessLevel }: ListedVideo): boolean {
    if (this.state.get().source?.preferDownloaded) return false;
    return !!accessLevel && accessLevel !== AccessTypes.GRANTED;
  }

  private createPlayback(source: VideoResolvableSource, shouldPlay: boolean): Playback {
    const playback: Playback = new Playback(source, !shouldPlay, {
      emit: this.emit,
      getState: this.state.get,
      update: change => this.update(change),
      getSettings: () => this.getSettings(),
      onLoaded: video => this.loadVideoExtras(playback, source, video),
      onEnded: () => this.playNext(),
    });
    return playback;
  }

  private update(change: Partial<PlayerState>): void {
    this.state.set({ ...this.state.get(), ...change });
  }

  /** The preference also applies to subsequent videos. */
  private prefer(change: Partial<VideoResolvableSource>): void {
    const { source } = this.state.get();
    if (source) this.update({ source: { ...source, ...change } });
  }

  private getSettings(): PlaybackSettings {
    const { adsMacroHeaders, bandwidthPolicy, toggles } = this.config ?? {};
    const isSaving = this.state.get().bandwidthMode === RNBandwidthPolicyMode.DATA_SAVER;
    return {
      isMuted: toggles?.isMuted ?? false,
      maxBitrate: isSaving ? bandwidthPolicy?.threshold : undefined,
      isOnLockScreen: toggles?.isLockScreenControlsEnabled ?? true,
      allowsPictureInPicture: toggles?.isPipEnabled ?? false,
      allowsAirPlay: toggles?.isAirplayEnabled ?? false,
      headers: adsMacroHeaders,
    };
  }

  /** Loads chapters and adjacent videos after the video itself; skipped for previews. */
  private loadVideoExtras(
    playback: Playback,
    source: VideoResolvableSource,
    { chapterFiles, record }: ResolvedVideo,
  ): void {
    if (source.beaconContext.viewType !== RNBeaconViewType.STANDARD) return;
    const show = (change: Partial<PlayerState>) => {
      if (this.playback === playback) this.update(change);
    };
    void findMarks(chapterFiles).then(show);
    void findNeighbours(source, record).then(show);
  }

  private playNext(): void {
    const [next] = this.state.get().following;
    if (next && this.isAutoPlayNextEnabled && !this.isLocked(next)) this.playOther(next);
  }
}
