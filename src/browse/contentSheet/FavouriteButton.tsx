import { useState } from 'react';
import { useSelector } from 'react-redux';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { VideoEvents } from '#/analytics/events';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { dispatch } from '#/base/store';
import { callAlert } from '#/components/alerts/alerts';
import { ContentActions } from '#/content/actions';
import { EContentType } from '#/content/vocabulary';
import { LABELS } from '#/labels/LABELS';
import { haptics } from '#/platform/haptics';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { SheetButton } from './SheetButton';
import type { SheetItem } from './types';

/** For realms without watchlists. */
export function FavouriteButton({ item }: { item: SheetItem }) {
  const [isFavourite, setFavourite] = useState(item.favourite ?? false);
  const isGuest = useSelector(AuthenticationSelectors.getIsGuest);
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  if (SupportedFeatures.dynamic.enableWatchlist || isOffline || isGuest) return null;

  const change = () => {
    const { id, type = EContentType.VOD } = item;
    const favourite = !isFavourite;
    setFavourite(favourite);
    haptics.selection();
    const onFailure = () => {
      setFavourite(!favourite);
      void callAlert();
    };
    dispatch(ContentActions.favouriteContentRequest({ id, type, favourite, onFailure }));
    const event = favourite ? VideoEvents.FAVORITES_ADD : VideoEvents.FAVORITES_REMOVE;
    AnalyticsManager.track(event, { id, type: item.type });
  };
  return isFavourite ? (
    <SheetButton icon="Star" label={LABELS.addedToFavourites} onPress={change} />
  ) : (
    <SheetButton icon="StarOutlined" label={LABELS.addToFavourites} onPress={change} />
  );
}
