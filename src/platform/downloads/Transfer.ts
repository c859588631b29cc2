import { RejectedUrlError, TransientError } from './errors';
import { decodeText, type HttpClient } from './HttpClient';
import { joinSubtitles } from './joinSubtitles';
import type { MediaWriter } from './MediaWriter';
import { assertSegment } from './mp4';
import type { DownloadPlan } from './planDownload';
import { resolveHttpUrl } from './playlists';
import { getFolder, getSubtitleName, type StoredDownload, WRITERS } from './RecordStore';
import type { Bytes, FileStore } from './types';
import { waitFor } from './waitFor';

export interface TransferHost {
  files: FileStore;
  http: HttpClient;
  /** Milliseconds before each retry after the first; the last value repeats. */
  retryDelays: number[];
  /** Whether other downloads wait for this one to end. */
  isBlocking(): boolean;
  /** Requests a fresh URL and reads its playlists. */
  requestPlan(signal: AbortSignal): Promise<DownloadPlan>;
  save(change: Partial<StoredDownload>): Promise<void>;
}

const PARALLEL_REQUESTS = 4;
const SAVE_INTERVAL = 500;
/** A subtitle segment's share of the progress, relative to a media segment's. */
const SUBTITLE_WEIGHT = 0.1;
const ALMOST_DONE = 0.999;

function readSubtitles(bytes: Bytes): string {
  const text = decodeText(bytes);
  if (!/^\uFEFF?WEBVTT/.test(text)) throw new TransientError('The response is not WebVTT');
  return text;
}

/** Decoders recognise raster formats by their content, but SVG only by its name. */
function getThumbnailName(image: Bytes): string {
  const start = String.fromCharCode(...image.subarray(0, 256)).trimStart();
  if (!start.startsWith('<')) return 'thumbnail.jpg';
  if (/^(<\?xml[^>]*>\s*)?<svg/.test(start)) return 'thumbnail.svg';
  throw new TransientError('The response is not an image');
}

const readSegment = (kind: 'init' | 'media') => (bytes: Bytes) => {
  assertSegment(bytes, kind);
  return bytes;
};

const countSubtitleSegments = (subtitles: DownloadPlan['subtitles']): number =>
  subtitles.reduce((count, { urls }) => count + urls.length, 0);

/**
 * Fetches what a download still lacks. It retries transient failures for as long as it runs, and
 * fails only when refused, unable to write, or when the CDN rejects a fresh URL too. It rejects with a
 * `TransientError` if another transfer can continue. Once `run` has settled, nothing more is written.
 */
export class Transfer {
  private readonly aborter = new AbortController();
  private readonly folder: string;
  private readonly writer: MediaWriter;
  /** The current plan, or the request for a fresh one that all workers share. */
  private plan: Promise<DownloadPlan> | undefined;
  private subtitles: string[] = [];
  private subtitleSegments = 0;
  private savedAt = Date.now();
  private isSaving = false;

  constructor(
    private readonly record: StoredDownload,
    private readonly host: TransferHost,
    signal: AbortSignal,
    plan?: DownloadPlan,
  ) {
    this.folder = getFolder(record);
    this.writer = new WRITERS[host.files.format](host.files, this.folder);
    this.plan = plan && Promise.resolve(plan);
    if (signal.aborted) this.aborter.abort();
    signal.addEventListener('abort', () => this.aborter.abort());
  }

  /** Resolves with the fields of the completed record. */
  async run(): Promise<Partial<StoredDownload>> {
    const { record, writer } = this;
    this.plan ??= this.requestPlan();
    const plan = await this.plan;
    if (plan.fingerprint === record.fingerprint) {
      await writer.restore(record.checkpoint);
      this.subtitles = record.subtitles;
      this.subtitleSegments = countSubtitleSegments(plan.subtitles.slice(0, this.subtitles.length));
    } else if (record.fingerprint) {
      // Saved first: the old checkpoint must not vouch for files that are being overwritten.
      await this.host.save(this.getState(plan));
    }
    const thumbnail = record.thumbnail ?? (await this.storeThumbnail());
    await this.storeMedia(plan);
    await this.storeSubtitles(plan);
    this.throwIfAborted();
    await writer.finish(plan);
    return {
      ...this.getState(plan),
      expiresAt: (await this.plan).expiresAt,
      thumbnail: thumbnail ?? (await this.storeThumbnail()),
    };
  }

  /** A video is worth keeping without its thumbnail. */
  private async storeThumbnail(): Promise<string | undefined> {
    const { files, http } = this.host;
    try {
      const url = resolveHttpUrl(this.record.thumbnailUrl ?? '');
      const image = await http.getFile(url, this.aborter.signal);
      this.throwIfAborted();
      const thumbnail = getThumbnailName(image);
      await files.write(this.folder, thumbnail, image);
      await this.host.save({ thumbnail });
      return thumbnail;
    } catch {
      return undefined;
    }
  }

  private async storeMedia(plan: DownloadPlan): Promise<void> {
    const { writer } = this;
    if (writer.checkpoint.segments === 0) {
      const inits: Bytes[] = [];
      await this.forEachInParallel(0, plan.tracks.length, async track => {
        const getUrl = ({ tracks }: DownloadPlan) => tracks[track]?.initUrl;
        inits[track] = await this.fetchFile(getUrl, readSegment('init'));
      });
      await writer.begin(inits, plan);
    }
    let lastWrite: Promise<void> | undefined;
    const store = async (index: number, previous?: Promise<void>) => {
      const getUrl = ({ segments }: DownloadPlan) => segments[index]?.url;
      const segment = await this.fetchFile(getUrl, readSegment('media'));
      // Waiting here holds up the worker, which bounds the segments in memory.
      await previous;
      this.throwIfAborted();
      await writer.write(index, segment, plan);
    };
    await this.forEachInParallel(writer.checkpoint.segments, plan.segments.length, async index => {
      lastWrite = store(index, writer.isSequential ? lastWrite : undefined);
      await lastWrite;
      await this.saveProgress(plan);
    });
  }

  private async storeSubtitles(plan: DownloadPlan): Promise<void> {
    for (const [track, { language, urls }] of plan.subtitles.entries()) {
      if (track < this.subtitles.length) continue;
      const texts: string[] = [];
      await this.forEachInParallel(0, urls.length, async index => {
        const getUrl = ({ subtitles }: DownloadPlan) => subtitles[track]?.urls[index];
        texts[index] = await this.fetchFile(getUrl, readSubtitles);
        this.subtitleSegments += 1;
        await this.saveProgress(plan);
      });
      await this.host.files.write(this.folder, getSubtitleName(track), joinSubtitles(texts));
      this.subtitles = [...this.subtitles, language];
    }
  }

  /** The first failure aborts the other tasks, and is thrown when all of them have settled. */
  private async forEachInParallel(
    start: number,
    end: number,
    task: (index: number) => Promise<void>,
  ): Promise<void> {
    const failures: unknown[] = [];
    let next = start;
    const work = async () => {
      try {
        while (next < end) await task(next++);
      } catch (failure) {
        failures.push(failure);
        this.aborter.abort();
      }
    };
    await Promise.all(Array.from({ length: PARALLEL_REQUESTS }, work));
    if (failures.length) throw failures[0];
    this.throwIfAborted();
  }

  private async fetchFile<Content>(
    getUrl: (plan: DownloadPlan) => string | undefined,
    read: (bytes: Bytes) => Content,
  ): Promise<Content> {
    let isUrlFresh = false;
    for (let attempt = 0; ; ) {
      const used = this.plan ?? this.requestPlan();
      const plan = await used;
      try {
        return read(await this.host.http.getFile(getUrl(plan) ?? '', this.aborter.signal));
      } catch (failure) {
        if (failure instanceof RejectedUrlError && !isUrlFresh) {
          isUrlFresh = true;
          if (this.plan === used) this.plan = this.renewPlan(plan);
        } else {
          await this.waitToRetry(failure, attempt++);
          // The URL may expire again while the connection is down.
          isUrlFresh = false;
        }
      }
    }
  }

  private async requestPlan(): Promise<DownloadPlan> {
    let wasRejected = false;
    for (let attempt = 0; ; attempt += 1) {
      try {
        return await this.host.requestPlan(this.aborter.signal);
      } catch (failure) {
        const isFirstRejection: boolean = failure instanceof RejectedUrlError && !wasRejected;
        if (!isFirstRejection) await this.waitToRetry(failure, attempt);
        wasRejected = isFirstRejection;
      }
    }
  }

  private async renewPlan(expired: DownloadPlan): Promise<DownloadPlan> {
    const plan = await this.requestPlan();
    // Ends this transfer; the next one starts over with the new media.
    if (plan.fingerprint !== expired.fingerprint) throw new TransientError('The media changed');
    return plan;
  }

  /** Rethrows a failure that isn't transient, or that lasts while other downloads wait. */
  private async waitToRetry(failure: unknown, attempt: number): Promise<void> {
    if (!(failure instanceof TransientError)) throw failure;
    const { isBlocking, retryDelays } = this.host;
    if (attempt > retryDelays.length && isBlocking()) throw failure;
    const delay = retryDelays[Math.min(attempt, retryDelays.length) - 1];
    // At once the first time: some phones stop timers while the app is in the background.
    if (delay !== undefined) await waitFor(delay, this.aborter.signal);
    this.throwIfAborted();
  }

  private getState({ fingerprint }: DownloadPlan): Partial<StoredDownload> {
    return { fingerprint, checkpoint: this.writer.checkpoint, subtitles: this.subtitles };
  }

  private async saveProgress(plan: DownloadPlan): Promise<void> {
    // The clock may be set back.
    if (this.isSaving || Math.abs(Date.now() - this.savedAt) < SAVE_INTERVAL) return;
    this.throwIfAborted();
    this.isSaving = true;
    const done = this.writer.checkpoint.segments + this.subtitleSegments * SUBTITLE_WEIGHT;
    const total = plan.segments.length + countSubtitleSegments(plan.subtitles) * SUBTITLE_WEIGHT;
    await this.host.save({ ...this.getState(plan), progress: Math.min(done / total, ALMOST_DONE) });
    this.isSaving = false;
    this.savedAt = Date.now();
  }

  private throwIfAborted(): void {
    if (this.aborter.signal.aborted) throw new TransientError('The transfer was aborted');
  }
}
