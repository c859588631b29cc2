import { useState } from 'react';
import type { FilterState } from '#/uikit/context/ComponentsContext';
import type { CMSElement } from '#/uikit/elements/types';
import { getAction } from '../engine/elements';
import { getQueryValues, parseFacetsParams } from '../handlers/pageUrls';

/**
 * The selection of a page's filter sheet. It starts from the facets in the header's URL, and again
 * whenever a response has different ones, as after a tab change.
 */
export function useFilterState(header: CMSElement | undefined) {
  const facets = getQueryValues(getAction(header)?.data?.['url'] as string | undefined, 'facet');
  const applied = facets.join('&');
  const [seed, setSeed] = useState(applied);
  const [filterState, setFilterState] = useState<FilterState>(() => parseFacetsParams(facets));
  if (seed !== applied) {
    setSeed(applied);
    setFilterState(parseFacetsParams(facets));
  }
  return { filterState, setFilterState };
}
