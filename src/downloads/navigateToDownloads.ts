import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { NavigationState } from '#/navigation/NavigationState';
import { navigate } from '#/navigation/navigate';
import { Screens } from '#/navigation/Screens';

export function navigateToDownloads(): void {
  navigate({
    componentId: NavigationState.componentId,
    screen: Screens.DOWNLOADS,
    title: getLabel(LABELS.downloads),
  });
}
