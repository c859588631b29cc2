import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { getCatalog } from '../content/getCatalog';
import { getCardKey } from '../content/rows';
import { fail } from '../http/fail';
import { takeQueriedPage } from '../http/paging';
import { readBody } from '../http/readBody';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { getSession } from '../session/getSession';
import type { Library } from './Library';

export function getOwnLibrary(context: ServiceContext): Library {
  const { account, profile } = getSession(context);
  return account.getLibrary(profile);
}

/** Routes for the caller's favourites and watch history. */
export function createLibraryRoutes(backend: Backend) {
  const setFavourite = (isFavourite: boolean) => (context: ServiceContext) => {
    const id = Number(context.req.param('id'));
    if (!backend.getCatalogue(context.get('caller').realm).getVideo(id)) {
      return fail(context, 404, 'contentNotAvailable');
    }
    getOwnLibrary(context).setFavourite(id, isFavourite);
    return context.json({});
  };
  const setChannels = (isFavourite: boolean) => async (context: ServiceContext) => {
    const { channels } = await readBody(context);
    const { favouriteChannels } = getOwnLibrary(context);
    for (const channel of Array.isArray(channels) ? channels : []) {
      if (isFavourite) favouriteChannels.add(Number(channel));
      else favouriteChannels.delete(Number(channel));
    }
    return context.json({});
  };

  return new Hono<ServiceEnv>()
    .put('/v2/favourite/vods/:id', setFavourite(true))
    .delete('/v2/favourite/vods/:id', setFavourite(false))
    .get('/v4/favourite/vods', context => {
      const catalog = getCatalog(backend, context);
      const cards = catalog.getFavourites().map(catalog.video);
      const { items, paging } = takeQueriedPage(context, cards, getCardKey, { fallback: 12 });
      return context.json({ content: items.map(card => card.present()), paging });
    })
    .get('/v4/customer/history/vod', context => {
      const catalog = getCatalog(backend, context);
      const cards = getOwnLibrary(context).watched.flatMap(({ videoId }) => {
        const video = catalog.catalogue.getVideo(videoId);
        return video ? [catalog.watchedVideo(video)] : [];
      });
      const { items, paging } = takeQueriedPage(context, cards, getCardKey, { fallback: 12 });
      return context.json({ vods: items.map(card => card.present()), paging });
    })
    .post('/v2/epg/favourite/channel/add', setChannels(true))
    .post('/v2/epg/favourite/channel/remove', setChannels(false));
}
