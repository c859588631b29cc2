import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { NavigationState } from '#/navigation/NavigationState';
import { navigate } from '#/navigation/navigate';
import { Screens } from '#/navigation/Screens';

/** What an empty place says while the device is offline; its own action stays. */
export const OFFLINE_NO_RESULTS = {
  title: LABELS.youAreOffline,
  description: LABELS.offlineDescription,
  icon: 'Disconnected',
  actionText: LABELS.retryButton,
};

/** The same for a device that has something to watch without a connection. */
export const OFFLINE_DOWNLOADS_NO_RESULTS = {
  title: LABELS.youAreOffline,
  description: LABELS.offlineDescriptionWithDownloads,
  icon: 'Disconnected',
  actionText: LABELS.goToDownloads,
  action: () =>
    navigate({
      componentId: NavigationState.componentId,
      screen: Screens.DOWNLOADS,
      title: getLabel(LABELS.downloads),
    }),
};
