import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from '#/base/store';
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
export function useAthleteList(selection: Selection) {
  const dispatch = useDispatch<AppDispatch>();
  const { canFetchMore, error, isFetching, isFetchingNext, lastSeen } = useSelector(
    AthleteSelectors.getState,
  );
  const athletes = useSelector(AthleteSelectors.getData);
  const [requested, setRequested] = useState<Selection>();
  const isBusy = isFetching || isFetchingNext;
  const isStale = requested !== selection;

  function reload() {
    if (isBusy) return;
    dispatch(AthleteActions.empty());
    dispatch(AthleteActions.fetchRequest(toQuery(selection, 0)));
    setRequested(selection);
  }
  const reloadWhenIdle = useEffectEvent(reload);
  useEffect(() => {
    if (isStale && !isBusy) reloadWhenIdle();
  }, [isStale, isBusy]);

  return {
    athletes: isStale ? NO_ATHLETES : athletes,
    canFetchMore: !isStale && canFetchMore,
    error,
    isFetching: isFetching || isStale,
    reload,
    refresh() {
      if (!isBusy && !isStale) dispatch(AthleteActions.fetchRequest(toQuery(selection, 0)));
    },
    fetchNextPage() {
      if (isBusy || isStale || !canFetchMore) return;
      dispatch(AthleteActions.fetchNextPageRequest(toQuery(selection, lastSeen ?? 0)));
    },
  };
}
