import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { fail } from '../http/fail';
import { readNumber, takePage, takeQueriedPage } from '../http/paging';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { getSampleImageUrl } from '../images/getSampleImageUrl';
import { translate } from '../labels/translate';
import { getCatalog } from './getCatalog';
import { getSeasonTitle } from './presentCollections';
import { type Card, getCardKey, presentRow, type Row } from './rows';
import { getSection } from './sections';
import { socialSharingDetail } from './socialSharingDetail';

const getExid = ({ exid }: Row) => exid;

/** Removes the cards that the query parameters hide. */
function filterCards(context: ServiceContext, cards: Card[]): Card[] {
  const hidesBlocked = ['HIDE', 'false'].includes(context.req.query('displayGeoblocked') ?? '');
  const hidesLocked = context.req.query('displayContentAvailableOnSignIn') === 'HIDE';
  if (!hidesBlocked && !hidesLocked) return cards;
  return cards.filter(card => {
    const { accessLevel } = card.present();
    return !(
      (hidesBlocked && accessLevel === 'GEOBLOCKED') ||
      (hidesLocked && accessLevel === 'GRANTED_ON_SIGN_IN')
    );
  });
}

function isWanted({ cards, type }: Row, context: ServiceContext): boolean {
  const hides = (name: string) => context.req.query(name) === 'HIDE';
  if (type === 'SECTION_LINK' && hides('displaySectionLinkBuckets')) return false;
  if (type.startsWith('EPG') && hides('displayEpgBuckets')) return false;
  return cards.length > 0;
}

const getShortcuts = (context: ServiceContext, rows: Row[]) => {
  const { language, origin } = context.get('caller');
  const shortcuts = rows.map(row => ({
    exid: row.exid,
    name: row.title ? translate(language, row.title) : row.exid,
    iconUrl: `${origin}/icons/${row.icon ?? 'glove'}.png`,
  }));
  return { shortcuts, getKey: ({ exid }: { exid: string }) => exid };
};

export function createContentRoutes(backend: Backend) {
  const findSection = (context: ServiceContext) =>
    getSection(
      getCatalog(backend, context),
      context.req.param('section') ?? '',
      context.req.query('zo'),
    );

  const sendRow = (context: ServiceContext, isRow: (row: Row) => boolean) => {
    const row = findSection(context)?.rows.find(isRow);
    if (!row) return fail(context, 404, 'contentNotAvailable');
    const page = takeQueriedPage(context, filterCards(context, row.cards), getCardKey);
    const section = context.req.param('section') ?? '';
    return context.json(presentRow(row, page, section, context.get('caller')));
  };

  return new Hono<ServiceEnv>()
    .get('/v4/content/:section', context => {
      const section = findSection(context);
      if (!section) return fail(context, 404, 'contentNotAvailable');
      const name = context.req.param('section');
      const caller = context.get('caller');
      const rows = section.rows
        .map(row => ({ ...row, cards: filterCards(context, row.cards) }))
        .filter(row => isWanted(row, context));
      const { items, paging } = takeQueriedPage(context, rows, getExid, { sizeName: 'bpp' });
      const size = readNumber(context, 'rpp', 5);
      const { getKey, shortcuts } = getShortcuts(context, section.hasShortcuts ? rows : []);
      return context.json({
        buckets: items.map(row =>
          presentRow(row, takePage(row.cards, getCardKey, row.pageSize ?? size), name, caller),
        ),
        bucketShortcuts: takePage(shortcuts, getKey, readNumber(context, 'bspp', 20)),
        heroes: section.heroes ?? [],
        heroLayout: 'FULL_SCREEN_HERO',
        paging,
        background: section.background,
      });
    })
    .get('/v4/content/:section/bucket-shortcuts', context => {
      const section = findSection(context);
      if (!section) return fail(context, 404, 'contentNotAvailable');
      const rows = section.rows.filter(row => isWanted(row, context));
      const { getKey, shortcuts } = getShortcuts(context, section.hasShortcuts ? rows : []);
      return context.json(takeQueriedPage(context, shortcuts, getKey, { fallback: 20 }));
    })
    .get('/v4/content/:section/bucket/:exid', context =>
      sendRow(context, ({ exid }) => exid === context.req.param('exid')),
    )
    .get('/v4/content/:section/:name', context => {
      const { language } = context.get('caller');
      const wanted = context.req.param('name');
      return sendRow(
        context,
        ({ name, title }) => (name ?? (title && translate(language, title))) === wanted,
      );
    })
    .get('/v4/playlist/:id', context => {
      const catalog = getCatalog(backend, context);
      const id = Number(context.req.param('id'));
      const playlist = catalog.catalogue.playlists.find(known => known.id === id);
      if (!playlist) return fail(context, 404, 'contentNotAvailable');
      const { coverUrl, description, smallCoverUrl, title } = catalog.playlist(playlist).present();
      const cards = filterCards(context, playlist.videos.map(catalog.video));
      const { items, paging } = takeQueriedPage(context, cards, getCardKey);
      return context.json({
        id,
        title,
        description,
        coverUrl,
        smallCoverUrl,
        metaFields: {},
        tags: [],
        socialSharingDetail,
        vods: items.map(card => card.present()),
        paging,
      });
    })
    .get('/v4/season/:id', context => {
      const catalog = getCatalog(backend, context);
      const id = Number(context.req.param('id'));
      const season = catalog.catalogue.seasons.find(known => known.id === id);
      if (!season) return fail(context, 404, 'contentNotAvailable');
      const { episodeCount, series } = catalog.season(season).present();
      const cards = season.episodes.map(catalog.video);
      const { items, paging } = takeQueriedPage(context, cards, getCardKey, { fallback: 12 });
      return context.json({
        id,
        seasonNumber: season.number,
        title: getSeasonTitle(season.number, catalog.caller),
        episodeCount,
        series,
        contentRating: { rating: '12+' },
        episodes: items.map(card => card.present()),
        paging,
      });
    })
    .get('/v4/series/:id', context => {
      const catalog = getCatalog(backend, context);
      const id = Number(context.req.param('id'));
      const series = catalog.catalogue.series.find(known => known.id === id);
      if (!series) return fail(context, 404, 'contentNotAvailable');
      const cards = series.seasons.map(catalog.season);
      const { items, paging } = takeQueriedPage(context, cards, getCardKey, { fallback: 20 });
      const unfinished = catalog.getUnfinished().find(({ episode }) => episode?.seriesId === id);
      const current = unfinished ?? series.seasons[0]?.episodes[0];
      return context.json({
        id,
        title: series.title,
        description: translate(catalog.caller.language, series.description),
        coverUrl: getSampleImageUrl(
          catalog.caller,
          'hero',
          `series_${series.subject}_${series.title}`,
        ),
        ssai: { neighbourhood: series.subject },
        currentVod: current && catalog.video(current).present(),
        seasons: items.map(card => {
          const { episodeCount, id: seasonId } = card.present();
          const number = series.seasons.find(known => known.id === seasonId)?.number ?? 0;
          const title = getSeasonTitle(number, catalog.caller);
          return { id: seasonId, seasonNumber: number, title, episodeCount };
        }),
        paging,
      });
    });
}
