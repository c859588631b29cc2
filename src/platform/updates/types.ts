import type { DownloadProgress } from '#/platform/files/types';

/** Over-the-air updates of the JS bundle. */
export interface Updates {
  /** False where only the built-in bundle can run, such as on web. */
  readonly isSupported: boolean;
  /** Version of the running bundle, 0 for the built-in one. */
  getCurrentVersion(): Promise<number>;
  /**
   * Downloads a bundle and resolves to its file path. Rejects only if no response could be stored: an
   * error page is a file that fails its digest check.
   */
  download(url: string, onProgress: (progress: DownloadProgress) => void): Promise<string>;
  /** Takes effect on the next launch. */
  install(file: string, version?: number): Promise<void>;
  /** Reverts to the built-in bundle on the next launch. */
  removeInstalled(): Promise<void>;
  restart(): Promise<void>;
}
