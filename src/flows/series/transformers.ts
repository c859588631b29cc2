import { union, uniqBy } from '#/lib/arrays';
import type { Series, SeriesState } from './types';

/** Merges a series into the slice; a next page is appended to the existing seasons. */
function normalize(
  series: Series,
  state: SeriesState,
  shouldAppend = false,
): Pick<SeriesState, 'ids' | 'data'> {
  const stored = shouldAppend ? state.data[series.id] : undefined;
  const seasons = [...(stored?.seasons ?? []), ...(series.seasons ?? [])];
  return {
    ids: union(state.ids, [series.id]),
    data: {
      ...state.data,
      [series.id]: shouldAppend
        ? { ...stored, ...series, seasons: uniqBy(seasons, 'seasonNumber') }
        : series,
    },
  };
}

export const SeriesTransformers = { normalize };
