import { LABELS } from '#/labels/LABELS';
import { navigateToDownloads } from './navigateToDownloads';

/** Empty state shown while offline; the caller's action is kept. */
export const OFFLINE_NO_RESULTS = {
  title: LABELS.youAreOffline,
  description: LABELS.offlineDescription,
  icon: 'Disconnected',
  actionText: LABELS.retryButton,
};

/** Offline empty state for a device that has downloads. */
export const OFFLINE_DOWNLOADS_NO_RESULTS = {
  title: LABELS.youAreOffline,
  description: LABELS.offlineDescriptionWithDownloads,
  icon: 'Disconnected',
  actionText: LABELS.goToDownloads,
  action: navigateToDownloads,
};
