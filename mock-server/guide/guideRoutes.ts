/*
 * Serves the guide over HTTP: programmes by channel or category, an external feed, and pages of
 * channels with their programmes. Handlers take the caller, catalogue and current time from the
 * request's catalog, settle on a period, and leave generating and formatting to the guide's other
 * modules. Periods are capped at the same length throughout, which bounds the work one request can
 * cause.
 */
import { Hono } from 'hono';
import { compress } from 'hono/compress';
import type { Backend } from '../Backend';
import { getCatalog } from '../content/getCatalog';
import { fail } from '../http/fail';
import { readNumber, takePage, takeQueriedPage } from '../http/paging';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { type Channel, channels } from './channels';
import { getExternalItems } from './getExternalItems';
import { ROW_WINDOW } from './guideRows';
import { presentGuideChannel, presentProgramme } from './presentChannel';
import { getProgrammes } from './programmes';

const DAY = 86_400_000;
/** How far ahead the guide extends. */
const WINDOW = 7 * DAY;

/** As in production: two days of programmes would otherwise time out on a slow connection. */
const compressed = compress();

/**
 * A missing or unparsable date gives NaN, which falls back to now for the start and to one day
 * after the start for the end. The cap counts from the start: a request for 1 to 20 May ends on 8
 * May.
 */
function readPeriod(context: ServiceContext, now: number) {
  const from = Date.parse(context.req.query('from') ?? '') || now;
  const to = Date.parse(context.req.query('to') ?? '') || from + DAY;
  return { from, to: Math.min(to, from + WINDOW) };
}

export function createGuideRoutes(backend: Backend) {
  // Answers with an object keyed by channel id. A channel without programmes in the period still
  // gets an entry, with an empty list.
  const sendProgrammes = (context: ServiceContext, wanted: readonly Channel[]) => {
    const { caller, catalogue, now } = getCatalog(backend, context);
    const { from, to } = readPeriod(context, now);
    return context.json({
      channels: Object.fromEntries(
        wanted.map(channel => [
          channel.id,
          getProgrammes(channel, from, to, catalogue).map(programme =>
            presentProgramme(programme, caller),
          ),
        ]),
      ),
      ...ROW_WINDOW,
    });
  };

  return new Hono<ServiceEnv>()
    .use('/v4/epg/*', compressed)
    .get('/v4/epg/content/programmes', context => {
      // Filtering the known channels drops unknown ids silently. Without any ids the answer holds
      // no channels, unlike the paged route below, which then takes them all.
      const ids = context.req.queries('channelId') ?? [];
      return sendProgrammes(
        context,
        channels.filter(({ id }) => ids.includes(String(id))),
      );
    })
    .get('/v4/epg/content/category/:id/channels', context => {
      // Compares as strings because the route parameter is text. A category without channels
      // counts as unknown and gives a 404.
      const wanted = channels.filter(
        ({ categoryId }) => String(categoryId) === context.req.param('id'),
      );
      return wanted.length
        ? sendProgrammes(context, wanted)
        : fail(context, 404, 'contentNotAvailable');
    })
    .get('/v3/external-table/epg', context => {
      const catalog = getCatalog(backend, context);
      const from = readNumber(context, 'fromTs', catalog.now);
      // Here the period comes as numeric timestamps in milliseconds, not as date strings, but the
      // defaults and the cap are the same.
      const period = { from, to: Math.min(readNumber(context, 'toTs', from + DAY), from + WINDOW) };
      const all = getExternalItems(catalog, context.req.query('epgId'), period);
      // The start time serves as the cursor because it is unique per slot, while the same video
      // recurs in later slots.
      const { items, paging } = takeQueriedPage(context, all, ({ startTime }) => String(startTime));
      return context.json({ epg: items, pagingResponse: paging });
    })
    .get('/v4/epg', context => {
      const { caller, catalogue, now } = getCatalog(backend, context);
      const period = readPeriod(context, now);
      const requested = context.req.queries('channel') ?? [];
      const wanted = channels.filter(
        ({ id }) => !requested.length || requested.includes(String(id)),
      );
      // A request for named channels carries the cursor of their page, which doesn't apply to it.
      const cursor = requested.length ? undefined : context.req.query('lastSeen');
      const size = readNumber(context, 'rpp', 20);
      const { items, paging } = takePage(wanted, ({ id }) => String(id), size, cursor);
      // The period sent back is the one applied, after defaults and the cap, so a client can tell
      // where its programmes end.
      return context.json({
        channels: items.map(channel => {
          // Channels only have a `type` field in the rows of content pages.
          const { type: _, ...record } = presentGuideChannel(channel, caller, catalogue, period);
          return record;
        }),
        pagingResponse: paging,
        programmePagingResponse: {
          from: new Date(period.from).toISOString(),
          to: new Date(period.to).toISOString(),
        },
      });
    });
}
