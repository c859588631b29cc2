import type { Subscription } from '#/lib/Subscription';

export const DownloadStates = {
  NOT_DOWNLOADED: 'NOT_DOWNLOADED',
  DOWNLOADING: 'DOWNLOADING',
  PAUSED: 'PAUSED',
  DOWNLOADED: 'DOWNLOADED',
  ERROR: 'ERROR',
} as const;
export type DownloadStates = (typeof DownloadStates)[keyof typeof DownloadStates];

export const DownloadListeners = {
  DOWNLOAD_UPDATE: 'downloadUpdate',
  TOKEN_EXPIRED: 'tokenExpired',
  DOWNLOAD_PAUSED: 'downloadPaused',
} as const;
export type DownloadListeners = (typeof DownloadListeners)[keyof typeof DownloadListeners];

/** One download as the module reports it, serialised as JSON. */
export interface NativeDownloadRecord {
  id: string;
  title: string;
  downloadState: DownloadStates;
  /** From 0 to 1. */
  progress: number;
  downloadTime: number;
  /** JSON: `{ thumbnail }`. */
  images?: string;
  /** JSON: subtitle file URLs by language. */
  subtitles?: string;
  /** The JSON passed to `addDownload`. */
  extraData?: string;
  /** The stored video on Android and in the browser. */
  url?: string;
  /** The stored video on iOS. */
  localFileUri?: string;
  /** The last position that the profile passed to `updateWatchProgress`, in seconds. */
  position?: number;
}

/** The payload of `downloadUpdate`, serialised as JSON. */
export interface DownloadProgressEvent {
  id: string;
  state: DownloadStates;
  progress: number;
}

/**
 * Downloads videos and stores them for offline playback. A download belongs to the account of the
 * token that added it, and every operation sees the current account's downloads only. Operations
 * reject with a `DownloadError`.
 */
export interface DownloadsModule {
  setup(
    baseUrl: string,
    realm: string,
    apiKey: string,
    deviceId: string,
    options: { app: string },
  ): void;
  /** Without a token, transfers stop and no download is listed. */
  setToken(token?: string): void;
  setWiFiOnlyDownloads(isWifiOnly: boolean): void;
  /** Resolves once the download is queued; progress follows through `downloadUpdate`. */
  addDownload(
    id: string,
    title: string,
    quality: string,
    language: string,
    extraData: string,
    images: { thumbnail?: string },
    subtitleFormat: string,
  ): Promise<void>;
  /** Newest first. The access check renews downloads and removes the revoked ones. */
  getAllDownloads(shouldCheckAccess: boolean): Promise<string[]>;
  getDownload(id: string, shouldCheckAccess: boolean): Promise<string>;
  removeDownload(id: string): Promise<void>;
  pauseDownload(id: string): Promise<void>;
  resumeDownload(id: string): Promise<void>;
  /** In seconds. */
  updateWatchProgress(id: string, position: number): Promise<void>;
  startDownloadsNotifications(): void;
  stopDownloadsNotifications(): void;
  downloadUpdate(handler: (event: string) => void): Subscription;
  tokenExpired(handler: (token: string) => void): Subscription;
  downloadPaused(handler: (error: { code: number }) => void): Subscription;
}

export type Bytes = Uint8Array<ArrayBuffer>;

/** Where downloads are stored: one flat folder each. The only part that differs by platform. */
export interface FileStore {
  readonly isSupported: boolean;
  /** What the platform's player can open: HLS playlists with their segments, or one MP4 file. */
  readonly format: 'hls' | 'mp4';
  listFolders(): Promise<string[]>;
  /** A missing folder is not an error. */
  removeFolder(folder: string): Promise<void>;
  has(folder: string, name: string): Promise<boolean>;
  /** Creates the folder if needed. */
  write(folder: string, name: string, content: Bytes | string): Promise<void>;
  /** Like `write`, but a crash or a full disk leaves the previous content intact. */
  writeAtomically(folder: string, name: string, content: string): Promise<void>;
  /** Reads a file saved with `writeAtomically`; undefined if there is none. */
  readText(folder: string, name: string): Promise<string | undefined>;
  /** The URL from which the player loads a video or playlist. */
  getMediaUrl(folder: string, name: string): string;
  /** The URL from which an image or subtitle file loads. */
  getAssetUrl(folder: string, name: string): Promise<string | undefined>;
  /** Required for the `mp4` format. */
  randomAccess?: {
    getSize(folder: string, name: string): Promise<number>;
    writeAt(folder: string, name: string, offset: number, content: Bytes): Promise<void>;
  };
  /** Present where several instances of the app share the store: browser tabs. */
  shared?: {
    /** Runs the task while no other instance holds the lock. Aborting gives up waiting. */
    withLock<Result>(
      name: string,
      task: () => Promise<Result>,
      signal?: AbortSignal,
    ): Promise<Result>;
    /** Notifies the other instances that a folder's record changed. */
    publish(folder: string): void;
    subscribe(listener: (folder: string) => void): void;
  };
  /** Called whenever the account has a download, to prepare for going offline. */
  prepareForOffline?(): void;
}
