import { Hono } from 'hono';
import { EBeaconAction, EBeaconContext } from '#/player/beacons/vocabulary';
import type { Manifest } from '#/player/video/types';
import type { Backend } from '../Backend';
import { findContent } from '../content/findContent';
import { getCatalog } from '../content/getCatalog';
import type { Video } from '../content/Video';
import { fail } from '../http/fail';
import { readNumber } from '../http/paging';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { getOwnLibrary } from '../lists/libraryRoutes';
import { getChapterFiles, getStreamUrl, getSubtitleFiles } from './streamRoutes';

/** Seconds between the player's beacons. */
const BEACON_INTERVAL = 5;

/** Playback routes for each API version. */
export function createPlaybackRoutes(backend: Backend) {
  const find = (context: ServiceContext, kind: string): Manifest | undefined =>
    findContent(getCatalog(backend, context), kind === 'event', Number(context.req.param('id')));

  /**
   * Base URL of the content's streams; undefined if the caller has no access or it isn't available
   * yet.
   */
  const getPlace = (context: ServiceContext, kind: string, record: Manifest) => {
    const isOn = kind === 'event' ? record.live : record.onlinePlayback === 'AVAILABLE';
    if (record.accessLevel !== 'GRANTED' || !isOn) return undefined;
    const { origin } = context.get('caller');
    return `${origin}/streams/${backend.tickets.issue()}/${kind}/${record.id}`;
  };

  const sendManifest = (context: ServiceContext) => {
    const kind = context.req.param('kind') ?? '';
    const record = find(context, kind);
    if (!record) return fail(context, 404, 'contentNotAvailable');
    const place = getPlace(context, kind, record);
    if (!place) return context.json({ ...record, streams: [] });
    const streams = [
      { protocol: 'HLS', url: getStreamUrl(place), subtitles: getSubtitleFiles(place) },
    ];
    const { language } = context.get('caller');
    const annotations =
      kind === 'video' && !record.plugins ? getChapterFiles(place, language) : undefined;
    return context.json({ ...record, streams, annotations });
  };

  /** The legacy flow has two steps: this returns a callback URL, which returns the streams. */
  const sendUrl = (kind: string) => (context: ServiceContext) => {
    const record = find(context, kind);
    const place = record && getPlace(context, kind, record);
    if (!place) return fail(context, record ? 403 : 404, 'contentNotAvailable');
    const { language } = context.get('caller');
    return context.json({ playerUrlCallback: `${place}/playback.json?language=${language}` });
  };

  const getVideo = (context: ServiceContext): Video | undefined =>
    backend.getCatalogue(context.get('caller').realm).getVideo(Number(context.req.param('id')));

  /** Sends the videos before and after the given one in a list. */
  const sendNeighbours = (context: ServiceContext, videos: Video[]) => {
    const catalog = getCatalog(backend, context);
    const place = videos.findIndex(({ id }) => id === Number(context.req.param('id')));
    const size = readNumber(context, 'size', 5);
    const present = (list: Video[]) => list.map(video => catalog.video(video).present());
    return context.json({
      precedingVods: place < 0 ? [] : present(videos.slice(Math.max(0, place - size), place)),
      followingVods: place < 0 ? [] : present(videos.slice(place + 1, place + 1 + size)),
    });
  };
  const getList = (context: ServiceContext): Video[] => {
    const { playlists, seasons } = backend.getCatalogue(context.get('caller').realm);
    const id = Number(context.req.param('list'));
    const season = seasons.find(entry => entry.id === id);
    return playlists.find(entry => entry.id === id)?.videos ?? season?.episodes ?? [];
  };

  return new Hono<ServiceEnv>()
    .post('/v5/manifest/:kind{video|event}/:id', sendManifest)
    .get('/:version{v[23]}/stream/vod/:id', sendUrl('video'))
    .get('/:version{v[23]}/stream/event/:id', sendUrl('event'))
    .get('/v4/playlist/:list/adjacentTo/:id', context => sendNeighbours(context, getList(context)))
    .get('/v3/user/watchlist/:owner/:list/adjacentTo/:id', context => {
      const { watchlists } = getOwnLibrary(context);
      const list = watchlists.find(({ id }) => String(id) === context.req.param('list'));
      const catalogue = backend.getCatalogue(context.get('caller').realm);
      const videos = (list?.items ?? []).flatMap(({ contentType, id }) =>
        contentType === 'VOD' ? (catalogue.getVideo(id) ?? []) : [],
      );
      return sendNeighbours(context, videos);
    })
    .get('/v4/vod/:id/adjacent', context => {
      const seasonId = getVideo(context)?.episode?.seasonId;
      const { seasons } = backend.getCatalogue(context.get('caller').realm);
      return sendNeighbours(context, seasons.find(({ id }) => id === seasonId)?.episodes ?? []);
    })
    .post('/v1/beacon', async context => {
      const body: unknown = await context.req.json().catch(() => undefined);
      const [beacon] = Array.isArray(body) ? body : [];
      const { action, ctx, progress, video } = beacon ?? {};
      const isWatched = ctx === EBeaconContext.STANDARD && action !== EBeaconAction.LIVE;
      const known = backend.getCatalogue(context.get('caller').realm).getVideo(Number(video));
      if (known && isWatched && Number(progress) > 0) {
        const entry = { videoId: known.id, progress: Number(progress), at: backend.now() };
        getOwnLibrary(context).watch(entry);
      }
      return context.json({ heartbeatInterval: BEACON_INTERVAL });
    });
}
