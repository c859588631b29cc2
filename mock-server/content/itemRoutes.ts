import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { channels } from '../guide/channels';
import { presentChannelEvent } from '../guide/presentChannel';
import { fail } from '../http/fail';
import { takeNumberedPage, takeQueriedPage } from '../http/paging';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { findContent } from './findContent';
import { openShelf } from './openShelf';
import { type Card, getCardKey } from './rows';
import type { Shelf } from './Shelf';
import type { Show } from './shows';
import type { Video } from './Video';

const present = (card: Card) => card.present();

/** Single videos and events, and the lists of them that belong to no section. */
export function createItemRoutes(backend: Backend) {
  const open = (context: ServiceContext) => openShelf(backend, context);
  const { events } = backend;

  const sendContent = (isEvent: boolean) => (context: ServiceContext) => {
    const content = findContent(open(context), isEvent, Number(context.req.param('id')));
    return content ? context.json(content) : fail(context, 404, 'contentNotAvailable');
  };

  const getPopularEvents = (context: ServiceContext, shelf: Shelf) => {
    const popular = events.getShows().filter(({ kind }) => kind === 'TOUR' || kind === 'NUMBERED');
    const { items, page, totalPages } = takeNumberedPage(context, popular, {
      sizeName: 'resultsPerPage',
    });
    return { events: items.map(shelf.show).map(present), page, totalPages };
  };
  const getPopularVideos = (context: ServiceContext, shelf: Shelf) => {
    const popular = shelf.catalogue.getReleased().filter(({ id }) => id % 4 === 1);
    const { items, page, totalPages } = takeNumberedPage(context, popular, {
      sizeName: 'resultsPerPage',
    });
    return { vods: items.map(shelf.video).map(present), page, totalPages };
  };

  const sendVideos = (context: ServiceContext, cards: Card[]) => {
    const { items, paging } = takeQueriedPage(context, cards, getCardKey);
    return context.json({ contentItems: items.map(present), paging });
  };
  /** Videos of those who fight there. */
  const isAbout = ({ bouts }: Show, { fighters }: Video) =>
    bouts.some(({ red, blue }) => fighters.includes(red) || fighters.includes(blue));

  return (
    new Hono<ServiceEnv>()
      .get('/:version{v[234]}/vod/:id', sendContent(false))
      .get('/:version{v[234]}/event/live', context => {
        const shelf = open(context);
        const { caller, catalogue, now } = shelf;
        const live = [
          ...events.getLive().map(shelf.show),
          ...channels.map(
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
        const shelf = open(context);
        const isHidden = (card: Card) =>
          context.req.query('displayGeoblockedLive') === 'false' &&
          card.present().accessLevel === 'GEOBLOCKED';
        const upcoming = events
          .getShows()
          .filter(show => !events.isLive(show))
          .map(shelf.show)
          .filter(card => !isHidden(card));
        const { items, page, totalPages } = takeNumberedPage(context, upcoming, { fallback: 25 });
        return context.json({ events: items.map(present), page, totalPages });
      })
      .get('/:version{v[234]}/event/:id', sendContent(true))
      .get('/v2/popular', context => {
        const shelf = open(context);
        return context.json({
          popularEvents: getPopularEvents(context, shelf),
          popularVods: getPopularVideos(context, shelf),
        });
      })
      .get('/v2/popular/events', context => context.json(getPopularEvents(context, open(context))))
      .get('/v2/popular/vods', context => context.json(getPopularVideos(context, open(context))))
      // A fighter's videos carry "fm" and the fighter's number as their tag.
      .get('/v3/tagged/vod', context => {
        const shelf = open(context);
        const tag = context.req.query('tag');
        const videos = shelf.catalogue
          .getReleased()
          .filter(({ fighters }) => fighters.some(({ id }) => `fm${id}` === tag));
        return sendVideos(context, videos.map(shelf.video));
      })
      .get('/v4/vods/live/:id', context => {
        const shelf = open(context);
        const show = events.find(Number(context.req.param('id')));
        const released = shelf.catalogue.getReleased();
        const videos = show ? released.filter(video => isAbout(show, video)) : [];
        return sendVideos(context, videos.map(shelf.video));
      })
  );
}
