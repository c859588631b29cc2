import { Hono } from 'hono';
import type { ContentItem } from '#/content/types';
import type { Backend } from '../Backend';
import type { CatalogView } from '../content/CatalogView';
import { getCatalog } from '../content/getCatalog';
import type { Card } from '../content/rows';
import { fail } from '../http/fail';
import { takeQueriedPage } from '../http/paging';
import { readBody } from '../http/readBody';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { getSession } from '../session/getSession';
import type { Watchlist, WatchlistItem } from './Library';
import { getOwnLibrary } from './libraryRoutes';

const COVERS = 4;
const getItemKey = ({ contentType, id }: WatchlistItem) => `${contentType}.${id}`;

function findCard(catalog: CatalogView, { contentType, id }: WatchlistItem): Card | undefined {
  const { catalogue } = catalog;
  const find = <Entry extends { id: number }>(
    entries: readonly Entry[],
    makeCard: (entry: Entry) => Card,
  ): Card | undefined => {
    const entry = entries.find(known => known.id === id);
    return entry && makeCard(entry);
  };
  switch (contentType) {
    case 'VOD':
      return find(catalogue.videos, catalog.video);
    case 'PLAYLIST':
      return find(catalogue.playlists, catalog.playlist);
    case 'VOD_SEASON':
      return find(catalogue.seasons, catalog.season);
    case 'VOD_SERIES':
      return find(catalogue.series, catalog.series);
    default:
      return undefined;
  }
}

const presentItem = (catalog: CatalogView, item: WatchlistItem): ContentItem | undefined =>
  findCard(catalog, item)?.present();

/** The video to resume, else the first one that hasn't been watched. */
function findCurrentVod(catalog: CatalogView, { items }: Watchlist): ContentItem | undefined {
  const videos = items.flatMap(
    item => (item.contentType === 'VOD' && presentItem(catalog, item)) || [],
  );
  const resumable = videos.find(({ watchStatus }) => watchStatus === 'IN_PROGRESS');
  const unwatched = videos.find(({ watchStatus }) => !watchStatus);
  return resumable ?? (unwatched && { ...unwatched, watchStatus: 'NOT_AVAILABLE' });
}

export function createWatchlistRoutes(backend: Backend) {
  /** Finds a watchlist by id or by system-defined type. A shared one also needs its owner's id. */
  const find = (context: ServiceContext): Watchlist | undefined => {
    const target = context.req.param('list');
    const ownId = getSession(context).account.id;
    const owner = context.req.param('owner') ?? ownId;
    return getOwnLibrary(context).watchlists.find(
      ({ id, systemDefinedType, sharedBy = ownId }) =>
        (String(id) === target || systemDefinedType === target) && sharedBy === owner,
    );
  };
  const presentHead = (context: ServiceContext, catalog: CatalogView, watchlist: Watchlist) => ({
    watchlistExternalId: watchlist.id,
    name: watchlist.name,
    ownership: watchlist.sharedBy ? 'SHARED' : 'OWNED',
    ownerExternalId: watchlist.sharedBy ?? getSession(context).account.id,
    systemDefinedType: watchlist.systemDefinedType,
    thumbnails: watchlist.items.slice(0, COVERS).flatMap(item => {
      const { coverUrl, thumbnailUrl, type } = presentItem(catalog, item) ?? {};
      return (type === 'VOD' ? thumbnailUrl : coverUrl) ?? [];
    }),
  });
  const refuse = (context: ServiceContext) => fail(context, 404, 'watchlistDoesntExist');

  const sendContent = (context: ServiceContext) => {
    const watchlist = find(context);
    if (!watchlist) return refuse(context);
    const catalog = getCatalog(backend, context);
    const { items, paging } = takeQueriedPage(context, watchlist.items, getItemKey, {
      fallback: 25,
    });
    return context.json({
      ...presentHead(context, catalog, watchlist),
      content: items.flatMap(item => presentItem(catalog, item) ?? []),
      currentVod: findCurrentVod(catalog, watchlist),
      pagingInfo: paging,
    });
  };

  return new Hono<ServiceEnv>()
    .get('/v3/user/watchlist', context => {
      const catalog = getCatalog(backend, context);
      const own = getOwnLibrary(context).watchlists.filter(list => !list.systemDefinedType);
      const { items, paging } = takeQueriedPage(context, own, ({ id }) => String(id), {
        fallback: 25,
      });
      return context.json({
        watchlists: items.map(watchlist => presentHead(context, catalog, watchlist)),
        pagingInfo: paging,
      });
    })
    .post('/v3/user/watchlist', async context => {
      const name = String((await readBody(context))['name'] ?? '').trim();
      if (!name) return fail(context, 400, 'pleaseProvideAValue');
      return context.json({ id: getOwnLibrary(context).createWatchlist(name).id });
    })
    .put('/v3/user/watchlist/:list', async context => {
      const watchlist = find(context);
      if (!watchlist) return refuse(context);
      watchlist.name = String((await readBody(context))['name'] ?? watchlist.name);
      return context.json({});
    })
    .delete('/v3/user/watchlist/:owner/:list', context => {
      const watchlist = find(context);
      if (!watchlist || watchlist.systemDefinedType) return refuse(context);
      const library = getOwnLibrary(context);
      library.watchlists = library.watchlists.filter(list => list !== watchlist);
      return context.json({});
    })
    .get('/v4/user/watchlist/:list', sendContent)
    .get('/v4/user/watchlist/:list/:owner/', sendContent)
    .post('/v4/user/watchlist/:list/content', async context => {
      const watchlist = find(context);
      if (!watchlist) return refuse(context);
      const { content } = await readBody(context);
      const added = (Array.isArray(content) ? content : []).map(entry => ({
        contentType: String(entry?.contentType),
        id: Number(entry?.id),
      }));
      const catalog = getCatalog(backend, context);
      if (added.some(item => !presentItem(catalog, item))) {
        return fail(context, 400, 'contentNotAvailable');
      }
      const held = new Set(watchlist.items.map(getItemKey));
      const duplicatedContent = added.filter(item => held.has(getItemKey(item)));
      if (duplicatedContent.length) {
        const messages = ['duplicatedItemMessage'];
        return context.json(
          { messages, duplicatedContent, watchlistExternalId: watchlist.id },
          409,
        );
      }
      watchlist.items = watchlist.systemDefinedType
        ? [...added, ...watchlist.items]
        : [...watchlist.items, ...added];
      return context.json({});
    })
    .delete('/v4/user/watchlist/:list/content/:type/:id', context => {
      const watchlist = find(context);
      if (!watchlist) return refuse(context);
      const key = `${context.req.param('type')}.${context.req.param('id')}`;
      watchlist.items = watchlist.items.filter(item => getItemKey(item) !== key);
      return context.json({});
    });
}
