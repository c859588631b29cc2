import { useState } from 'react';
import { useSelector } from 'react-redux';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { WatchlistEvents } from '#/analytics/events';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import type { ContentItem } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import { LABELS } from '#/labels/LABELS';
import { addToWatchlist } from '#/lists/sheets/addToWatchlist';
import { WatchlistSelectors } from '#/lists/watchlist/selectors';
import { SYSTEM_DEFINED_WATCHLIST, SystemDefinedType } from '#/lists/watchlist/vocabulary';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { EpisodicContentPolicy } from '#/realm/vocabulary';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { useRealm } from '#/theme/RealmContext';
import { SheetButton } from './SheetButton';
import type { SheetItem } from './types';

interface WatchlistButtonProps {
  content?: ContentItem;
  record: SheetItem;
}

/** Some realms don't allow episodes in My List, only their series. */
function useIsOffered({ extraData }: SheetItem): boolean {
  const isGuest = useSelector(AuthenticationSelectors.getIsGuest);
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const policy = useRealm()?.settings.episodicContentPolicy;
  const { enableMyList, enableWatchlist } = SupportedFeatures.dynamic;
  if (isGuest || isOffline) return false;
  if (!enableMyList) return enableWatchlist;
  return policy === EpisodicContentPolicy.SHOW_ALL || !extraData?.episodeInformation;
}

/**
 * Adds the video to a list or removes it. My List updates optimistically and rolls back on failure.
 */
export function WatchlistButton({ content, record }: WatchlistButtonProps) {
  const isOffered = useIsOffered(record);
  const { isAdding, isRemovingVod } = useSelector(WatchlistSelectors.getNormalizedState);
  const [optimisticValue, setOptimisticValue] = useState<boolean>();
  const isStored =
    content?.watchlists?.some(
      ({ systemDefinedType }) => systemDefinedType === SystemDefinedType.FAVOURITES,
    ) ?? false;
  const isListed = optimisticValue ?? isStored;
  const isChanging = isAdding || isRemovingVod;

  useDidUpdateEffect(() => {
    if (!isChanging) setOptimisticValue(undefined);
  }, [isChanging]);

  const change = () => {
    const { id, type = EContentType.VOD } = content ?? record;
    const toAdd = !isListed;
    addToWatchlist({ id, type, toAdd, watchlists: SYSTEM_DEFINED_WATCHLIST });
    if (!SupportedFeatures.dynamic.enableMyList) return;
    setOptimisticValue(toAdd);
    const event = toAdd ? WatchlistEvents.ADD_TO_LIST : WatchlistEvents.REMOVE_FROM_LIST;
    AnalyticsManager.track(event, { id, type });
  };

  if (!isOffered) return null;
  return isListed ? (
    <SheetButton icon="AddedToWatchlist" label={LABELS.addedToWatchlist} onPress={change} />
  ) : (
    <SheetButton icon="AddToWatchlist" label={LABELS.addToWatchlist} onPress={change} />
  );
}
