import { useSelector } from 'react-redux';
import { dispatch } from '#/base/store';
import { ActionSheetTextInputComponent } from '#/components/sheets/ActionSheetTextInputComponent';
import type { SheetProps } from '#/components/sheets/types';
import type { ContentId } from '#/content/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { WatchlistActionSheetWrapper } from '../../sheets/WatchlistActionSheetWrapper';
import { WatchlistActions } from '../../watchlist/actions';
import { WatchlistSelectors } from '../../watchlist/selectors';
import { MAX_NAME_LENGTH } from '../../watchlist/vocabulary';

interface ActionSheetRenameWatchlistProps extends Pick<SheetProps, 'dismiss'> {
  name?: string;
  watchlistExternalId: ContentId;
}

export function ActionSheetRenameWatchlist({
  dismiss,
  name: currentName,
  watchlistExternalId,
}: ActionSheetRenameWatchlistProps) {
  const { error, isRenaming } = useSelector(WatchlistSelectors.getNormalizedState);
  return (
    <WatchlistActionSheetWrapper errorContext="watchlist">
      <ActionSheetTextInputComponent
        accessibilityLabel={getLabel(LABELS.rename)}
        dismiss={dismiss}
        error={error}
        input={currentName}
        isLoading={isRenaming}
        maxLength={MAX_NAME_LENGTH}
        onButtonPress={name =>
          dispatch(WatchlistActions.renameRequest({ name, watchlistExternalId }))
        }
      />
    </WatchlistActionSheetWrapper>
  );
}
