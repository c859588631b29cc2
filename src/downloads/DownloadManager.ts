import { LoggerService } from '#/base/logging/LoggerService';
import { dispatch } from '#/base/store';
import type { ContentId } from '#/content/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { dialog } from '#/platform/dialog';
import { downloads } from '#/platform/downloads';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { DownloadGrouping } from '#/realm/vocabulary';
import { DownloadActions } from './actions';
import { DownloadStates } from './types';

/** The single entry point for downloaded videos. */
export class DownloadManager {
  /** Whether downloads are offered; always false without platform support. */
  static readonly enabled = downloads.isSupported;

  static isSupported(): boolean {
    return downloads.isSupported;
  }

  static isGroupingEnabled(): boolean {
    return SupportedFeatures.dynamic.downloadGroupingMode !== DownloadGrouping.UNGROUPED;
  }

  /** Alerts the user, then rejects. */
  static async download(_request: { id: ContentId; title?: string }): Promise<void> {
    return DownloadManager.refuse(
      'Cannot download',
      new Error('downloadManager is not enabled'),
      LABELS.downloadFailedTryAgain,
    );
  }

  static async pause(id: ContentId): Promise<void> {
    try {
      await downloads.pause(String(id));
      dispatch(DownloadActions.updateItem({ id, downloadState: DownloadStates.PAUSED }));
    } catch (failure) {
      DownloadManager.refuse('Cannot pause download', failure, LABELS.downloadFailedTryAgain);
    }
  }

  static async resume(id: ContentId): Promise<void> {
    try {
      await downloads.resume(String(id));
      dispatch(DownloadActions.updateItem({ id, downloadState: DownloadStates.DOWNLOADING }));
    } catch (failure) {
      DownloadManager.refuse('Cannot resume download', failure, LABELS.downloadFailedTryAgain);
    }
  }

  /** On failure, alerts the user and returns false. */
  static async delete(id: ContentId): Promise<boolean> {
    dispatch(DownloadActions.deleteItemPrepare(id));
    try {
      await downloads.remove(String(id));
      dispatch(DownloadActions.deleteItem(id));
      return true;
    } catch (failure) {
      dispatch(DownloadActions.deleteItemFailure(id));
      DownloadManager.explain('Cannot delete item', failure, LABELS.downloadDeleteError);
      return false;
    }
  }

  /** Refreshes the stored state of a download, e.g. after playback. */
  static async getDownloadById(id: ContentId): Promise<void> {
    try {
      dispatch(DownloadActions.updateItem(await downloads.read(String(id))));
    } catch (failure) {
      LoggerService.logError({ message: 'DownloadManager: Cannot read item', payload: failure });
    }
  }

  /** Fire-and-forget, so failures are only logged. */
  static async updateWatchProgress(id: ContentId, position: number): Promise<void> {
    try {
      await downloads.setWatchProgress(String(id), position);
    } catch (failure) {
      const message = `Cannot update download watch progress for VOD ID ${id}`;
      LoggerService.logError({ message, payload: failure });
    }
  }

  private static explain(context: string, failure: unknown, label: string): void {
    LoggerService.logError({ message: `DownloadManager: ${context}`, payload: failure });
    dialog.alert({
      title: '',
      message: getLabel(label),
      buttons: [{ text: getLabel(LABELS.ok) }],
    });
  }

  private static refuse(context: string, failure: unknown, label: string): never {
    DownloadManager.explain(context, failure, label);
    throw failure;
  }
}
