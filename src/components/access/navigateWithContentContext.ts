import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { store } from '#/base/store';
import type { WatchContext } from '#/content/types';
import { WatchContextType } from '#/content/vocabulary';
import { navigateToPlaylist, navigateToSeason, navigateToSeries } from '#/navigation/collections';
import { NavigationState } from '#/navigation/NavigationState';
import { Screens } from '#/navigation/Screens';
import { navigateToVideoIfHasAccess } from './navigateToVideoIfHasAccess';
import type { AccessOptions, PlayableItem } from './types';

const { PLAYLIST, SEASON, SERIES } = WatchContextType;

function findCollection(contexts: WatchContext[] = []): WatchContext | undefined {
  return (
    contexts.find(({ type }) => type === SEASON || type === PLAYLIST) ??
    contexts.find(({ type }) => type === SERIES)
  );
}

/** Opens the collection that a video card belongs to, or plays the video if it has none. */
export function navigateWithContentContext(
  componentId: string | undefined,
  item: PlayableItem,
  options: AccessOptions = {},
): void {
  const { trackingPayload } = options;
  // Inside the player, a tap always starts playback. Offline, only a downloaded video can open.
  const isOffline = ConnectionStateSelector.getIsOffline(store.getState());
  if (isOffline || NavigationState.componentName === Screens.VIDEO_OVERLAY) {
    void navigateToVideoIfHasAccess(componentId, item, options);
    return;
  }
  const collection = findCollection(item.contentContext);
  const id = Number(collection?.id);
  const title = collection?.seriesTitle ?? '';
  const tracking = { ...trackingPayload, bucketTitle: item.bucketTitle };
  switch (collection?.type) {
    case PLAYLIST: {
      const { playlistTitle = '' } = collection;
      const playlistInfo = { ...item, id, type: PLAYLIST, title: playlistTitle };
      navigateToPlaylist(componentId, { playlistInfo }, tracking);
      break;
    }
    case SEASON:
      void navigateToSeason(componentId, { seasonId: id }, { ...tracking, title });
      break;
    case SERIES:
      void navigateToSeries(componentId, { seriesId: id }, { ...tracking, title });
      break;
    default:
      void navigateToVideoIfHasAccess(componentId, item, options);
  }
}
