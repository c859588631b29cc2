import { isRecord } from '#/lib/isRecord';
import { HlsWriter } from './HlsWriter';
import type { Checkpoint } from './MediaWriter';
import { Mp4Writer } from './Mp4Writer';
import { DownloadStates, type FileStore, type NativeDownloadRecord } from './types';

/** What is saved about a download. It holds no paths: an iOS app's folder moves with updates. */
export interface StoredDownload {
  id: string;
  account: string;
  title: string;
  quality: string;
  language: string;
  extraData: string;
  thumbnailUrl?: string;
  state: 'DOWNLOADING' | 'PAUSED' | 'DOWNLOADED';
  progress: number;
  downloadTime: number;
  expiresAt: number;
  /** Each profile's watch position, in seconds. */
  positions?: Record<string, number>;
  /** The fingerprint of the plan that the stored files belong to. */
  fingerprint?: string;
  checkpoint: Checkpoint;
  /** The languages stored so far; a language's index names its file. */
  subtitles: string[];
  /** The name of the stored thumbnail. */
  thumbnail?: string;
}

/** Downloads belong to the account, watch positions to its profiles. */
export interface Viewer {
  account: string;
  profile: string;
}

export type DownloadKey = Pick<StoredDownload, 'account' | 'id'>;

const RECORD = 'record.json';
const RELEASES = 'releases.json';
const ACCOUNT_FOLDER = /^[0-9a-f]+$/;
const DOWNLOAD_FOLDER = /^[0-9a-f]+-\d+$/;
export const WRITERS = { hls: HlsWriter, mp4: Mp4Writer };

export const getSubtitleName = (index: number): string => `subtitles-${index}.vtt`;

/** Hexadecimal, so that no account id can affect a path. */
const getAccountFolder = (account: string): string =>
  [...new TextEncoder().encode(account)].map(byte => byte.toString(16).padStart(2, '0')).join('');

export const getFolder = ({ account, id }: DownloadKey): string =>
  `${getAccountFolder(account)}-${id}`;

function parseJson(text = ''): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

const isStoredDownload = (value: unknown): value is StoredDownload =>
  isRecord(value) &&
  typeof value.id === 'string' &&
  typeof value.account === 'string' &&
  isRecord(value.checkpoint) &&
  Array.isArray(value.subtitles);

export const isExpired = ({ state, expiresAt }: StoredDownload, now: number): boolean =>
  state === DownloadStates.DOWNLOADED && expiresAt <= now;

/**
 * The records of all accounts' downloads, one file in each download's folder. Operations run one at
 * a time and change the saved record, not the cached one, which another browser tab may have made
 * stale.
 */
export class RecordStore {
  private readonly cache = new Map<string, StoredDownload>();
  private queue: Promise<unknown> = Promise.resolve();
  private isLoaded = false;

  constructor(private readonly files: FileStore) {}

  /** Oldest first. Empty until another method has loaded the records. */
  peek(account?: string): StoredDownload[] {
    return [...this.cache.values()]
      .filter(record => record.account === account)
      .sort((a, b) => a.downloadTime - b.downloadTime);
  }

  list(account?: string): Promise<StoredDownload[]> {
    return this.enqueue(async () => this.peek(account));
  }

  get(key: DownloadKey): Promise<StoredDownload | undefined> {
    return this.enqueue(() => this.read(getFolder(key)));
  }

  /** Reads a record that another instance changed. */
  refresh(folder: string): Promise<{ before?: StoredDownload; after?: StoredDownload }> {
    return this.enqueue(async () => ({
      before: this.cache.get(folder),
      after: await this.read(folder),
    }));
  }

  create(record: StoredDownload): Promise<void> {
    return this.enqueue(() => this.save(record));
  }

  /** Resolves with the new record, or undefined if the download no longer exists. */
  update(
    key: DownloadKey,
    getChange: (record: StoredDownload) => Partial<StoredDownload>,
  ): Promise<StoredDownload | undefined> {
    return this.enqueue(async () => {
      const record = await this.read(getFolder(key));
      const updated = record && { ...record, ...getChange(record) };
      if (updated) await this.save(updated);
      return updated;
    });
  }

  /** Removes a download with all its files, and adds it to the releases. */
  remove(key: DownloadKey): Promise<void> {
    return this.enqueue(async () => {
      const folder = getFolder(key);
      const addRelease = () =>
        this.changeReleases(key.account, ids => [...new Set([...ids, key.id])]).catch(() => {});
      // First, because the app may end before all files are gone: the next launch removes the rest.
      await addRelease();
      await this.files.removeFolder(folder);
      this.cache.delete(folder);
      this.files.shared?.publish(folder);
      // A full disk had no room for it.
      await addRelease();
    });
  }

  /** Removes the files that a transfer wrote while another instance was removing its download. */
  removeIfOrphaned(key: DownloadKey): Promise<void> {
    return this.enqueue(async () => {
      if (!(await this.read(getFolder(key)))) await this.files.removeFolder(getFolder(key));
    });
  }

  /** The downloads as the app sees them, newest first. Those whose files are gone are dropped. */
  describe(viewer: Viewer, now: number, id?: string): Promise<NativeDownloadRecord[]> {
    return this.enqueue(async () => {
      const records = this.peek(viewer.account).filter(
        record => id === undefined || record.id === id,
      );
      const described = await Promise.all(
        records.map(record => this.describeOne(record, viewer, now)),
      );
      return described.flat().reverse();
    });
  }

  /** Changes the ids of removed downloads that the backend hasn't been notified of yet. */
  updateReleases(account: string, change: (ids: string[]) => string[]): Promise<string[]> {
    return this.enqueue(() => this.changeReleases(account, change));
  }

  private async changeReleases(
    account: string,
    change: (ids: string[]) => string[],
  ): Promise<string[]> {
    const folder = getAccountFolder(account);
    const before = await this.readReleases(folder);
    const after = change(before);
    if (after.length === before.length) return after;
    if (after.length) await this.files.writeAtomically(folder, RELEASES, JSON.stringify(after));
    else await this.files.removeFolder(folder);
    return after;
  }

  private async readReleases(accountFolder: string): Promise<string[]> {
    const saved = parseJson(await this.files.readText(accountFolder, RELEASES));
    return Array.isArray(saved) ? saved.map(String) : [];
  }

  private enqueue<Result>(operation: () => Promise<Result>): Promise<Result> {
    const task = async () => {
      if (!this.isLoaded) await this.load();
      return operation();
    };
    const result = this.queue.then(() => this.files.shared?.withLock('records', task) ?? task());
    this.queue = result.catch(() => {});
    return result;
  }

  private async load(): Promise<void> {
    const names = await this.files.listFolders();
    const removed = new Set<string>();
    // A folder that can't be read right now is skipped, never removed.
    await Promise.allSettled(
      names
        .filter(name => ACCOUNT_FOLDER.test(name))
        .map(async name => {
          for (const id of await this.readReleases(name)) removed.add(`${name}-${id}`);
        }),
    );
    await Promise.allSettled(
      names
        .filter(name => DOWNLOAD_FOLDER.test(name))
        .map(async folder => {
          const isKept = !removed.has(folder) && (await this.read(folder));
          if (!isKept) await this.files.removeFolder(folder);
        }),
    );
    this.isLoaded = true;
  }

  private async read(folder: string): Promise<StoredDownload | undefined> {
    const saved = parseJson(await this.files.readText(folder, RECORD));
    const record = isStoredDownload(saved) ? saved : undefined;
    if (record) this.cache.set(folder, record);
    else this.cache.delete(folder);
    return record;
  }

  private async save(record: StoredDownload): Promise<void> {
    const folder = getFolder(record);
    await this.files.writeAtomically(folder, RECORD, JSON.stringify(record));
    this.cache.set(folder, record);
    this.files.shared?.publish(folder);
  }

  private async describeOne(
    record: StoredDownload,
    { profile }: Viewer,
    now: number,
  ): Promise<NativeDownloadRecord[]> {
    const { files } = this;
    const { id, title, state, progress, downloadTime, extraData, positions } = record;
    const folder = getFolder(record);
    const Writer = WRITERS[files.format];
    const isComplete = state === DownloadStates.DOWNLOADED;
    if (isComplete && !(await Writer.isIntact(files, folder, record.checkpoint))) {
      await files.removeFolder(folder);
      this.cache.delete(folder);
      return [];
    }
    const thumbnail = record.thumbnail && (await files.getAssetUrl(folder, record.thumbnail));
    const subtitles = await Promise.all(
      (isComplete ? record.subtitles : []).map(async (language, index) => [
        language,
        await files.getAssetUrl(folder, getSubtitleName(index)),
      ]),
    );
    const hasExpired = isExpired(record, now);
    const url = isComplete && !hasExpired ? files.getMediaUrl(folder, Writer.entry) : undefined;
    return [
      {
        id,
        title,
        downloadState: hasExpired ? DownloadStates.NOT_DOWNLOADED : state,
        progress,
        downloadTime,
        extraData,
        position: positions?.[profile],
        images: JSON.stringify({ thumbnail: thumbnail ?? record.thumbnailUrl }),
        subtitles: JSON.stringify(Object.fromEntries(subtitles)),
        url,
        localFileUri: url,
      },
    ];
  }
}
