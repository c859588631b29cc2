export interface DownloadProgress {
  received: number;
  expected: number;
}

/** The application's own files. Paths are addresses, made of a folder below and a name. */
export interface Files {
  /** Each ends in a slash. */
  readonly folders: {
    /** The system may empty it. */
    caches: string;
    documents: string;
    /** For files that can be fetched again, and so belong in no backup. */
    support: string;
  };
  exists(path: string): Promise<boolean>;
  /** The text of a file; rejects when there is none. */
  read(path: string): Promise<string>;
  /** Replaces what stands there. */
  write(path: string, text: string): Promise<void>;
  /** Removes a file, or a folder with all it holds; what isn't there is no failure. */
  remove(path: string): Promise<void>;
  makeFolder(path: string): Promise<void>;
  /** Fetches an address into a file, past every cache, and gives the answer's status. */
  download(
    url: string,
    path: string,
    onProgress?: (progress: DownloadProgress) => void,
  ): Promise<number>;
}
