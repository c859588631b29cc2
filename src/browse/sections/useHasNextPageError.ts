import { useState } from 'react';
import type { SectionState } from '#/content/types';

type Flags = Pick<SectionState, 'error' | 'isFetchingNext'>;

/** Whether the last request for more rows failed. A row's own failure also marks the section. */
export function useHasNextPageError({ error, isFetchingNext }: Flags): boolean {
  const [hasFailed, setHasFailed] = useState(false);
  const [wasFetchingNext, setWasFetchingNext] = useState(isFetchingNext);
  if (wasFetchingNext !== isFetchingNext) {
    setWasFetchingNext(isFetchingNext);
    setHasFailed(wasFetchingNext && error);
  } else if (hasFailed && !error) {
    setHasFailed(false);
  }
  return hasFailed;
}
