import { Emitter } from '#/lib/Emitter';
import type { Subscription } from '#/lib/Subscription';
import type { SetBackgroundWork } from '#/platform/background/types';
import type { NetworkState, Reachability } from '#/platform/reachability/types';
import { DownloadApi } from './DownloadApi';
import {
  INorvShieldErrorCodes as Codes,
  DownloadError,
  RejectedUrlError,
  TransientError,
  UnsupportedStreamError,
} from './errors';
import type { HttpClient } from './HttpClient';
import { type DownloadPlan, planDownload } from './planDownload';
import {
  type DownloadKey,
  getFolder,
  isExpired,
  RecordStore,
  type StoredDownload,
} from './RecordStore';
import { Transfer, type TransferHost } from './Transfer';
import {
  type DownloadProgressEvent,
  DownloadStates,
  type DownloadsModule,
  type FileStore,
} from './types';
import { waitFor } from './waitFor';

export interface EngineOptions {
  files: FileStore;
  http: HttpClient;
  reachability: Reachability;
  setBackgroundWork?: SetBackgroundWork;
  now?: () => number;
  retryDelays?: number[];
}

interface ActiveTransfer {
  folder: string;
  aborter: AbortController;
  /** Never rejects. */
  done: Promise<void>;
}

const { DOWNLOADED, DOWNLOADING, ERROR, NOT_DOWNLOADED, PAUSED } = DownloadStates;
const RETRY_DELAYS = [500, 1000, 2000, 4000, 8000, 15_000, 30_000];

/** For background work that the next occasion repeats. */
const ignore = () => {};

const notFound = () => new DownloadError(Codes.DOWNLOAD_DOES_NOT_EXIST, 'No such download');

/** Runs the download queue, one transfer at a time, on any platform's file store. */
export class DownloadEngine implements DownloadsModule {
  private readonly api: DownloadApi;
  private readonly records: RecordStore;
  private readonly now: () => number;
  private readonly updates = new Emitter<string>();
  private readonly expiredTokens = new Emitter<string>();
  private readonly pauses = new Emitter<{ code: number }>();
  /** The following are keyed by folder. */
  private readonly adding = new Set<string>();
  private readonly removing = new Map<string, Promise<void>>();
  /** Failed downloads are removed at once, and the app's own removal must still succeed. */
  private readonly failed = new Set<string>();
  /** These have kept failing, and continue after the others. */
  private readonly postponed = new Set<string>();
  private active: ActiveTransfer | undefined;
  private networkSubscription: Subscription | undefined;
  private network: NetworkState | undefined;
  private isWifiOnly = false;
  private isNotifying = false;
  private hasReportedWifiPause = false;

  constructor(private readonly options: EngineOptions) {
    this.api = new DownloadApi(options.http, token => this.emit(this.expiredTokens, token));
    this.records = new RecordStore(options.files);
    this.now = options.now ?? Date.now;
  }

  setup(baseUrl: string, realm: string, apiKey: string, deviceId: string, { app = '' }): void {
    this.api.config = { baseUrl, realm, apiKey, deviceId, app };
    if (this.networkSubscription) return;
    const { files, reachability } = this.options;
    this.networkSubscription = reachability.addListener(network => this.setNetwork(network));
    reachability.fetch().then(network => this.network ?? this.setNetwork(network), ignore);
    files.shared?.subscribe(folder => void this.handleExternalChange(folder).catch(ignore));
  }

  setToken(token?: string): void {
    const { account } = this.api;
    this.api.setToken(token);
    if (this.api.account === account) return;
    this.schedule();
    this.resumeWork();
  }

  setWiFiOnlyDownloads(isWifiOnly: boolean): void {
    this.isWifiOnly = isWifiOnly;
    this.schedule();
  }

  async addDownload(
    id: string,
    title: string,
    quality: string,
    language: string,
    extraData: string,
    images: { thumbnail?: string },
  ): Promise<void> {
    const { account } = this.api;
    if (!account) throw new DownloadError(Codes.MISSING_AUTH_TOKEN, 'The user is signed out');
    if (!/^\d+$/.test(id)) throw new DownloadError(Codes.INVALID_URL, 'Invalid video id');
    this.assertNetworkIsAllowed();
    const key = { account, id };
    const folder = getFolder(key);
    const exists = new DownloadError(Codes.DOWNLOAD_ALREADY_EXISTS, 'The download exists');
    if (this.adding.has(folder)) throw exists;
    this.adding.add(folder);
    try {
      await this.removing.get(folder);
      const existing = await this.records.get(key);
      if (existing && !isExpired(existing, this.now())) throw exists;
      await this.records.updateReleases(account, ids => ids.filter(other => other !== id));
      const details = { title, quality, language, extraData, thumbnailUrl: images.thumbnail };
      const start = existing ? await this.renew(existing) : await this.create(key, details);
      // The caller learns that the download was accepted before any event about it.
      setTimeout(start, 0);
    } catch (failure) {
      if (failure instanceof DownloadError) throw failure;
      throw new DownloadError(Codes.GENERAL_ERROR, 'The download could not be saved');
    } finally {
      this.adding.delete(folder);
    }
  }

  async getAllDownloads(shouldCheckAccess: boolean): Promise<string[]> {
    return this.describe(shouldCheckAccess);
  }

  async getDownload(id: string, shouldCheckAccess: boolean): Promise<string> {
    const [record] = await this.describe(shouldCheckAccess, id);
    if (!record) throw notFound();
    return record;
  }

  async removeDownload(id: string): Promise<void> {
    const key = this.getKey(id);
    if (this.failed.delete(getFolder(key))) return;
    if (!this.removing.has(getFolder(key)) && !(await this.records.get(key))) throw notFound();
    await this.remove(key).catch(() => {
      throw new DownloadError(Codes.DELETE_ERROR, 'The files could not be removed');
    });
  }

  async pauseDownload(id: string): Promise<void> {
    const key = this.getKey(id);
    await this.changeState(key, DOWNLOADING, PAUSED, Codes.ASSET_IS_NOT_DOWNLOADING_TO_BE_PAUSED);
    await this.stopTransfer(getFolder(key));
  }

  async resumeDownload(id: string): Promise<void> {
    const key = this.getKey(id);
    this.assertNetworkIsAllowed();
    await this.changeState(key, PAUSED, DOWNLOADING, Codes.ASSET_IS_NOT_SUSPENDED_TO_BE_RESUMED);
  }

  async updateWatchProgress(id: string, position: number): Promise<void> {
    const { profile } = this.api;
    const record = await this.records.update(this.getKey(id), ({ positions }) => ({
      positions: { ...positions, [profile]: position },
    }));
    if (!record) throw notFound();
  }

  startDownloadsNotifications(): void {
    this.isNotifying = true;
  }

  stopDownloadsNotifications(): void {
    this.isNotifying = false;
  }

  downloadUpdate(handler: (event: string) => void): Subscription {
    return this.updates.on(handler);
  }

  tokenExpired(handler: (token: string) => void): Subscription {
    return this.expiredTokens.on(handler);
  }

  downloadPaused(handler: (error: { code: number }) => void): Subscription {
    return this.pauses.on(handler);
  }

  // Records

  private getKey(id: string): DownloadKey {
    const { account } = this.api;
    if (!account || !/^\d+$/.test(id)) throw notFound();
    return { account, id };
  }

  /** Resolves with the function that starts the download. */
  private async create(
    key: DownloadKey,
    details: Pick<StoredDownload, 'title' | 'quality' | 'language' | 'extraData' | 'thumbnailUrl'>,
  ): Promise<() => void> {
    const grant = await this.api.requestGrant({ ...key, ...details });
    try {
      const plan = await planDownload(this.options.http, grant, details.quality);
      if (this.api.account !== key.account) {
        throw new DownloadError(Codes.MISSING_AUTH_TOKEN, 'The user has signed out');
      }
      await this.records.create({
        ...key,
        ...details,
        state: DOWNLOADING,
        progress: 0,
        downloadTime: this.now(),
        expiresAt: grant.expiresAt,
        checkpoint: { segments: 0 },
        subtitles: [],
      });
      this.failed.delete(getFolder(key));
      this.options.files.prepareForOffline?.();
      return () => this.schedule({ folder: getFolder(key), plan });
    } catch (failure) {
      await this.remove(key).catch(ignore);
      throw failure;
    }
  }

  /** An expired download still has its files. */
  private async renew(record: StoredDownload): Promise<() => void> {
    const { expiresAt } = await this.api.requestGrant(record);
    await this.records.update(record, () => ({ expiresAt }));
    return () => this.report(record);
  }

  private remove(key: DownloadKey): Promise<void> {
    const folder = getFolder(key);
    const run = async () => {
      try {
        await this.stopTransfer(folder);
        await this.records.remove(key);
        this.release(key).catch(ignore);
      } finally {
        this.removing.delete(folder);
        this.schedule();
      }
    };
    const removal = this.removing.get(folder) ?? run();
    this.removing.set(folder, removal);
    return removal;
  }

  private async changeState(
    key: DownloadKey,
    from: StoredDownload['state'],
    to: StoredDownload['state'],
    wrongStateCode: number,
  ): Promise<void> {
    const record = await this.records.update(key, ({ state }) => {
      if (state !== from) throw new DownloadError(wrongStateCode, `The download is ${state}`);
      return { state: to };
    });
    if (!record) throw notFound();
    this.report(record);
    this.schedule();
  }

  private async describe(shouldCheckAccess: boolean, id?: string): Promise<string[]> {
    const { account, profile } = this.api;
    if (!account) return [];
    if (shouldCheckAccess) await this.checkAccess(account, id);
    const records = await this.records.describe({ account, profile }, this.now(), id);
    if (this.api.account !== account) return this.describe(false, id);
    if (records.length) this.options.files.prepareForOffline?.();
    return records.map(record => JSON.stringify(record));
  }

  private async checkAccess(account: string, id?: string): Promise<void> {
    const all = await this.records.list(account);
    const records = all.filter(record => id === undefined || record.id === id);
    if (!records.length || this.api.account !== account) return;
    const { granted, revoked } = await this.api.checkAccess(records.map(record => record.id));
    await Promise.allSettled(
      records.map(record => {
        if (revoked.includes(record.id)) return this.remove(record);
        const grant = granted.find(({ id: grantedId }) => grantedId === record.id);
        return grant && this.records.update(record, () => ({ expiresAt: grant.expiresAt }));
      }),
    );
  }

  /** Notifies the backend of a removal. If that fails, `resumeWork` repeats it. */
  private async release({ account, id }: DownloadKey): Promise<void> {
    if (this.api.account !== account) return;
    await this.api.release(id);
    await this.records.updateReleases(account, ids => ids.filter(other => other !== id));
  }

  private async handleExternalChange(folder: string): Promise<void> {
    const { before, after } = await this.records.refresh(folder);
    if (after && (after.state !== before?.state || after.progress !== before.progress)) {
      this.report(after);
    } else if (before && !after) {
      this.report(before, NOT_DOWNLOADED);
    }
    this.schedule();
  }

  // Queue

  private get isWaitingForWifi(): boolean {
    // A browser rarely knows its connection type, so an unknown one counts as Wi-Fi.
    return this.isWifiOnly && this.network?.type === 'cellular';
  }

  private assertNetworkIsAllowed(): void {
    if (!this.isWaitingForWifi) return;
    throw new DownloadError(Codes.ONLY_WIFI_NETWORK_ALLOWED, 'Downloads are limited to Wi-Fi');
  }

  private setNetwork(network: NetworkState): void {
    const previous = this.network;
    this.network = network;
    if (network.type === previous?.type && network.isConnected === previous.isConnected) return;
    // Requests on the previous connection would hang until they time out.
    this.active?.aborter.abort();
    this.resumeWork();
  }

  /** Continues the transfers and releases that a restart or a lost connection interrupted. */
  private resumeWork(): void {
    const { account } = this.api;
    if (!account) return;
    const run = async () => {
      await this.records.list(account);
      this.schedule();
      if (this.network?.isConnected === false) return;
      const releases = await this.records.updateReleases(account, ids => ids);
      for (const id of releases) await this.release({ account, id });
    };
    run().catch(ignore);
  }

  /** The downloads that aren't complete, paused or being removed, oldest first. */
  private get waiting(): StoredDownload[] {
    return this.records
      .peek(this.api.account)
      .filter(record => record.state === DOWNLOADING && !this.removing.has(getFolder(record)));
  }

  /** Also keeps the app running while it is offline: in the background, it couldn't start again. */
  private updateBackgroundWork(): void {
    const { active, waiting } = this;
    const current = waiting.find(record => getFolder(record) === active?.folder) ?? waiting[0];
    this.options.setBackgroundWork?.(this.isWaitingForWifi ? undefined : current);
  }

  /** Starts or stops the transfer to match the records and the network. */
  private schedule(added?: { folder: string; plan: DownloadPlan }): void {
    const { waiting } = this;
    this.updateBackgroundWork();
    const isHeldForWifi = this.isWaitingForWifi && waiting.length > 0;
    if (isHeldForWifi && !this.hasReportedWifiPause) {
      this.emit(this.pauses, { code: Codes.ASSET_DOWNLOAD_PAUSED_DUE_TO_WIFI_ONLY });
    }
    // Losing the cellular connection for a moment doesn't make it a new pause.
    if (this.network?.isConnected !== false) this.hasReportedWifiPause = isHeldForWifi;

    const isConnected = this.network !== undefined && this.network.isConnected !== false;
    const runnable = isConnected && !this.isWaitingForWifi ? waiting : [];
    const { active } = this;
    if (active) {
      if (!runnable.some(record => getFolder(record) === active.folder)) active.aborter.abort();
      return;
    }
    let next = runnable.find(record => !this.postponed.has(getFolder(record)));
    if (!next) {
      this.postponed.clear();
      [next] = runnable;
    }
    if (!next) return;
    const folder = getFolder(next);
    const aborter = new AbortController();
    const plan = added?.folder === folder ? added.plan : undefined;
    const done = this.runTransfer(next, aborter.signal, plan).then(() => {
      this.active = undefined;
      this.schedule();
    });
    this.active = { folder, aborter, done };
  }

  private async stopTransfer(folder: string): Promise<void> {
    if (this.active?.folder !== folder) return;
    this.active.aborter.abort();
    await this.active.done;
  }

  private async runTransfer(
    key: DownloadKey,
    signal: AbortSignal,
    plan?: DownloadPlan,
  ): Promise<void> {
    const { files, retryDelays = RETRY_DELAYS } = this.options;
    const run = () => this.transfer(key, signal, plan);
    try {
      await (files.shared?.withLock('transfer', run, signal) ?? run());
    } catch {
      await waitFor(retryDelays.at(-1) ?? 0, signal);
    }
    if (files.shared) await this.records.removeIfOrphaned(key).catch(ignore);
  }

  private async transfer(key: DownloadKey, signal: AbortSignal, plan?: DownloadPlan) {
    // Another instance may have advanced it while this one waited for the lock.
    const record = await this.records.get(key);
    if (record?.state !== DOWNLOADING) return;
    const { files, http, retryDelays = RETRY_DELAYS } = this.options;
    const save: TransferHost['save'] = async change => {
      const saved = await this.records.update(key, ({ progress }) => ({
        ...change,
        progress: Math.max(progress, change.progress ?? 0),
      }));
      // A completed download is reported even if a pause arrived just too late.
      const isCurrent = saved?.state === DOWNLOADED || (saved && !signal.aborted);
      if (!isCurrent || change.progress === undefined) return;
      this.report(saved);
      this.updateBackgroundWork();
    };
    const requestPlan: TransferHost['requestPlan'] = async own =>
      planDownload(http, await this.api.requestGrant(record, own), record.quality, own);
    const isBlocking = () => this.waiting.length > 1;
    const host = { files, http, isBlocking, retryDelays, requestPlan, save };
    try {
      const result = await new Transfer(record, host, signal, plan).run();
      if (!signal.aborted) await save({ ...result, state: DOWNLOADED, progress: 1 });
    } catch (failure) {
      if (signal.aborted) return;
      if (failure instanceof TransientError) {
        this.postponed.add(getFolder(key));
        return;
      }
      const { progress = 0 } = (await this.records.get(key)) ?? {};
      // Some public networks block videos, so only the API's own refusal removes the files. A stream
      // that was readable may have arrived cut short.
      const mayPass =
        failure instanceof RejectedUrlError ||
        (failure instanceof UnsupportedStreamError && progress > 0);
      if (mayPass) {
        const paused = await this.records.update(key, () => ({ state: PAUSED }));
        if (paused) this.report(paused);
        this.emit(this.pauses, { code: Codes.DOWNLOADS_ON_PAUSE });
        return;
      }
      // Removed here, so that a full disk is freed even if the app isn't listening.
      await this.records.remove(key);
      this.failed.add(getFolder(key));
      this.release(key).catch(ignore);
      this.report(record, ERROR);
    }
  }

  // Events

  private report(record: StoredDownload, state: DownloadStates = record.state): void {
    if (record.account !== this.api.account) return;
    const event: DownloadProgressEvent = { id: record.id, state, progress: record.progress };
    this.emit(this.updates, JSON.stringify(event));
  }

  private emit<Payload>(emitter: Emitter<Payload>, payload: Payload): void {
    if (this.isNotifying) emitter.emit(payload);
  }
}
