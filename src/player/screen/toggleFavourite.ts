import { VideoEvents } from '#/analytics/events';
import { dispatch } from '#/base/store';
import { callAlert } from '#/components/alerts/alerts';
import { ContentActions } from '#/content/actions';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { showToast } from '#/navigation/overlays';
import { haptics } from '#/platform/haptics';
import type { VideoController } from './VideoController';

/** Adds the video to the favourites, or removes it. */
export function toggleFavourite(screen: VideoController): void {
  haptics.selection();
  const { favourite = false, id, type } = screen.video ?? {};
  if (id === undefined || !type) return;
  screen.track(favourite ? VideoEvents.FAVORITES_REMOVE : VideoEvents.FAVORITES_ADD);
  const onFailure = () => void callAlert();
  dispatch(ContentActions.favouriteContentRequest({ id, type, favourite: !favourite, onFailure }));
  const message = favourite ? LABELS.removedFromFavourites : LABELS.addedToFavourites;
  showToast({ message: getLabel(message) });
}
