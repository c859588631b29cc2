import { http } from '#/realm/DependencyManager';
import type { FilterState } from '#/uikit/context/ComponentsContext';

export const SortType = {
  RELEVANCE: 'relevance',
  TITLE: 'title',
  PUBLICATION_DATE: 'publicationDate',
} as const;
export type SortType = (typeof SortType)[keyof typeof SortType];

export const SortDirection = { ASC: 'ASC', DESC: 'DESC' } as const;
export type SortDirection = (typeof SortDirection)[keyof typeof SortDirection];

/** The API's description of the search that a list shows. */
export interface CurrentSearch {
  sort?: string;
  sortDirection?: string;
  lastSeen?: string;
  /** Facet parameters joined by ",facet=". */
  facetsRequested?: string;
  query?: string;
  gridViewConfigId?: string;
}

/** A list is written as one parameter per entry; undefined removes the parameter. */
export type QueryChanges = Record<string, string | number | readonly string[] | undefined>;

const LOOPBACK = /^http:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?([/?#]|$)/i;

/** Splits by hand, because a page's URL may be relative or malformed. */
function splitUrl(url: string): [path: string, query: URLSearchParams] {
  const [, path = '', query = ''] = /^([^?#]*)\??([^#]*)/.exec(url) ?? [];
  return [path, new URLSearchParams(query)];
}

export const getQueryValues = (url: string | undefined, name: string): string[] =>
  splitUrl(url ?? '')[1].getAll(name);

export function withQuery(url: string, changes: QueryChanges): string {
  const [path, query] = splitUrl(url);
  for (const [name, value] of Object.entries(changes)) {
    query.delete(name);
    for (const entry of [value ?? []].flat()) query.append(name, String(entry));
  }
  const text = query.toString();
  return text ? `${path}?${text}` : path;
}

/** Upgrades to HTTPS, except for a development server, which has no certificate. */
export function toSecureUrl(url: string): string {
  const isDevelopment = LOOPBACK.test(url) || url.startsWith(`${new URL(http().baseUrl).origin}/`);
  return isDevelopment ? url : url.replace(/^\s*http:/i, 'https:');
}

export const setFacetsParams = (facets: FilterState = {}): string[] =>
  Object.entries(facets)
    .filter(([, values]) => values.length)
    .map(([name, values]) => `${name}:${values.join(',')}`);

/** The inverse of `setFacetsParams`. */
export function parseFacetsParams(params: readonly string[]): FilterState {
  const facets = params.flatMap(param => {
    const [name = '', values] = param.split(':');
    return values === undefined ? [] : [[name, values.split(',')] as const];
  });
  return Object.fromEntries(facets);
}

export const parseFacetsRequested = (facetsRequested = ''): string[] =>
  facetsRequested.split(',facet=').filter(Boolean);

/** Replaces the URL's whole query with the search's parameters. */
export function getNewSearchUrl(
  url: string,
  currentSearch: CurrentSearch,
  overrides: CurrentSearch = {},
): string {
  const search = { ...currentSearch, ...overrides };
  const isSorted = search.sort !== SortType.RELEVANCE;
  return withQuery(splitUrl(url)[0], {
    sort: (isSorted && search.sort) || undefined,
    sortDirection: (isSorted && search.sortDirection) || undefined,
    lastSeen: search.lastSeen || undefined,
    facet: parseFacetsRequested(search.facetsRequested),
    query: search.query || undefined,
    gridViewConfigId: search.gridViewConfigId || undefined,
  });
}
