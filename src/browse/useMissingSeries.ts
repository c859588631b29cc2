import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { store } from '#/base/store';
import type { ContentId } from '#/content/types';
import { SeriesSelectors } from '#/flows/series/selectors';

/** Before each repeat of a failed request, in milliseconds. */
const PAUSES = [2000, 5000, 15_000, 30_000];

/**
 * Requests a series that isn't stored, and again later if that fails: without it, a page has no
 * season picker, and some have no title. Returns whether the page should wait for it.
 */
export function useMissingSeries(
  id: ContentId | undefined,
  fetch: (id: ContentId) => void,
): boolean {
  const { data, error, isFetching } = useSelector(SeriesSelectors.getState);
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const [repeats, setRepeats] = useState(0);
  const isMissing = id !== undefined && !data[id];
  const fetchMissing = useEffectEvent(() => {
    // Another part of the page may have just requested it.
    if (isMissing && !SeriesSelectors.getState(store.getState()).isFetching) fetch(id);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each series.
  useEffect(() => fetchMissing(), [id]);

  const pause = isMissing && !isFetching && !isOffline ? PAUSES[repeats] : undefined;
  useEffect(() => {
    if (pause === undefined) return undefined;
    const timer = setTimeout(() => {
      setRepeats(count => count + 1);
      fetchMissing();
    }, pause);
    return () => clearTimeout(timer);
  }, [pause]);
  return isMissing && !error && repeats === 0;
}
