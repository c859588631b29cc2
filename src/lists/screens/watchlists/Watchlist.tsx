import { useEffect } from 'react';
import { dispatch } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { showActionSheetMenu } from '#/components/sheets/showActionSheetMenu';
import { ACTION_SHEET_ANIMATION_DURATION_WITH_OFFSET } from '#/components/sheets/timing';
import type { ContentId } from '#/content/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { showActionSheet } from '#/navigation/overlays';
import { Screens } from '#/navigation/Screens';
import type { TopBarButton } from '#/platform/navigation/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { WatchlistActions } from '../../watchlist/actions';
import { WATCHLIST_OWNERSHIP } from '../../watchlist/vocabulary';
import { ActionSheetRenameWatchlist } from './ActionSheetRenameWatchlist';
import { useUndoList } from './useUndoList';
import { WatchlistBody } from './WatchlistBody';

interface WatchlistProps {
  componentId: string;
  watchlistExternalId: ContentId;
}

function getShareLink(watchlistExternalId: ContentId, ownerExternalId: ContentId = ''): string {
  const host = DependencyManager.instance?.preferredDomain;
  const [id, owner] = [watchlistExternalId, ownerExternalId].map(encodeURIComponent);
  return `https://${host}/watchlists/${id}?owner=${owner}`;
}

function showOptions(watchlistExternalId: ContentId, name?: string) {
  const actionSheetTitle = getLabel(LABELS.rename);
  const showRenameSheet = () =>
    showActionSheet(ActionSheetRenameWatchlist, { actionSheetTitle, name, watchlistExternalId });
  showActionSheetMenu({
    options: [actionSheetTitle],
    onSelect: () => setTimeout(showRenameSheet, ACTION_SHEET_ANIMATION_DURATION_WITH_OFFSET),
  });
}

const getOptionsButton = (onPress: () => void): TopBarButton => ({
  id: Screens.NAVBAR_ICON_BUTTON,
  component: {
    name: Screens.NAVBAR_ICON_BUTTON,
    accessible: true,
    passProps: {
      accessibilityLabel: getLabel(LABELS.options),
      icon: 'VerticalDots',
      isFirst: true,
      onPress,
      testID: TestIDs.WATCHLIST_OPTIONS_BUTTON,
    },
  },
});

function WatchlistPage({ componentId, watchlistExternalId }: WatchlistProps) {
  const { watchlist, undoableDelete } = useUndoList(watchlistExternalId);
  const { name, ownerExternalId, ownership } = watchlist ?? {};
  const request = { watchlistExternalId, ownerExternalId, ownership };

  useEffect(() => {
    if (ownership !== WATCHLIST_OWNERSHIP.OWNED) return;
    const rightButtons = [getOptionsButton(() => showOptions(watchlistExternalId, name))];
    NavigationWrapper.mergeOptions(componentId, { topBar: { rightButtons } });
  }, [componentId, name, ownership, watchlistExternalId]);

  return (
    <WatchlistBody
      componentId={componentId}
      emptyState={{
        title: LABELS.noResultsWatchlist,
        description: LABELS.noResultsWatchlistDescription,
      }}
      fetch={() => dispatch(WatchlistActions.fetchContentByIdRequest(request))}
      fetchNext={lastSeen =>
        dispatch(WatchlistActions.fetchNextContentRequest({ ...request, lastSeen }))
      }
      onDelete={ownership === WATCHLIST_OWNERSHIP.SHARED ? undefined : undoableDelete}
      playlistId={watchlistExternalId}
      sharingDetail={{ universalLink: getShareLink(watchlistExternalId, ownerExternalId) }}
      title={name}
      type="WATCHLIST"
      watchlist={watchlist}
    />
  );
}

/** One watchlist. Its owner can rename it and remove items. */
export const Watchlist = withScreenWrapper(WatchlistPage, { testID: TestIDs.WATCHLIST_SCREEN });
