import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import { store } from '#/base/store';
import type { ContentId } from '#/content/types';
import { SeriesSelectors } from '#/flows/series/selectors';

const MAX_ATTEMPTS = 3;

/**
 * Requests a series that isn't stored, and again if that fails: without it, a page has no season
 * picker, and some have no title. Returns whether the series may still arrive.
 */
export function useMissingSeries(
  id: ContentId | undefined,
  fetch: (id: ContentId) => void,
): boolean {
  const { data, isFetching } = useSelector(SeriesSelectors.getState);
  const [attempts, setAttempts] = useState(0);
  const isMissing = id !== undefined && !data[id];
  const fetchMissing = useEffectEvent(() => {
    // Another part of the page may have just requested it.
    if (SeriesSelectors.getState(store.getState()).isFetching) return;
    if (!isMissing || attempts === MAX_ATTEMPTS) return;
    setAttempts(attempts + 1);
    fetch(id);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each series, and after each request.
  useEffect(() => fetchMissing(), [id, isFetching]);
  return isMissing && (isFetching || attempts < MAX_ATTEMPTS);
}
