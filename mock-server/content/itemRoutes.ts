import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { mainChannels } from '../guide/channels';
import { presentChannelEvent } from '../guide/presentChannel';
import { fail } from '../http/fail';
import { takeNumberedPage, takeQueriedPage } from '../http/paging';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import type { CatalogView } from './CatalogView';
import { getExternalId } from './fighters';
import { findContent } from './findContent';
import { getCatalog } from './getCatalog';
import { type Card, getCardKey } from './rows';
import type { Show } from './shows';
import { getLaterShows } from './shows';
import type { Video } from './Video';

const present = (card: Card) => card.present();

/** Routes for single videos and events, and for lists outside any section. */
export function createItemRoutes(backend: Backend) {
  const open = (context: ServiceContext) => getCatalog(backend, context);
  const { events } = backend;

  const sendContent = (isEvent: boolean) => (context: ServiceContext) => {
    const content = findContent(open(context), isEvent, Number(context.req.param('id')));
    return content ? context.json(content) : fail(context, 404, 'contentNotAvailable');
  };

  const getPopularEvents = (context: ServiceContext, catalog: CatalogView) => {
    const popular = events.getShows().filter(({ kind }) => kind === 'TOUR' || kind === 'NUMBERED');
    const { items, page, totalPages } = takeNumberedPage(context, popular, {
      sizeName: 'resultsPerPage',
    });
    return { events: items.map(catalog.show).map(present), page, totalPages };
  };
  const getPopularVideos = (context: ServiceContext, catalog: CatalogView) => {
    const popular = catalog.catalogue.getReleased().filter(({ id }) => id % 4 === 1);
    const { items, page, totalPages } = takeNumberedPage(context, popular, {
      sizeName: 'resultsPerPage',
    });
    return { vods: items.map(catalog.video).map(present), page, totalPages };
  };

  const sendVideos = (context: ServiceContext, cards: Card[]) => {
    const { items, paging } = takeQueriedPage(context, cards, getCardKey);
    return context.json({ contentItems: items.map(present), paging });
  };
  /** Whether a video features a fighter from the show. */
  const isAbout = ({ bouts }: Show, { fighters }: Video) =>
    bouts.some(({ red, blue }) => fighters.includes(red) || fighters.includes(blue));

  return (
    new Hono<ServiceEnv>()
      .get('/:version{v[234]}/vod/:id', sendContent(false))
      .get('/:version{v[234]}/event/live', context => {
        const catalog = open(context);
        const { caller, catalogue, now } = catalog;
        const live = [
          ...events.getLive().map(catalog.show),
          ...mainChannels.map(
            (channel): Card => ({
              key: `LIVE.${channel.liveEventId}`,
              present: () => presentChannelEvent(channel, caller, catalogue, now),
            }),
          ),
        ];
        const { items, ...page } = takeNumberedPage(context, live);
        return context.json({ events: items.map(present), ...page });
      })
      .get('/:version{v[234]}/event/upcoming', context => {
        const catalog = open(context);
        const isHidden = (card: Card) =>
          context.req.query('displayGeoblockedLive') === 'false' &&
          card.present().accessLevel === 'GEOBLOCKED';
        const upcoming = [...events.getShows(), ...getLaterShows(backend.now())]
          .filter(show => !events.isLive(show))
          .map(catalog.show)
          .filter(card => !isHidden(card));
        const { items, page, totalPages } = takeNumberedPage(context, upcoming, { fallback: 25 });
        return context.json({ events: items.map(present), page, totalPages });
      })
      .get('/:version{v[234]}/event/:id', sendContent(true))
      .get('/v2/popular', context => {
        const catalog = open(context);
        return context.json({
          popularEvents: getPopularEvents(context, catalog),
          popularVods: getPopularVideos(context, catalog),
        });
      })
      .get('/v2/popular/events', context => context.json(getPopularEvents(context, open(context))))
      .get('/v2/popular/vods', context => context.json(getPopularVideos(context, open(context))))
      // A fighter's videos are tagged "fm" plus the fighter's external id.
      .get('/v3/tagged/vod', context => {
        const catalog = open(context);
        const tag = context.req.query('tag');
        const videos = catalog.catalogue
          .getReleased()
          .filter(({ fighters }) =>
            fighters.some(fighter => `fm${getExternalId(fighter)}` === tag),
          );
        return sendVideos(context, videos.map(catalog.video));
      })
      .get('/v4/vods/live/:id', context => {
        const catalog = open(context);
        const show = events.find(Number(context.req.param('id')));
        const released = catalog.catalogue.getReleased();
        const videos = show ? released.filter(video => isAbout(show, video)) : [];
        return sendVideos(context, videos.map(catalog.video));
      })
  );
}
