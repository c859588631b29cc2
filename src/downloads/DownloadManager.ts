import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { VideoEvents } from '#/analytics/events';
import { buildConfig } from '#/base/buildConfig';
import { DeviceInfo } from '#/base/DeviceInfo';
import { isAndroid } from '#/base/deviceType';
import { lateImports } from '#/base/lateImports';
import { DISMISSED, isUserChanged } from '#/base/logging/errors';
import { LoggerService } from '#/base/logging/LoggerService';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { DownloadQualities } from '#/base/state/settings/types';
import { dispatch, store } from '#/base/store';
import { ContentApi } from '#/content/api';
import type { ContentId, ContentItem } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import { SeriesApi } from '#/flows/series/api';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { transformIso3ToActionSheetOptions } from '#/labels/languageOptions';
import { getUnityLanguage } from '#/labels/languages';
import { Observable } from '#/lib/Observable';
import type { Subscription } from '#/lib/Subscription';
import { showToast } from '#/navigation/overlays';
import { requestProgressNotification } from '#/platform/background';
import { dialog } from '#/platform/dialog';
import { canStoreDownloads, RNNorvShield } from '#/platform/downloads';
import { INorvShieldErrorCodes as Codes } from '#/platform/downloads/errors';
import { DownloadListeners, type DownloadProgressEvent } from '#/platform/downloads/types';
import { settings } from '#/platform/settings';
import { VideoApi } from '#/player/video/VideoApi';
import { AccountSelectors } from '#/profiles/account/selectors';
import { http } from '#/realm/DependencyManager';
import { apiKey } from '#/realm/http/apiKey';
import { NORV_APP_HEADER } from '#/realm/http/vocabulary';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { DownloadGrouping } from '#/realm/vocabulary';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { getSessionUser } from '#/session/authentication/selectors';
import { DownloadActions } from './actions';
import { getErrorCode, getErrorHandling } from './downloadErrors';
import { normalizeDownloadItem, SUBTITLE_FORMAT } from './normalizeDownloadItem';
import { DownloadSelectors } from './selectors';
import { type DownloadExtraData, type DownloadRecord, DownloadStates } from './types';

export interface DownloadPreferences {
  /** A locale. */
  preferredAudioLanguage?: string;
  quality: DownloadQualities;
  wifiOnly: boolean;
}

export interface DownloadRequest extends DownloadExtraData {
  id: string;
  title: string;
  quality: DownloadQualities;
  /** ISO 639-2. */
  language: string;
  thumbnailUrl?: string;
}

const DEFAULT_LANGUAGE = 'eng';

const isOffline = () => ConnectionStateSelector.getIsOffline(store.getState());
const getAccount = () => getSessionUser(store.getState())?.sub;
const getRecord = (id: ContentId) => DownloadSelectors.makeGetItemById()(store.getState(), id);
const isMissing = (error: unknown) => getErrorCode(error) === Codes.DOWNLOAD_DOES_NOT_EXIST;

/** The module requests a token again when it needs one. */
const ignore = () => {};

function showAlert(label: string): void {
  dialog.alert({ title: '', message: getLabel(label), buttons: [{ text: getLabel(LABELS.ok) }] });
}

/** The only caller of the download module. Keeps the `download` slice in sync with it. */
export class DownloadManager {
  /** For components: the React compiler would freeze a read of `enabled`. */
  static readonly enabledState = new Observable(false);
  static readonly baseUrl = settings.downloadsOrigin;
  static readonly subtitleFormat = SUBTITLE_FORMAT;
  static readonly registeredEventSubscriptions = new Map<DownloadListeners, Subscription>();
  static readonly normalizeDownloadItem = normalizeDownloadItem;
  /** The value last passed to the module. */
  static isWifiOnly = false;
  private static unsubscribeFromStore: (() => void) | undefined;
  /** As of the last store update. */
  private static seen: { account?: string; isOffline?: boolean } = {};
  /** The latest reload of each download; a deletion cancels it. */
  private static readonly reloads = new Map<string, symbol>();

  static get enabled(): boolean {
    return DownloadManager.enabledState.get();
  }

  /** False on the iOS simulator. */
  static isSupported(): boolean {
    return canStoreDownloads && (isAndroid || !DeviceInfo.isEmulator);
  }

  static isGroupingEnabled(): boolean {
    return SupportedFeatures.dynamic.downloadGroupingMode !== DownloadGrouping.UNGROUPED;
  }

  static isGroupedBySeries(): boolean {
    return SupportedFeatures.dynamic.downloadGroupingMode === DownloadGrouping.GROUPED_SERIES;
  }

  // Lifecycle

  /** Called at launch and after every sign-in. */
  static start(): void {
    DownloadManager.setEnabled(SupportedFeatures.dynamic.enableDownloadToGo);
  }

  static setEnabled(isEnabled: boolean): void {
    if (!DownloadManager.isSupported()) return;
    const wasEnabled = DownloadManager.enabled;
    DownloadManager.enabledState.set(isEnabled);
    if (isEnabled) {
      DownloadManager.setupAndGetAllDownloads().catch(error =>
        DownloadManager.logError('Cannot set up', error),
      );
    } else if (wasEnabled) DownloadManager.destroy();
  }

  static async setupAndGetAllDownloads(): Promise<void> {
    await DownloadManager.setup();
    void DownloadManager.getAllDownloads();
  }

  static async setup(): Promise<void> {
    const { baseUrl } = DownloadManager;
    const options = { app: NORV_APP_HEADER };
    RNNorvShield.setup(baseUrl, buildConfig.NORV_REALM, apiKey(), DeviceInfo.deviceID, options);
    DownloadManager.setWiFiOnlyDownloads(DownloadManager.getPreferences().wifiOnly);
    // Before the token, which starts transfers that may have something to report.
    DownloadManager.startEventListeners();
    DownloadManager.unsubscribeFromStore?.();
    DownloadManager.unsubscribeFromStore = store.subscribe(DownloadManager.handleStoreUpdate);
    DownloadManager.seen = { account: getAccount(), isOffline: isOffline() };
    await DownloadManager.setToken();
  }

  static destroy(): void {
    DownloadManager.removeEventListeners();
  }

  /** With `force`, refreshes the token if the module found the stored one expired. */
  static async setToken(force = false, expiredToken?: string): Promise<void> {
    let tokens = await AuthenticationManager.getTokens();
    if (force && expiredToken === tokens.authorisationToken) {
      await http().refresh();
      tokens = await AuthenticationManager.getTokens();
    }
    RNNorvShield.setToken(tokens.authorisationToken || undefined);
  }

  static setWiFiOnlyDownloads(isWifiOnly: boolean): void {
    DownloadManager.isWifiOnly = isWifiOnly;
    RNNorvShield.setWiFiOnlyDownloads(isWifiOnly);
  }

  static getPreferences(): DownloadPreferences {
    const state = store.getState();
    const { downloadQuality, downloadWifiOnly } = state.settings;
    return {
      preferredAudioLanguage: AccountSelectors.getUserOrProfilePreferences(state).audioLanguage,
      quality: downloadQuality || DownloadQualities.HIGH,
      wifiOnly: Boolean(downloadWifiOnly),
    };
  }

  static handleStoreUpdate(): void {
    const { wifiOnly } = DownloadManager.getPreferences();
    if (wifiOnly !== DownloadManager.isWifiOnly) DownloadManager.setWiFiOnlyDownloads(wifiOnly);

    const previous = DownloadManager.seen;
    const account = getAccount();
    DownloadManager.seen = { account, isOffline: isOffline() };
    if (account !== previous.account) DownloadManager.switchAccount(account);
    // The access check brings back the downloads that expired while offline.
    else if (previous.isOffline && !isOffline()) void DownloadManager.getAllDownloads();
  }

  /** Stops the previous account's transfers and hides its downloads, which stay on the device. */
  private static switchAccount(account?: string): void {
    RNNorvShield.setToken(undefined);
    DownloadManager.reloads.clear();
    dispatch(DownloadActions.fetchSuccess([]));
    if (!account) return;
    DownloadManager.setToken().then(() => DownloadManager.getAllDownloads(), ignore);
  }

  // Downloading

  /** Resolves when the download is queued. On failure, alerts the user and rejects. */
  static async download({ id, title }: { id: ContentId; title?: string }): Promise<void> {
    try {
      if (!DownloadManager.enabled) throw new Error('downloadManager is not enabled');
      const type = EContentType.VOD;
      const videoInfo = await VideoApi.getPlaybackInfo({ id, type });
      const content = await ContentApi.getById({ id, type, version: 'v4' });
      if (!videoInfo || !content) throw new Error('videoInfo or content is empty');

      const { preferredAudioLanguage, quality } = DownloadManager.getPreferences();
      const { description, duration, episodeInformation, thumbnailUrl } = content;
      const seriesId = episodeInformation?.seriesInformation?.id;
      const series = seriesId ? await SeriesApi.getById(Number(seriesId), {}) : undefined;
      const language = await DownloadManager.getDownloadAudioLanguage(
        content,
        preferredAudioLanguage,
      );
      await DownloadManager.setToken();
      await DownloadManager.addDownload({
        id: String(id),
        title: title || content.title || '',
        quality,
        language: language ?? DEFAULT_LANGUAGE,
        description,
        duration,
        episodeInformation,
        thumbnailUrl,
        posterUrl: series?.coverUrl ?? '',
      });
    } catch (error) {
      // The user started it from two places, or the list had lost it.
      if (getErrorCode(error) === Codes.DOWNLOAD_ALREADY_EXISTS) {
        await DownloadManager.getDownloadById(id);
        return;
      }
      // Closing the language sheet rejects without a reason.
      DownloadManager.handleNorvShieldError('Cannot download', error ?? DISMISSED);
      throw error;
    }
  }

  /** The ISO 639-2 code of the audio track; asks the user if their preference doesn't settle it. */
  static async getDownloadAudioLanguage(
    { offlinePlaybackLanguages: codes }: ContentItem,
    preferredLanguage?: string,
  ): Promise<string | undefined> {
    if (!Array.isArray(codes)) return undefined;
    const preferred = getUnityLanguage(preferredLanguage)?.iso3;
    if (preferred && codes.includes(preferred)) return preferred;
    const options = transformIso3ToActionSheetOptions(codes) ?? [];
    if (options.length < 2) return options[0]?.value;
    const title = getLabel(LABELS.chooseLanguage);
    return (await lateImports.sheets.askForSelection({ title, options })).value;
  }

  static async addDownload(request: DownloadRequest): Promise<void> {
    const { id, title, quality, language, thumbnailUrl, description, duration } = request;
    const { episodeInformation, posterUrl } = request;
    const extraData: DownloadExtraData = { description, duration, episodeInformation, posterUrl };
    const isFirst = store.getState().download.ids.length === 0;
    await RNNorvShield.addDownload(
      id,
      title,
      quality,
      language,
      JSON.stringify(extraData),
      { thumbnail: thumbnailUrl },
      DownloadManager.subtitleFormat,
    );
    dispatch(
      DownloadActions.addItem({
        id,
        type: EContentType.VOD,
        title,
        description,
        duration,
        extraData,
        thumbnailUrl,
        downloadState: DownloadStates.DOWNLOADING,
        progress: 0,
      }),
    );
    if (isFirst) requestProgressNotification().catch(ignore);
  }

  static async pause(id: ContentId): Promise<void> {
    try {
      await RNNorvShield.pauseDownload(String(id));
      dispatch(DownloadActions.updateItem({ id, downloadState: DownloadStates.PAUSED }));
    } catch (error) {
      DownloadManager.handleNorvShieldError('Cannot pause download', error);
      throw error;
    }
  }

  static async resume(id: ContentId): Promise<void> {
    try {
      await RNNorvShield.resumeDownload(String(id));
      dispatch(DownloadActions.updateItem({ id, downloadState: DownloadStates.DOWNLOADING }));
    } catch (error) {
      DownloadManager.handleNorvShieldError('Cannot resume download', error);
      throw error;
    }
  }

  // Loading

  /** Replaces the slice's records; a failure keeps them and resolves with an empty list. */
  static async getAllDownloads({ shouldCheckAccess = true } = {}): Promise<DownloadRecord[]> {
    if (!DownloadManager.enabled) return [];
    dispatch(DownloadActions.fetchRequest());
    try {
      const texts = await RNNorvShield.getAllDownloads(shouldCheckAccess && !isOffline());
      return DownloadManager.storeData(texts);
    } catch (error) {
      DownloadManager.logError('Cannot load all downloads', error);
      dispatch(DownloadActions.fetchFailure());
      return [];
    }
  }

  /** Skips a malformed record, so that it doesn't hide the others. */
  static storeData(texts: string[]): DownloadRecord[] {
    const records = texts.flatMap(text => {
      try {
        return [normalizeDownloadItem(text)];
      } catch (error) {
        DownloadManager.logError('Cannot load all downloads', error);
        return [];
      }
    });
    dispatch(DownloadActions.fetchSuccess(records));
    return records;
  }

  /** Reloads one download into the slice; never rejects. */
  static async getDownloadById(id: ContentId): Promise<void> {
    const key = String(id);
    const reload = Symbol(key);
    DownloadManager.reloads.set(key, reload);
    const isCurrent = () =>
      DownloadManager.reloads.get(key) === reload && !getRecord(id)?.isDeleting;
    try {
      const record = normalizeDownloadItem(await RNNorvShield.getDownload(key, !isOffline()));
      if (isCurrent()) dispatch(DownloadActions.addItem(record));
    } catch (error) {
      if (!isMissing(error)) DownloadManager.logError('Cannot load downloaded item by id', error);
      // The access check revoked it.
      else if (isCurrent()) dispatch(DownloadActions.deleteItem(key));
    }
  }

  /** The signed-in account's complete, unexpired copy of a video, without waiting for a request. */
  static async getLocalCopy(id: ContentId): Promise<DownloadRecord | undefined> {
    try {
      const record = normalizeDownloadItem(await RNNorvShield.getDownload(String(id), false));
      if (record.downloadState === DownloadStates.DOWNLOADED) return record;
    } catch (error) {
      if (!isMissing(error)) DownloadManager.logError('Cannot load downloaded item by id', error);
    }
    // It has expired since the list was loaded.
    void DownloadManager.getDownloadById(id);
    return undefined;
  }

  /** Saves the position in seconds; never rejects. */
  static async updateWatchProgress(id: ContentId | undefined, position: number): Promise<void> {
    if (!id) return;
    try {
      await RNNorvShield.updateWatchProgress(String(id), position);
    } catch {
      DownloadManager.logError(`Cannot update download watch progress for VOD ID ${id}`);
    }
  }

  // Deleting

  /** On failure, alerts the user and resolves with false. */
  static async delete(id: ContentId): Promise<boolean> {
    const key = String(id);
    DownloadManager.reloads.delete(key);
    dispatch(DownloadActions.deleteItemPrepare(key));
    try {
      await RNNorvShield.removeDownload(key);
    } catch (error) {
      // One that is already gone, deleted in another tab for example, must still leave the list.
      if (!isMissing(error)) {
        dispatch(DownloadActions.deleteItemFailure(key));
        DownloadManager.handleNorvShieldError('Cannot delete item', error);
        return false;
      }
    }
    DownloadManager.reloads.delete(key);
    dispatch(DownloadActions.deleteItem(key));
    return true;
  }

  /** Deletes one at a time and resolves with the ids that failed. */
  static async deleteMany<Id extends ContentId>(ids: Id[]): Promise<Id[]> {
    const failed: Id[] = [];
    // The last one first: a row that leaves the list re-renders all rows below it.
    for (const id of [...ids].reverse()) {
      if (!(await DownloadManager.delete(id))) failed.unshift(id);
    }
    return failed;
  }

  /** Deletes every download of the signed-in account, listed or not; never rejects. */
  static async deleteAll(): Promise<boolean[]> {
    if (!DownloadManager.isSupported()) return [];
    try {
      // The module has no token if downloads have been switched off since they were made.
      await DownloadManager.setToken();
      const texts = await RNNorvShield.getAllDownloads(false);
      return await Promise.all(texts.map(text => DownloadManager.delete(JSON.parse(text).id)));
    } catch (error) {
      DownloadManager.logError('Cannot load all downloads', error);
      return [];
    }
  }

  // Events

  static startEventListeners(): void {
    if (!DownloadManager.enabled) return;
    const { onDownloadPaused, onDownloadProgress, onTokenExpired } = DownloadManager;
    const subscriptions = DownloadManager.registeredEventSubscriptions;
    RNNorvShield.startDownloadsNotifications();
    for (const subscription of subscriptions.values()) subscription.remove();
    subscriptions
      .set(DownloadListeners.DOWNLOAD_UPDATE, RNNorvShield.downloadUpdate(onDownloadProgress))
      .set(DownloadListeners.TOKEN_EXPIRED, RNNorvShield.tokenExpired(onTokenExpired))
      .set(DownloadListeners.DOWNLOAD_PAUSED, RNNorvShield.downloadPaused(onDownloadPaused));
  }

  static removeEventListeners(): void {
    const subscriptions = DownloadManager.registeredEventSubscriptions;
    RNNorvShield.stopDownloadsNotifications();
    subscriptions.get(DownloadListeners.DOWNLOAD_UPDATE)?.remove();
    subscriptions.delete(DownloadListeners.DOWNLOAD_UPDATE);
  }

  static onDownloadProgress(text: string): void {
    const event: DownloadProgressEvent = JSON.parse(text);
    const { id, state, progress } = event;
    if (state === DownloadStates.NOT_DOWNLOADED || state === DownloadStates.PAUSED) return;
    if (state === DownloadStates.ERROR) {
      void DownloadManager.delete(id);
      showAlert(LABELS.downloadFailedTryAgain);
      DownloadManager.logError('onDownloadProgress error', event);
      return;
    }
    dispatch(DownloadActions.updateItem({ id, downloadState: state, progress }));
    if (state !== DownloadStates.DOWNLOADED) return;
    void DownloadManager.getDownloadById(id);
    AnalyticsManager.track(VideoEvents.DOWNLOAD_SUCCESSFUL, { videoId: id });
    const title = getRecord(id)?.title;
    showToast({
      message: title
        ? getLabel(LABELS.downloadSuccessMessage, { title })
        : getLabel(LABELS.downloadComplete),
    });
  }

  static onTokenExpired(token: string): void {
    DownloadManager.setToken(true, token).catch(ignore);
  }

  static onDownloadPaused(error: unknown): void {
    DownloadManager.handleNorvShieldError('Cannot pause', error);
    // Unlike a download that waits for Wi-Fi, this one continues only when the user resumes it.
    if (getErrorCode(error) !== Codes.DOWNLOADS_ON_PAUSE) return;
    void DownloadManager.getAllDownloads({ shouldCheckAccess: false });
  }

  // Errors

  /** Shows the alert for the error's code. */
  static handleNorvShieldError(context: string, error: unknown): void {
    if (error === DISMISSED || isUserChanged(error)) return;
    const code = getErrorCode(error);
    const { label, isLogged } = getErrorHandling(code);
    if (isLogged) DownloadManager.logError(context, error);
    if (code === Codes.TOKEN_EXPIRED) DownloadManager.setToken().catch(ignore);
    showAlert(label);
  }

  static logError(context: string, payload?: unknown): void {
    LoggerService.logError({ message: `DownloadManager: ${context}`, payload });
  }
}
