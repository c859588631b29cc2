import { encodePathSegment, replaceApiVersion } from '#/content/endpoints';
import { sanitizeContent } from '#/content/sanitizeContent';
import type { ContentId, Paging } from '#/content/types';
import { withoutNulls } from '#/content/withoutNulls';
import { asRecords, asText, createSanitizer } from '#/lib/untrusted';
import { http } from '#/realm/DependencyManager';
import type { HttpResult } from '#/realm/http/types';
import type {
  AddedContent,
  ContentByIdRequest,
  ContentBySystemDefinedTypeRequest,
  DetailedWatchlist,
  NextContentRequest,
  WatchlistPage,
  WatchlistRecord,
} from './types';
import { WATCHLIST_OWNERSHIP } from './vocabulary';

const PAGE_SIZE = 25;
const LAST_PAGE: Paging = { lastSeen: null, moreDataAvailable: false };

/** The watchlist index uses an older API version than the content endpoints. */
const LISTS_VERSION = 'v3';
const CONTENT_VERSION = 'v4';

const sanitizeWatchlist = createSanitizer({
  text: ['name'],
  textList: ['thumbnails'],
  record: ['currentVod'],
  opaque: ['content'],
});

const getUrl = (version: string, ...pieces: ContentId[]): string =>
  [
    `${replaceApiVersion(http().baseUrl, version)}/user/watchlist`,
    ...pieces.map(encodePathSegment),
  ].join('/');

async function get(url: string, queryParams: { rpp: number; lastSeen?: Paging['lastSeen'] }) {
  const { parsedData } = await http().get<Record<string, unknown> | null>(url, { queryParams });
  return parsedData ?? {};
}

async function getLists(rpp?: number, lastSeen?: Paging['lastSeen']): Promise<WatchlistPage> {
  const page = await get(getUrl(LISTS_VERSION), { rpp: rpp || PAGE_SIZE, lastSeen });
  if (!Array.isArray(page['watchlists'])) throw new Error('The web service sent no watchlists');
  const watchlists = asRecords<WatchlistRecord>(sanitizeWatchlist(page['watchlists'])).filter(
    ({ watchlistExternalId }) => asText(watchlistExternalId),
  );
  return { ...page, watchlists, pagingInfo: page['pagingInfo'] ?? LAST_PAGE } as WatchlistPage;
}

async function getContent(...request: Parameters<typeof get>): Promise<DetailedWatchlist> {
  const watchlist = sanitizeWatchlist(sanitizeContent(withoutNulls(await get(...request))));
  if (!Array.isArray(watchlist['content'])) throw new Error('The web service sent no watchlist');
  const pagingInfo = watchlist['pagingInfo'] ?? LAST_PAGE;
  return {
    ...watchlist,
    content: asRecords(watchlist['content']),
    pagingInfo,
  } as unknown as DetailedWatchlist;
}

/** Another user's watchlist is addressed through its owner's id. */
const getSharedUrl = (watchlistExternalId: ContentId = '', ownerExternalId: ContentId = '') =>
  `${getUrl(CONTENT_VERSION, watchlistExternalId, ownerExternalId)}/`;

export const WatchlistApi = {
  fetch: (rpp?: number) => getLists(rpp),

  fetchNext: (lastSeen: Paging['lastSeen'], rpp?: number) => getLists(rpp, lastSeen),

  async create(name: string): Promise<{ watchlistExternalId: ContentId }> {
    const { parsedData } = await http().post<{ id: ContentId }>(getUrl(LISTS_VERSION), { name });
    return { watchlistExternalId: parsedData.id };
  },

  async rename(name: string, watchlistExternalId: ContentId) {
    await http().put(getUrl(LISTS_VERSION, watchlistExternalId), { name });
    return { name, watchlistExternalId };
  },

  async remove(watchlistExternalId: ContentId, ownerExternalId: ContentId, ownership?: string) {
    await http().delete(getUrl(LISTS_VERSION, ownerExternalId, watchlistExternalId));
    return { watchlistExternalId, ownership };
  },

  fetchContentById(request: ContentByIdRequest): Promise<DetailedWatchlist> {
    const { watchlistExternalId, ownerExternalId, ownership, rpp = PAGE_SIZE } = request;
    const url =
      ownership === WATCHLIST_OWNERSHIP.SHARED
        ? getSharedUrl(watchlistExternalId, ownerExternalId)
        : getUrl(CONTENT_VERSION, watchlistExternalId);
    return getContent(url, { rpp });
  },

  fetchContentBySystemDefinedType({
    systemDefinedType,
    rpp = PAGE_SIZE,
  }: ContentBySystemDefinedTypeRequest): Promise<DetailedWatchlist> {
    return getContent(getUrl(CONTENT_VERSION, systemDefinedType), { rpp });
  },

  fetchNextContent(request: NextContentRequest): Promise<DetailedWatchlist> {
    const { watchlistExternalId, systemDefinedType, ownerExternalId, ownership } = request;
    const url =
      ownership === WATCHLIST_OWNERSHIP.SHARED
        ? getSharedUrl(watchlistExternalId, ownerExternalId)
        : getUrl(CONTENT_VERSION, systemDefinedType || (watchlistExternalId ?? ''));
    return getContent(url, { rpp: request.rpp || PAGE_SIZE, lastSeen: request.lastSeen });
  },

  addContent: (target: ContentId, body: { content: AddedContent[] }): Promise<HttpResult> =>
    http().post(`${getUrl(CONTENT_VERSION, target)}/content`, body),

  removeContent: (
    target: ContentId,
    contentType: string,
    contentId: ContentId,
  ): Promise<HttpResult> =>
    http().delete(
      `${getUrl(CONTENT_VERSION, target)}/content/${[contentType, contentId].map(encodePathSegment).join('/')}`,
      undefined,
      // Closing the tab ends the time for Undo, which sends the removal.
      { keepalive: true },
    ),
};
