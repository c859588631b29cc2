import { useSelector } from 'react-redux';
import { dispatch } from '#/base/store';
import { ActionSheetTextInputComponent } from '#/components/sheets/ActionSheetTextInputComponent';
import type { SheetProps } from '#/components/sheets/types';
import type { ContentId } from '#/content/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { WatchlistActions } from '../watchlist/actions';
import { WatchlistSelectors } from '../watchlist/selectors';
import { MAX_NAME_LENGTH } from '../watchlist/vocabulary';
import { WatchlistActionSheetWrapper } from './WatchlistActionSheetWrapper';

interface ActionSheetCreateWatchlistProps extends Pick<SheetProps, 'dismiss'> {
  onCreate?: (watchlistId: ContentId) => void;
}

/** Prompts for the name of a new watchlist. */
export function ActionSheetCreateWatchlist({ onCreate, dismiss }: ActionSheetCreateWatchlistProps) {
  const { error, isCreating } = useSelector(WatchlistSelectors.getState);

  const create = (name: string) => {
    const callback = (watchlistId: ContentId) => {
      onCreate?.(watchlistId);
      dispatch(WatchlistActions.fetchRequest());
      dismiss();
    };
    dispatch(WatchlistActions.createRequest({ name, callback }));
  };

  return (
    <WatchlistActionSheetWrapper errorContext="watchlistCreate">
      <ActionSheetTextInputComponent
        accessibilityLabel={getLabel(LABELS.createWatchlist)}
        dismiss={dismiss}
        error={error}
        isLoading={isCreating}
        maxLength={MAX_NAME_LENGTH}
        onButtonPress={create}
      />
    </WatchlistActionSheetWrapper>
  );
}
