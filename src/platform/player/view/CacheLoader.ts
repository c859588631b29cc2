import type {
  Loader,
  LoaderCallbacks,
  LoaderConfiguration,
  LoaderContext,
  LoaderStats,
} from 'hls.js';
import { matchCachedFileUrl } from '#/platform/downloads/cachedFiles';

/** An hls.js loader that reads a download's playlists and segments from Cache Storage. */
export class CacheLoader implements Loader<LoaderContext> {
  context: LoaderContext | null = null;
  stats: LoaderStats = {
    aborted: false,
    loaded: 0,
    retry: 0,
    total: 0,
    chunkCount: 0,
    bwEstimate: 0,
    loading: { start: 0, first: 0, end: 0 },
    parsing: { start: 0, end: 0 },
    buffering: { start: 0, first: 0, end: 0 },
  };
  /** Undefined once the load has ended. */
  private callbacks: LoaderCallbacks<LoaderContext> | undefined;

  load(
    context: LoaderContext,
    _config: LoaderConfiguration,
    callbacks: LoaderCallbacks<LoaderContext>,
  ): void {
    this.context = context;
    this.callbacks = callbacks;
    const { stats } = this;
    stats.loading.start = performance.now();
    const fail = (code: number) =>
      this.takeCallbacks()?.onError({ code, text: 'Unreadable file' }, context, null, stats);
    const succeed = (data: ArrayBuffer | string) => {
      stats.loading.first = stats.loading.end = performance.now();
      stats.loaded = stats.total = typeof data === 'string' ? data.length : data.byteLength;
      this.takeCallbacks()?.onSuccess({ url: context.url, data, code: 200 }, stats, context, null);
    };
    this.read(context).then(
      data => (data === undefined ? fail(404) : succeed(data)),
      () => fail(500),
    );
  }

  abort(): void {
    const callbacks = this.takeCallbacks();
    if (!callbacks || !this.context) return;
    this.stats.aborted = true;
    callbacks.onAbort?.(this.stats, this.context, null);
  }

  destroy(): void {
    this.callbacks = undefined;
  }

  private takeCallbacks(): LoaderCallbacks<LoaderContext> | undefined {
    const { callbacks } = this;
    this.callbacks = undefined;
    return callbacks;
  }

  private async read({ url, responseType }: LoaderContext) {
    const response = await matchCachedFileUrl(url);
    return responseType === 'arraybuffer' ? response?.arrayBuffer() : response?.text();
  }
}
