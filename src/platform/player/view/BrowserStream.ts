import type Hls from 'hls.js';
import type { ErrorData, MediaPlaylist } from 'hls.js';
import { isCachedFileUrl } from '#/platform/downloads/cachedFiles';
import { BrowserReader } from './BrowserReader';
import { CacheLoader } from './CacheLoader';
import type {
  OpenStream,
  StreamFailure,
  StreamListener,
  StreamRequest,
  StreamTime,
  Track,
  TrackChoice,
} from './types';

/** A name that matches no track, which stops hls.js from auto-selecting one. */
const NO_TRACK = { name: '\u0000' };
/** Seconds of buffer below which it counts as empty. */
const LITTLE = 0.3;
/** Delay before retrying a failed load while there is still buffered video. */
const RELOAD_DELAY = 3000;
const MISSING: readonly (number | undefined)[] = [404, 410];

const isRefusal = (status = 0): boolean => status >= 400 && status < 500;

const toTrack = ({ lang, name }: MediaPlaylist, index: number): Track => ({
  id: String(index),
  language: lang,
  name,
});

const toSubtitles = ({ label, language }: TextTrack, index: number): Track => ({
  id: String(index),
  language,
  name: label,
});

/** The time of a live stream that the browser plays by itself. */
function getLiveTime(element: HTMLVideoElement): StreamTime {
  const { currentTime: position, seekable } = element;
  const last = seekable.length - 1;
  const end = last < 0 ? Infinity : seekable.end(last);
  // Only Safari has it. The date is invalid if the stream carries none.
  const startDate = (element as { getStartDate?(): Date }).getStartDate?.().getTime() ?? NaN;
  const date = Number.isNaN(startDate) ? undefined : startDate / 1000 + position;
  return { position, start: last < 0 ? 0 : seekable.start(0), end, date };
}

const isAboutSubtitles = ({ context, frag }: ErrorData): boolean =>
  frag?.type === 'subtitle' || context?.type === 'subtitleTrack';

/** Every quality level returned a 4xx. hls.js would keep retrying them regardless. */
const isRejectedAtAllLevels = (data: ErrorData): boolean =>
  isRefusal(data.response?.code) &&
  data.errorAction !== undefined &&
  data.errorAction.nextAutoLevel === undefined &&
  !isAboutSubtitles(data);

/**
 * One stream on its own video element. The element lives only as long as the stream, so late events
 * from a previous stream can't be mistaken for this one's.
 */
export class BrowserStream implements OpenStream {
  private readonly reader = BrowserReader.take();
  readonly element = this.reader.element;
  private readonly listening = new AbortController();
  private hls: Hls | undefined;
  /** A load failure, deferred until the buffer runs out. */
  private failure: StreamFailure | undefined;
  private reload: ReturnType<typeof setTimeout> | undefined;
  /** The user's intent, tracked even before there is anything to play. */
  private isPaused: boolean;
  private hasRecovered = false;
  private isReady = false;

  constructor(
    private readonly request: StreamRequest,
    private readonly listener: StreamListener,
  ) {
    const { element } = this;
    this.isPaused = request.isPaused;
    element.playsInline = true;
    element.crossOrigin = 'anonymous';
    element.muted = request.isMuted;
    element.defaultPlaybackRate = request.rate;
    const fill = { position: 'absolute', width: '100%', height: '100%' };
    Object.assign(element.style, { ...fill, objectFit: 'contain' });
    this.listenToElement();
    this.reader.opened.then(
      ({ library, hls }) => this.isClosed || this.start(library, hls),
      ({ message }: Error) => this.isClosed || listener.onFailure({ message }),
    );
  }

  play(): void {
    this.isPaused = false;
    this.element.play().catch((error: Error) => {
      // Some browsers block autoplay until the user has interacted with the page.
      if (!this.isClosed && error.name === 'NotAllowedError') this.listener.onStateChange('paused');
    });
  }

  pause(): void {
    this.isPaused = true;
    this.element.pause();
  }

  seek(position: number): void {
    this.element.currentTime = position;
    // A paused element doesn't fire `waiting`.
    if (this.failure && this.secondsAhead < LITTLE) this.giveUp(this.failure);
  }

  setMuted(isMuted: boolean): void {
    this.element.muted = isMuted;
  }

  setRate(rate: number): void {
    this.element.playbackRate = rate;
  }

  setMaxBitrate(maxBitrate?: number): void {
    const { hls } = this;
    if (!hls) return;
    const best = hls.levels.findLastIndex(({ bitrate }) => bitrate <= (maxBitrate ?? 0));
    // Even the lowest quality may be above the limit.
    hls.autoLevelCapping = maxBitrate ? Math.max(0, best) : -1;
  }

  chooseTracks({ audioId, subtitlesId }: TrackChoice): void {
    const { hls } = this;
    if (hls && audioId !== undefined && Number(audioId) !== hls.audioTrack) {
      hls.audioTrack = Number(audioId);
    }
    if (hls?.subtitleTracks.length) {
      hls.subtitleTrack = subtitlesId === undefined ? -1 : Number(subtitlesId);
    } else {
      this.textTracks.forEach((track, index) => {
        track.mode = String(index) === subtitlesId ? 'hidden' : 'disabled';
      });
    }
    this.showSubtitles();
    this.reportTracks();
  }

  togglePictureInPicture(): void {
    const isActive = document.pictureInPictureElement === this.element;
    const change = isActive
      ? document.exitPictureInPicture()
      : this.element.requestPictureInPicture();
    // If the browser rejects, nothing changes.
    change.catch(() => {});
  }

  close(): void {
    this.listening.abort();
    clearTimeout(this.reload);
    this.reader.close();
  }

  private get isClosed(): boolean {
    return this.listening.signal.aborted;
  }

  /** The subtitles that the browser reads itself: files and, without hls.js, the stream's own. */
  private get textTracks(): TextTrack[] {
    if (this.hls) return [...this.element.querySelectorAll('track')].map(({ track }) => track);
    return [...this.element.textTracks].filter(({ kind }) => kind === 'subtitles');
  }

  private start(library: typeof Hls, hls: Hls | undefined): void {
    const { isLive, startAt, url } = this.request;
    if (!hls) {
      this.startWithoutLibrary();
      return;
    }
    this.hls = hls;
    if (isCachedFileUrl(url)) hls.config.loader = CacheLoader;
    hls.config.startPosition = isLive ? -1 : (startAt ?? -1);
    const { Events } = library;
    // The controls render the subtitles, so that they stay above the controls and readable.
    hls.subtitleDisplay = false;
    hls.on(Events.MANIFEST_PARSED, () => this.prepareTracks(hls));
    hls.on(Events.ERROR, (_event, data) => this.handleError(library, hls, data));
    for (const change of [
      Events.AUDIO_TRACKS_UPDATED,
      Events.AUDIO_TRACK_SWITCHED,
      Events.SUBTITLE_TRACKS_UPDATED,
      Events.SUBTITLE_TRACK_SWITCH,
    ] as const) {
      hls.on(change, () => this.reportTracks());
    }
    hls.loadSource(url);
  }

  /** iPhones before iOS 17.1 have no MediaSource, but their browsers play HLS themselves. */
  private startWithoutLibrary(): void {
    const { element } = this;
    const { chooseTracks, isLive, startAt, url } = this.request;
    const prepare = () => {
      if (!isLive && startAt !== undefined) this.seek(startAt);
      if (!this.textTracks.length) this.addSubtitleFiles();
      const subtitles = this.textTracks.map(toSubtitles);
      this.chooseTracks({ subtitlesId: chooseTracks({ audio: [], subtitles }).subtitlesId });
    };
    const { signal } = this.listening;
    element.addEventListener('loadedmetadata', prepare, { once: true, signal });
    element.src = url;
    if (!this.isPaused) this.play();
  }

  /** Runs before the first segment loads, so that no other language is downloaded needlessly. */
  private prepareTracks(hls: Hls): void {
    const audio = hls.allAudioTracks.map(toTrack);
    const subtitles = hls.allSubtitleTracks.map(toTrack);
    const files = subtitles.length ? [] : this.addSubtitleFiles();
    const choice = this.request.chooseTracks({ audio, subtitles: [...subtitles, ...files] });
    const chosenAudio = hls.allAudioTracks[Number(choice.audioId)];
    const chosenSubtitles = hls.allSubtitleTracks[Number(choice.subtitlesId)];
    if (chosenAudio) hls.setAudioOption({ lang: chosenAudio.lang, name: chosenAudio.name });
    if (files.length) this.chooseTracks({ subtitlesId: choice.subtitlesId });
    else {
      const { lang, name } = chosenSubtitles ?? { lang: undefined, ...NO_TRACK };
      hls.setSubtitleOption({ lang, name });
    }
    this.setMaxBitrate(this.request.maxBitrate);
    if (!this.isPaused) this.play();
  }

  private addSubtitleFiles(): Track[] {
    return this.request.subtitles.map(({ language, url }, index) => {
      const file = document.createElement('track');
      Object.assign(file, { kind: 'subtitles', label: language, srclang: language, src: url });
      this.element.append(file);
      return { id: String(index), language, name: language };
    });
  }

  private reportTracks(): void {
    if (this.isClosed) return;
    const { hls, textTracks } = this;
    const { audioTrack = -1, audioTracks = [], subtitleTracks = [] } = hls ?? {};
    const shownText = textTracks.findIndex(({ mode }) => mode === 'hidden');
    const shown = subtitleTracks.length ? (hls?.subtitleTrack ?? -1) : shownText;
    this.listener.onTracksChange({
      audio: audioTracks.map(toTrack),
      subtitles: subtitleTracks.length ? subtitleTracks.map(toTrack) : textTracks.map(toSubtitles),
      audioId: audioTrack < 0 ? undefined : String(audioTrack),
      subtitlesId: shown < 0 ? undefined : String(shown),
    });
  }

  private listenToElement(): void {
    const { element, listener } = this;
    const { signal } = this.listening;
    const on = (name: string, react: () => void) =>
      element.addEventListener(name, react, { signal });

    on('loadeddata', () => {
      if (this.isReady) return;
      this.isReady = true;
      this.seekToDate();
      listener.onReady();
      this.reportTime();
    });
    on('playing', () => listener.onStateChange('playing'));
    // The element fires `pause` just before `ended`.
    on('pause', () => element.ended || listener.onStateChange('paused'));
    on('ended', () => listener.onStateChange('ended'));
    on('waiting', () => {
      if (this.failure) this.giveUp(this.failure);
      else if (!element.seeking) listener.onStateChange('waiting');
    });
    on('timeupdate', () => {
      this.reportTime();
      if (this.failure && this.secondsAhead < LITTLE) this.giveUp(this.failure);
    });
    on('seeked', () => {
      this.reportTime();
      listener.onSeeked();
    });
    on('error', () => this.giveUp({ message: element.error?.message || 'The video failed' }));
    on('enterpictureinpicture', () => listener.onPictureInPictureChange(true));
    on('leavepictureinpicture', () => listener.onPictureInPictureChange(false));
    element.textTracks.addEventListener(
      'addtrack',
      ({ track }) => track?.addEventListener('cuechange', () => this.showSubtitles(), { signal }),
      { signal },
    );
  }

  /** A live stream's dates are only known once its first frame has loaded. */
  private seekToDate(): void {
    const { isLive, startAt } = this.request;
    const { date, end, position, start } = this.time;
    if (!isLive || startAt === undefined || date === undefined) return;
    const target = position + startAt - date;
    if (target < end) this.seek(Math.max(start, target));
  }

  private get time(): StreamTime {
    const { element, hls } = this;
    const position = element.currentTime;
    if (!hls && element.duration === Infinity) return getLiveTime(element);
    const details = hls?.latestLevelDetails;
    const dated = details?.fragments.filter(({ programDateTime }) => programDateTime) ?? [];
    const piece = dated.findLast(({ start }) => start <= position) ?? dated[0];
    return {
      position,
      start: details?.live ? details.fragmentStart : 0,
      end: details?.live ? (hls?.liveSyncPosition ?? details.edge) : element.duration,
      date: piece && (piece.programDateTime ?? 0) / 1000 + position - piece.start,
    };
  }

  private reportTime(): void {
    const { time } = this;
    if (Number.isFinite(time.end)) this.listener.onTimeChange(time);
  }

  private showSubtitles(): void {
    const shown = [...this.element.textTracks].filter(({ mode }) => mode === 'hidden');
    const cues = shown.flatMap(({ activeCues }) => [...(activeCues ?? [])] as VTTCue[]);
    const texts = cues.map(cue => cue.getCueAsHTML().textContent ?? '');
    this.listener.onSubtitlesChange(texts.flatMap(text => text.split('\n')).filter(Boolean));
  }

  private get secondsAhead(): number {
    const { buffered, currentTime } = this.element;
    for (let index = 0; index < buffered.length; index += 1) {
      const isHere = buffered.start(index) <= currentTime + LITTLE;
      if (isHere && buffered.end(index) > currentTime) return buffered.end(index) - currentTime;
    }
    return 0;
  }

  private handleError(library: typeof Hls, hls: Hls, data: ErrorData): void {
    if (!data.fatal) {
      if (!isRejectedAtAllLevels(data)) return;
      hls.stopLoad();
    }
    if (isAboutSubtitles(data)) {
      this.chooseTracks({});
      hls.startLoad();
      return;
    }
    if (data.type === library.ErrorTypes.MEDIA_ERROR && !this.hasRecovered) {
      this.hasRecovered = true;
      hls.recoverMediaError();
      if (!this.isPaused) this.play();
      return;
    }
    const status = data.response?.code || undefined;
    // Until its first frame, a live stream's positions don't match those that the player knows.
    const hasTimeline = this.isReady || !this.request.isLive;
    const resumeAt = hasTimeline && MISSING.includes(status) ? data.frag?.end : undefined;
    this.failure = { status, message: data.details, resumeAt };
    if (this.secondsAhead < LITTLE) {
      this.giveUp(this.failure);
      return;
    }
    clearTimeout(this.reload);
    // A 4xx would only repeat; a fresh URL may work.
    if (isRefusal(status)) return;
    this.reload = setTimeout(() => {
      this.failure = undefined;
      hls.startLoad();
    }, RELOAD_DELAY);
  }

  private giveUp(failure: StreamFailure): void {
    this.failure = undefined;
    clearTimeout(this.reload);
    this.listener.onFailure(failure);
  }
}
