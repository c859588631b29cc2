import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import { type AppDispatch, store } from '#/base/store';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import { ViewActions } from '../view/actions';
import { getViewRequest } from '../view/getViewRequest';
import { ViewSelectors } from '../view/selectors';
import type { CMSView } from '../view/types';
import { claimView, useOwnView, type ViewOwner } from '../view/useOwnView';
import { useView } from '../view/useView';

interface ViewFetching extends ViewOwner {
  /** Replaces the request by type and id. */
  fetchView?: () => void;
}

/**
 * Fetches a page when its screen opens or changes to another. Returns the page, and a function that
 * refetches it.
 */
export function useViewFetching({
  fetchView,
  ...owner
}: ViewFetching): [page: CMSView | undefined, refetch: () => void] {
  const { type, id, seasonId } = owner;
  const dispatch = useDispatch<AppDispatch>();

  const load = (asUpdate: boolean) => {
    claimView(owner);
    if (fetchView) return fetchView();
    if (!id) return;
    const request = getViewRequest(type, id, seasonId);
    dispatch(asUpdate ? ViewActions.update(request) : ViewActions.fetch(request));
  };

  const refetch = () => load(false);
  const page = useOwnView(owner, refetch);
  // A page that is still in the store stays on screen while it is refreshed.
  const open = useEffectEvent(() => load(Boolean(page?.elements)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: these identify the page to load.
  useEffect(() => void open(), [type, id, seasonId]);

  // Signing in and purges empty the store, also under a screen that stays open.
  const wasRemoved = !useView(type, id) && id !== undefined;
  useDidUpdateEffect(() => {
    if (wasRemoved && !ViewSelectors.getViewByTypeAndId(store.getState(), id, type)) load(false);
  }, [wasRemoved]);

  return [page, refetch];
}
