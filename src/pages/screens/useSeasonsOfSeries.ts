import { useEffect, useEffectEvent } from 'react';
import { ViewType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';
import { useContentStrategy } from '../composed/useContentStrategy';

/**
 * Requests a series' seasons along with its page. If the season picker requested them, it would
 * appear later and push the episodes down.
 */
export function useSeasonsOfSeries(seriesId?: ContentId): void {
  const strategy = useContentStrategy({ id: seriesId, type: ViewType.SERIES });
  const fetch = useEffectEvent(() => {
    if (seriesId !== undefined && !strategy?.items?.length) strategy?.fetch();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each series has its own seasons.
  useEffect(() => fetch(), [seriesId]);
}
