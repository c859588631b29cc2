import type { SearchFilterEntry, SearchRequest } from './types';

/** Matches everything. */
export const DEFAULT_FILTER: SearchFilterEntry = { label: '' };

export const getFiltersFromPayload = ({ filters }: SearchRequest): SearchFilterEntry[] =>
  filters?.length ? filters : [DEFAULT_FILTER];
