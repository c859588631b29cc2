import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from '#/base/store';
import { useOwnRecord } from '#/browse/useOwnRecord';
import type { ContentId } from '#/content/types';
import { AthleteActions } from '../athlete/actions';
import { AthleteSelectors } from '../athlete/selectors';
import type { Athlete, AthleteQuery } from '../types';

export const Tabs = { RANKINGS: 'rankings', AZ: 'az' } as const;
export type Tabs = (typeof Tabs)[keyof typeof Tabs];

export interface Selection {
  activeTab: Tabs;
  activeLetter: string;
  activeFilter: string;
}

const PAGE_SIZE = 20;
const NO_ATHLETES: Athlete[] = [];

function toQuery(
  { activeTab, activeLetter, activeFilter }: Selection,
  lastSeen: ContentId,
): AthleteQuery {
  const ranking = activeTab !== Tabs.AZ;
  const filter = ranking ? { ctt: activeFilter } : { lastNameStartLetter: activeLetter };
  return { ...filter, ranking, rpp: PAGE_SIZE, lastSeen };
}

/**
 * The athletes of a selection. Requests never overlap: a selection made while a page is loading is
 * fetched when that request ends.
 */
export function useAthleteList(componentId: string, selection: Selection) {
  const dispatch = useDispatch<AppDispatch>();
  const state = useSelector(AthleteSelectors.getState);
  const { error, isFetching, isFetchingNext } = state;
  const [requested, setRequested] = useState<Selection>();
  const isBusy = isFetching || isFetchingNext;
  const isStale = requested !== selection;
  const isLoaded = !isStale && (state.ids.length > 0 || !(isFetching || error));

  const [list, load] = useOwnRecord({
    componentId,
    name: 'athletes',
    request: JSON.stringify(selection),
    stored: isLoaded ? state : undefined,
    fetch() {
      if (isBusy) return setRequested(undefined);
      dispatch(AthleteActions.empty());
      // With all loaded pages, so that the list doesn't jump.
      dispatch(AthleteActions.fetchRequest(toQuery(selection, 0), list?.ids.length));
      setRequested(selection);
    },
  });
  const loadWhenIdle = useEffectEvent(load);
  useEffect(() => {
    if (isStale && !isBusy) loadWhenIdle();
  }, [isStale, isBusy]);

  return {
    athletes: list ? list.ids.flatMap(id => list.data[id] ?? []) : NO_ATHLETES,
    canFetchMore: !isStale && list?.canFetchMore,
    error,
    isFetching: isFetching || isStale,
    reload() {
      if (!isBusy) load();
    },
    refresh() {
      if (!isBusy && !isStale) dispatch(AthleteActions.fetchRequest(toQuery(selection, 0)));
      // After the next page. The list's refresh indicator stays until a fetch begins or ends.
      else if (isFetchingNext) setRequested(undefined);
    },
    fetchNextPage() {
      if (isBusy || isStale || !list?.canFetchMore) return;
      dispatch(AthleteActions.fetchNextPageRequest(toQuery(selection, list.lastSeen ?? 0)));
    },
  };
}
