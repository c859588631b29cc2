import { type Context, Hono } from 'hono';
import type { ContentItem } from '#/content/types';
import type { Backend } from '../Backend';
import { findContent } from '../content/findContent';
import { openShelf } from '../content/openShelf';
import { fail } from '../http/fail';
import type { ServiceEnv } from '../http/ServiceEnv';

/** Where the streams of something lie. */
const getStreams = (origin: string, kind: string, { accessLevel, id }: ContentItem) =>
  accessLevel === 'GRANTED'
    ? [{ protocol: 'HLS', url: `${origin}/streams/${kind}/${id}/index.m3u8`, subtitles: [] }]
    : [];

/** A record together with all that a player has to know. */
export function createPlaybackRoutes(backend: Backend) {
  return new Hono<ServiceEnv>().post(
    '/v5/manifest/:kind{video|event}/:id',
    (context: Context<ServiceEnv>) => {
      const kind = context.req.param('kind') ?? '';
      const id = Number(context.req.param('id'));
      const content = findContent(openShelf(backend, context), kind === 'event', id);
      if (!content) return fail(context, 404, 'contentNotAvailable');
      const { origin } = context.get('caller');
      return context.json({ ...content, streams: getStreams(origin, kind, content) });
    },
  );
}
