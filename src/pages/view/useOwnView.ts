import { useState } from 'react';
import { useDispatch } from 'react-redux';
import type { AppDispatch } from '#/base/store';
import { claimRecord, useOwnRecord } from '#/browse/useOwnRecord';
import { ViewType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';
import { ViewActions } from './actions';
import { getViewId } from './getViewId';
import { getViewRequest } from './getViewRequest';
import type { CMSView, ViewTarget } from './types';
import { useView } from './useView';

export interface ViewOwner extends ViewTarget {
  componentId?: string;
  /** The season that a series page shows. */
  seasonId?: ContentId;
}

/** The view types whose content the user filters, sorts or searches. */
const SELECTED_TYPES: readonly string[] = [ViewType.GRID, ViewType.SEARCH];

const getClaim = ({ componentId = '', id, seasonId = '', type }: ViewOwner) => ({
  name: `view/${getViewId(type, id)}`,
  request: SELECTED_TYPES.includes(type) ? componentId : String(seasonId),
});

/** Marks the stored page as the one that this screen is about to request. */
export function claimView(owner: ViewOwner): void {
  const { name, request } = getClaim(owner);
  claimRecord(name, request);
}

/**
 * The page that this screen requested. The same series with another season, or the same grid with
 * other filters, may have replaced it in the store; then it is put back when the screen reappears.
 */
export function useOwnView(owner: ViewOwner, refetch: () => void): CMSView | undefined {
  const { componentId, id, seasonId, type } = owner;
  const dispatch = useDispatch<AppDispatch>();
  const view = useView(type, id);
  const [own] = useOwnRecord({
    ...getClaim(owner),
    componentId,
    stored: view,
    fetch() {
      if (id === undefined || !own?.elements) return refetch();
      dispatch(ViewActions.resetViewById({ type, id }));
      const page = { ...own, isFetchingNext: false, id, viewTemplate: type };
      dispatch(ViewActions.updateSuccess(page));
      if (!own.isUpdating) return;
      // The response to the user's last choice was dropped when the other page was requested.
      const request = getViewRequest(type, id, seasonId);
      dispatch(ViewActions.update({ ...request, newUrl: own.requestedUrl }));
    },
  });
  const [hasOpened, setHasOpened] = useState(false);
  if (own && !hasOpened) setHasOpened(true);
  // Stays on screen while another season is picked, but doesn't open with another screen's page.
  return own ?? (hasOpened ? view : undefined);
}
