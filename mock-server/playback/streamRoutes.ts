import { Hono } from 'hono';
import type { PlaybackResponse } from '#/player/video/types';
import type { Backend } from '../Backend';
import { getShowSubject } from '../content/presentShow';
import { findChannel } from '../guide/channels';
import { fail } from '../http/fail';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { hasPlugins } from '../plugins/samplePlugins';
import { chooseFilm, countSegments, type FilmName, getSegment, getStill, getTrack } from './film';
import {
  type Extent,
  getLiveExtent,
  getVideoExtent,
  languages,
  writeMasterPlaylist,
  writeTrackPlaylist,
} from './playlists';
import { writeChapters, writeStills, writeSubtitles } from './texts';

const KEEP = { 'cache-control': 'public, max-age=86400' };
const TRACK = '/:track{(?:video-(?:240|480|720)|(?:audio|subtitles)-(?:en|es))}';

const sendList = (context: ServiceContext, text: string) =>
  context.body(text, 200, { 'content-type': 'application/vnd.apple.mpegurl' });
const sendVtt = (context: ServiceContext, text: string) =>
  context.body(text, 200, { 'content-type': 'text/vtt; charset=utf-8' });
const sendMedia = (context: ServiceContext, media: Buffer, type = 'video/mp4') =>
  context.body(new Uint8Array(media), 200, { ...KEEP, 'content-type': type });

export const getStreamUrl = (place: string) => `${place}/index.m3u8`;

/** The one video whose subtitles are sidecar files instead of part of its stream. */
const SIDECAR_VIDEO = '900003';

export const getSubtitleFiles = (place: string) =>
  place.endsWith(`/video/${SIDECAR_VIDEO}`)
    ? languages.map(({ code }) => ({
        format: 'vtt',
        language: code,
        url: `${place}/subtitles.vtt?language=${code}`,
      }))
    : [];

export const getChapterFiles = (place: string, language = '') => ({
  titles: `${place}/chapters.vtt?language=${language}`,
  thumbnails: `${place}/stills.vtt`,
});

/** Serves streams and their sidecar files to anyone with a valid ticket. */
export function createStreamRoutes(backend: Backend) {
  // All realms share the same videos.
  const findVideo = (context: ServiceContext) =>
    backend.getCatalogue('qor.vantor').getVideo(Number(context.req.param('id')));
  const getSeconds = (context: ServiceContext): number => findVideo(context)?.seconds ?? 0;
  const getFilm = (context: ServiceContext): FilmName => {
    const { id, kind } = context.req.param();
    if (kind === 'video') return chooseFilm(findVideo(context)?.subject);
    const show = backend.events.find(Number(id));
    return chooseFilm(show ? getShowSubject(show) : findChannel(Number(id))?.slug);
  };
  const getExtent = (context: ServiceContext): Extent | undefined => {
    const { id, kind } = context.req.param();
    if (kind === 'video') {
      const seconds = getSeconds(context);
      return seconds ? getVideoExtent(seconds) : undefined;
    }
    if (findChannel(Number(id))) return getLiveExtent(0, Number.POSITIVE_INFINITY, backend.now());
    const show = backend.events.find(Number(id));
    return show && getLiveExtent(show.startsAt, show.endsAt, backend.now());
  };

  const stream = new Hono<ServiceEnv>()
    .use('/:ticket/*', async (context, next) => {
      if (!backend.tickets.isValid(context.req.param('ticket'))) {
        return fail(context, 403, 'The ticket has expired');
      }
      return next();
    })
    .get('/:ticket/:kind{video|event}/:id/index.m3u8', context =>
      sendList(
        context,
        writeMasterPlaylist(getFilm(context), context.req.param('id') !== SIDECAR_VIDEO),
      ),
    )
    .get('/:ticket/:kind{video|event}/:id/playback.json', context => {
      const { id, kind } = context.req.param();
      const { origin, pathname } = new URL(context.req.url);
      const place = origin + pathname.replace(/\/[^/]*$/, '');
      const url = getStreamUrl(place);
      const response: PlaybackResponse =
        kind === 'event'
          ? { hlsUrl: url, eventId: id, statusCode: 200 }
          : {
              hls: [{ url, subtitles: getSubtitleFiles(place) }],
              dash: [],
              annotations: hasPlugins(Number(id))
                ? undefined
                : getChapterFiles(place, context.req.query('language')),
            };
      return context.json(response);
    })
    .get('/:ticket/video/:id/subtitles.vtt', context => {
      const { count } = getVideoExtent(getSeconds(context));
      const film = chooseFilm(findVideo(context)?.subject);
      return sendVtt(context, writeSubtitles(film, context.req.query('language') ?? '', 0, count));
    })
    .get('/:ticket/:kind{video|event}/:id/chapters.vtt', context =>
      sendVtt(context, writeChapters(getSeconds(context), context.req.query('language'))),
    )
    .get('/:ticket/:kind{video|event}/:id/stills.vtt', context =>
      sendVtt(
        context,
        writeStills(
          getSeconds(context),
          `${new URL(context.req.url).origin}/stills/${getFilm(context)}`,
          countSegments(getFilm(context)),
        ),
      ),
    )
    .get(`/:ticket/:kind{video|event}/:id${TRACK}/index.m3u8`, context => {
      const extent = getExtent(context);
      if (!extent) return fail(context, 404, 'contentNotAvailable');
      return sendList(context, writeTrackPlaylist(context.req.param('track'), extent));
    })
    .get(`/:ticket/:kind{video|event}/:id${TRACK}/start.mp4`, context =>
      sendMedia(context, getTrack(context.req.param('track'), getFilm(context)).start),
    )
    .get(`/:ticket/:kind{video|event}/:id${TRACK}/:piece{\\d{1,12}\\.(?:m4s|vtt)}`, context => {
      const { piece, track } = context.req.param();
      const number = Number.parseInt(piece, 10);
      const spoken = languages.find(({ code }) => track === `subtitles-${code}`);
      return spoken
        ? sendVtt(context, writeSubtitles(getFilm(context), spoken.code, number))
        : sendMedia(context, getSegment(getTrack(track, getFilm(context)), number));
    });

  return new Hono<ServiceEnv>()
    .route('/streams', stream)
    .get('/stills/:film{bout|training|talk}/:still{\\d{1,2}\\.jpg}', context => {
      const film = context.req.param('film') as FilmName;
      const number = Number.parseInt(context.req.param('still'), 10);
      if (number < 1 || number > countSegments(film)) return fail(context, 404, 'notFound404');
      return sendMedia(context, getStill(film, number), 'image/jpeg');
    });
}
