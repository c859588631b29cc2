import type Hls from 'hls.js';
import type { LoadPolicy } from 'hls.js';
import { loadHls } from './hlsLibrary';

/** Seconds of back buffer, so that rewinding needs no reload. */
const BACK_BUFFER_SECONDS = 60;
/** Few retries, since the caller retries with a fresh URL. */
const SEGMENT_TIMEOUT: LoadPolicy = {
  default: {
    maxTimeToFirstByteMs: 10_000,
    maxLoadTimeMs: 120_000,
    timeoutRetry: { maxNumRetry: 1, retryDelayMs: 0, maxRetryDelayMs: 0 },
    errorRetry: { maxNumRetry: 2, retryDelayMs: 500, maxRetryDelayMs: 1000 },
  },
};

/** The next reader, warmed up while its stream URL is still being requested. */
let spare: BrowserReader | undefined;

/** A video element and the HLS loader that feeds it segments. Used for one stream only. */
export class BrowserReader {
  readonly element = document.createElement('video');
  private hls: Hls | undefined;
  private isClosed = false;
  /** Attaching a MediaSource takes a moment, so it starts immediately. */
  readonly opened = loadHls().then(library => {
    if (this.isClosed || !library.isSupported()) return { library };
    this.hls = new library({
      backBufferLength: BACK_BUFFER_SECONDS,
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
      // The stream that takes this reader reports the error; the next one tries again.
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
    // Removing the source makes the browser release its decoded media.
    element.removeAttribute('src');
    element.load();
    element.remove();
  }
}
