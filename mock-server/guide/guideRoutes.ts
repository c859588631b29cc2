import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { getCatalog } from '../content/getCatalog';
import { fail } from '../http/fail';
import { takeQueriedPage } from '../http/paging';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { type Channel, channels } from './channels';
import { presentGuideChannel, presentProgramme } from './presentChannel';
import { getProgrammes } from './programmes';

const DAY = 86_400_000;
/** How far ahead the guide extends. */
const WINDOW = 7 * DAY;

function readPeriod(context: ServiceContext, now: number) {
  const from = Date.parse(context.req.query('from') ?? '') || now;
  const to = Date.parse(context.req.query('to') ?? '') || from + DAY;
  return { from, to: Math.min(to, from + WINDOW) };
}

export function createGuideRoutes(backend: Backend) {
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
      maxProgrammeWindow: WINDOW / DAY,
      maxProgrammeWindowSecs: WINDOW / 1000,
    });
  };

  return new Hono<ServiceEnv>()
    .get('/v4/epg/content/programmes', context => {
      const ids = context.req.queries('channelId') ?? [];
      return sendProgrammes(
        context,
        channels.filter(({ id }) => ids.includes(String(id))),
      );
    })
    .get('/v4/epg/content/category/:id/channels', context => {
      const wanted = channels.filter(
        ({ categoryId }) => String(categoryId) === context.req.param('id'),
      );
      return wanted.length
        ? sendProgrammes(context, wanted)
        : fail(context, 404, 'contentNotAvailable');
    })
    .get('/v4/epg', context => {
      const { caller, catalogue, now } = getCatalog(backend, context);
      const period = readPeriod(context, now);
      const asked = context.req.queries('channel') ?? [];
      const wanted = channels.filter(({ id }) => !asked.length || asked.includes(String(id)));
      const { items, paging } = takeQueriedPage(context, wanted, ({ id }) => String(id), {
        fallback: 20,
      });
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
