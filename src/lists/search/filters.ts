import { EContentType } from '#/content/vocabulary';
import { getSearchBucketId } from './transformers';
import type { SearchFilterEntry } from './types';

/** The content types as the index names them. */
export const SearchBucketType = {
  LIVE: EContentType.LIVE_EVENT,
  VOD: EContentType.VOD_VIDEO,
  PLAYLIST: EContentType.VOD_PLAYLIST,
} as const;

export const SearchFilter = {
  VOD: `type:${SearchBucketType.VOD}`,
  LIVE_NOW: `type:${SearchBucketType.LIVE} AND live:true`,
  LIVE_UPCOMING: (now: number) => `type:${SearchBucketType.LIVE} AND startDate > ${now}`,
  PLAYLIST: `type:${SearchBucketType.PLAYLIST}`,
  VOD_SERIES: `type:${EContentType.VOD_SERIES}`,
};

/** One filter per row. The realm's partition facets, if any, get an untitled row at the top. */
export const buildFilters = (now: number, partitionFacets: string[] = []): SearchFilterEntry[] => [
  ...(partitionFacets.length ? [{ label: '', content: partitionFacets.join(' OR ') }] : []),
  { label: 'videos', content: SearchFilter.VOD },
  { label: 'live', content: SearchFilter.LIVE_NOW },
  { label: 'upcoming', content: SearchFilter.LIVE_UPCOMING(now) },
  { label: 'playlists', content: SearchFilter.PLAYLIST },
  { label: 'series', content: SearchFilter.VOD_SERIES },
];

/** The filter that produced a row. */
export const getSearchFilter = (filters: SearchFilterEntry[], bucketId: string) =>
  filters.find(({ label }) => getSearchBucketId(label) === bucketId);
