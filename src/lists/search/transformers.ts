import { contentKey } from '#/content/transformers/normalizeContent';
import type { ContentItem, ContentRow, Paging } from '#/content/types';
import { BucketType, ContentSection, isContentTypeVod, RowTypes } from '#/content/vocabulary';
import { isRecord } from '#/lib/isRecord';
import { asText } from '#/lib/untrusted';
import type { ContentByKey, SearchHit, SearchResponse, SearchResult, SearchSuccess } from './types';

const FALLBACK_LOCALE = 'en_US';

const getKey = ({ type, id }: SearchHit) => contentKey(type, id);

/** The entry for the exact locale, else for its language, else for English. */
function getLocalisation({ localisations }: SearchHit, locale?: string): Record<string, unknown> {
  if (!locale || !isRecord(localisations)) return {};
  const code = locale.replace('-', '_');
  const [language = ''] = code.split('_');
  const related = Object.keys(localisations).find(known => known.includes(language));
  const entry = localisations[code] ?? localisations[related ?? FALLBACK_LOCALE];
  return isRecord(entry) ? entry : {};
}

function toContentItem(hit: SearchHit, locale?: string): ContentItem {
  const { title, description } = getLocalisation(hit, locale);
  return {
    ...hit,
    // The index is the same for all users; the content selectors apply the user's own flag.
    ...(isContentTypeVod(hit.type) && { favourite: false }),
    title: asText(title) || hit.title || hit.name,
    description: asText(description) || hit.description,
    vodCount: hit.videosCount,
  };
}

const normalizeData = ({ hits }: SearchResponse, locale?: string): ContentByKey =>
  Object.fromEntries(hits.map(hit => [getKey(hit), toContentItem(hit, locale)]));

function normalizeResponse({ hits, page, nbPages }: SearchResponse, label: string): SearchResult {
  const paging = { page, moreDataAvailable: page + 1 < nbPages, lastSeen: null };
  return { label, data: { ids: hits.map(getKey), paging } };
}

const normalizeResponses = (
  responses: SearchResponse[],
  labels: string[],
  query: string,
  locale?: string,
): SearchSuccess => ({
  query,
  results: responses.map((response, index) => normalizeResponse(response, labels[index] ?? '')),
  data: Object.assign({}, ...responses.map(response => normalizeData(response, locale))),
});

export const getSearchBucketId = (label: string) => `search-${label}-bucket`;

const buildBucket = (
  label: string,
  { contentList, paging }: { contentList: ContentItem[]; paging: Paging },
): ContentRow => ({
  bucketId: getSearchBucketId(label),
  contentList,
  exid: null,
  name: label,
  paging,
  section: ContentSection.SEARCH,
  type: BucketType.DYNAMIC,
  rowTypeData: { rowCount: 1, rowType: RowTypes.BASIC, hideMetadata: false },
});

export const SearchTransformer = {
  normalizeData,
  normalizeResponse,
  normalizeResponses,
  buildBucket,
};
