export interface DownloadProgress {
  received: number;
  expected: number;
}

/** The app's file storage. Paths are URIs made of one of `folders` and a file name. */
export interface Files {
  /** Each ends in a slash. */
  readonly folders: {
    /** The OS may clear it. */
    caches: string;
    documents: string;
    /** For files that can be downloaded again and so shouldn't be backed up. */
    support: string;
  };
  exists(path: string): Promise<boolean>;
  /** Reads a file as text; rejects if it doesn't exist. */
  read(path: string): Promise<string>;
  /** Overwrites any existing file. */
  write(path: string, text: string): Promise<void>;
  /** Removes a file, or a folder recursively; a missing path is not an error. */
  remove(path: string): Promise<void>;
  makeFolder(path: string): Promise<void>;
  /** Downloads a URL to a file, bypassing caches, and returns the HTTP status. */
  download(
    url: string,
    path: string,
    onProgress?: (progress: DownloadProgress) => void,
  ): Promise<number>;
}
