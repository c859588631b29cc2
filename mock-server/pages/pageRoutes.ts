/*
 * Connects the page builders to their HTTP routes. Each request opens the catalogue for its
 * caller, finds the content and passes it to a builder; `send` turns the result into JSON, or into
 * a 404 when it is undefined. The builders can therefore report missing content just by returning
 * nothing. The one thing kept here between requests is the `Reviews` instance.
 */
import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { getCatalog } from '../content/getCatalog';
import { getCardKey } from '../content/rows';
import { fail } from '../http/fail';
import { takeQueriedPage } from '../http/paging';
import { readBody } from '../http/readBody';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { getFormats } from './cards';
import { getPlaylistPage, getRelatedVideos, getSeriesPage, getVideoPage } from './contentPages';
import { getDivisionGridId, getGridPage } from './gridPage';
import { Reviews } from './Reviews';
import { getReviewList, MAX_COMMENT_LENGTH } from './reviewElements';
import { getSchedulePage } from './schedulePage';
import { getSearchPage } from './searchPage';

const send = (context: ServiceContext, page: object | undefined) =>
  page ? context.json(page) : fail(context, 404, 'contentNotAvailable');

/** Routes for the pages that the server describes element by element. */
export function createPageRoutes(backend: Backend) {
  // Created once per call of `createPageRoutes`, not per request, so that a posted review shows up
  // in later requests for the video page and the review list.
  const reviews = new Reviews(backend.now);
  const open = (context: ServiceContext) => getCatalog(backend, context);
  const findVideo = (context: ServiceContext, id: unknown) =>
    open(context).catalogue.getVideo(Number(id));

  // Query values are strings, so ids are converted here. An absent `seasonId` becomes NaN, which
  // `getSeriesPage` treats as not given. Only the video type is compared without regard to case;
  // an unknown type yields undefined and so a 404.
  const getContentPage = (context: ServiceContext) => {
    const source = { catalog: open(context), formats: getFormats(context) };
    const { id, seasonId, type = '' } = context.req.query();
    if (type === 'playlist') return getPlaylistPage(source, Number(id));
    if (type === 'series' || type === 'season')
      return getSeriesPage(source, type, Number(id), Number(seasonId));
    const video = type.toLowerCase() === 'vod' ? findVideo(context, id) : undefined;
    return video && getVideoPage(source, video, reviews.get(video));
  };

  return (
    new Hono<ServiceEnv>()
      .get('/v1/view', context => send(context, getContentPage(context)))
      .get('/v1/view/content-grid', context => send(context, getGridPage(context, open(context))))
      .get('/v1/view/schedule/:rowId?', context =>
        send(context, getSchedulePage(context, open(context), context.req.param('rowId'))),
      )
      .get('/v1/search', context => send(context, getSearchPage(context, open(context))))
      // Resolves a section's path to a grid; the weight classes have one each.
      .get('/v1/route/view', context => {
        // Only the last segment counts: "a/b/name" looks up "name".
        const gridViewConfigId = getDivisionGridId(
          context.req.query('path')?.split('/').at(-1) ?? '',
        );
        // A path with no grid is answered with an empty object and status 200, not with a 404 as
        // elsewhere.
        return context.json(gridViewConfigId ? { parameters: { gridViewConfigId } } : {});
      })
      .get('/v4/vod/:id/related', context => {
        const catalog = open(context);
        const video = findVideo(context, context.req.param('id'));
        if (!video) return send(context, undefined);
        const cards = getRelatedVideos(catalog, video).map(catalog.video);
        const { items, paging } = takeQueriedPage(context, cards, getCardKey);
        return send(context, { contentItems: items.map(card => card.present()), paging });
      })
      .get('/v1/view/reviews/:id', context => {
        const video = findVideo(context, context.req.param('id'));
        const lastSeen = context.req.query('lastSeen');
        const list =
          video && getReviewList(context.get('caller'), video.id, reviews.get(video), lastSeen);
        return send(context, list && { elements: [list] });
      })
      .post('/v1/reviews', async context => {
        const { contentId, displayName, rating, review } = await readBody(context);
        const video = findVideo(context, contentId);
        // The body is unchecked input, so the types are tested before `length` is read. `includes`
        // compares strictly: 4.5 and the string "5" are both refused, which is what makes the cast
        // to number below hold.
        const isValid =
          typeof displayName === 'string' &&
          typeof review === 'string' &&
          review.length <= MAX_COMMENT_LENGTH &&
          [1, 2, 3, 4, 5].includes(rating as number);
        // An unknown video and an invalid field get the same 400, and this must come before `add`,
        // which stores whatever it is given.
        if (!video || !isValid) return fail(context, 400, 'reviewPostingFailed');
        return context.json(
          { id: reviews.add(video.id, displayName, rating as number, review).id },
          201,
        );
      })
  );
}
