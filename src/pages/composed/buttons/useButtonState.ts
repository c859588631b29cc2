import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '#/base/store';
import { ContentSelectors } from '#/content/selectors';
import type { ContentId } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import { ButtonActionType } from '../../engine/vocabulary';
import type { ButtonAction } from './types';

type Toggle = [isOn: boolean, setIsOn: (isOn: boolean) => void];

/** A value that can be set optimistically, and follows the stored one whenever that changes. */
function useOverride(stored: boolean): Toggle {
  const [state, setState] = useState({ stored, shown: stored });
  if (state.stored !== stored) setState({ stored, shown: stored });
  return [state.shown, shown => setState(current => ({ ...current, shown }))];
}

export function useIsFavourite(action?: ButtonAction, viewId?: ContentId): Toggle {
  const { id = viewId, favourite } = action?.data ?? {};
  const stored = useSelector(
    (state: RootState) =>
      ContentSelectors.getContent(state, String(id), EContentType.VOD)?.favourite,
  );
  return useOverride(action?.type === ButtonActionType.FAVOURITES && Boolean(stored ?? favourite));
}

export function useIsInWatchlist(action?: ButtonAction): Toggle {
  const { id, type, watchlists } = action?.data ?? {};
  const stored = useSelector(
    (state: RootState) => ContentSelectors.getContent(state, String(id), type)?.watchlists,
  );
  const isListed = (stored ?? watchlists)?.length === 1;
  return useOverride(action?.type === ButtonActionType.WATCHLIST && isListed);
}
