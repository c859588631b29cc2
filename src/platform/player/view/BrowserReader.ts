import type Hls from 'hls.js';
import type { LoadPolicy } from 'hls.js';
import { loadHls } from './hlsLibrary';

/** Seconds of played video that are kept for going back without loading it again. */
const KEPT_SECONDS = 60;
/** Short, since whoever opened the stream tries again with a fresh address. */
const SEGMENT_TIMEOUT: LoadPolicy = {
  default: {
    maxTimeToFirstByteMs: 10_000,
    maxLoadTimeMs: 120_000,
    timeoutRetry: { maxNumRetry: 1, retryDelayMs: 0, maxRetryDelayMs: 0 },
    errorRetry: { maxNumRetry: 2, retryDelayMs: 500, maxRetryDelayMs: 1000 },
  },
};

/** The next one, made ready while the address of its stream is still being asked for. */
let spare: BrowserReader | undefined;

/** A video element and what feeds it, piece by piece. It serves one stream. */
export class BrowserReader {
  readonly element = document.createElement('video');
  private hls: Hls | undefined;
  private isClosed = false;
  /** The browser takes a moment to open an element for pieces, so that begins at once. */
  readonly opened = loadHls().then(library => {
    if (this.isClosed || !library.isSupported()) return { library };
    this.hls = new library({
      backBufferLength: KEPT_SECONDS,
      enableCEA708Captions: false,
      fragLoadPolicy: SEGMENT_TIMEOUT,
    });
    this.hls.attachMedia(this.element);
    return { library, hls: this.hls };
  });

  static prepare(): void {
    if (spare) return;
    const made = new BrowserReader();
    spare = made;
    made.opened.catch(() => {
      // Whoever opens the stream is told; the next one tries again.
      if (spare === made) spare = undefined;
    });
  }

  static take(): BrowserReader {
    const reader = spare ?? new BrowserReader();
    spare = undefined;
    return reader;
  }

  close(): void {
    const { element } = this;
    this.isClosed = true;
    this.hls?.destroy();
    element.pause();
    // Without a source the browser lets go of what it has decoded.
    element.removeAttribute('src');
    element.load();
    element.remove();
  }
}
