import type { DownloadProgress } from '#/platform/files/types';

/** Replaces the application's code without a new installation from the store. */
export interface Updates {
  /** False where only the built-in code can run, as in a browser. */
  readonly isSupported: boolean;
  /** The version recorded with the running bundle, 0 for the built-in one. */
  getCurrentVersion(): Promise<number>;
  /** Fetches a bundle and gives the path of its file. */
  download(url: string, onProgress: (progress: DownloadProgress) => void): Promise<string>;
  /** The bundle runs from the next start on. */
  install(file: string, version?: number): Promise<void>;
  /** From the next start on the built-in bundle runs again. */
  removeInstalled(): Promise<void>;
  restart(): Promise<void>;
}
