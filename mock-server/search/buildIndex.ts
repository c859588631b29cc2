import type { ContentItem } from '#/content/types';
import type { Backend } from '../Backend';
import { CatalogView } from '../content/CatalogView';
import { getFighterName } from '../content/fighters';
import { getOfferedLocales } from '../labels/languages';
import type { RealmId } from '../realms/realmIds';

export interface IndexEntry {
  hit: Record<string, unknown>;
  /** The searchable text in every language. */
  text: string;
}

/** The catalogue as the search service has it: the same for all users, without access levels. */
export function buildIndex(backend: Backend, realm: RealmId, origin: string): IndexEntry[] {
  const catalogue = backend.getCatalogue(realm);
  const views = getOfferedLocales(realm).map(([language, locale]) => ({
    locale,
    view: new CatalogView(backend, catalogue, { realm, language, origin }),
  }));

  function toEntry(
    type: string,
    getCard: (view: CatalogView) => { present(): ContentItem },
    facets: { rating: 'ALL' | 'MATURE'; division?: string },
    keywords: string[] = [],
  ): IndexEntry[] {
    const versions = views.map(({ locale, view }) => ({ locale, item: getCard(view).present() }));
    const english = versions[0]?.item;
    if (!english) return [];
    const localisations = Object.fromEntries(
      versions.map(({ locale, item: { title, description } }) => [locale, { title, description }]),
    );
    const { id, description, thumbnailUrl, coverUrl, smallCoverUrl, posterUrl } = english;
    const hit = {
      objectID: `${type}_${id}`,
      id,
      type,
      name: english.title,
      description,
      localisations,
      thumbnailUrl,
      coverUrl,
      smallCoverUrl,
      posterUrl,
      duration: english.duration,
      live: english.live,
      startDate: english.startDate,
      videosCount: english.videosCount,
      seasonsCount: english.seasonCount,
      ...facets,
    };
    const texts = versions.flatMap(({ item }) => [item.title, item.description]);
    return [{ hit, text: [...texts, ...keywords].join(' ') }];
  }

  return [
    ...catalogue.getReleased().flatMap(video =>
      toEntry(
        'VOD_VIDEO',
        view => view.video(video),
        {
          rating: video.genre === 'genreFights' ? 'MATURE' : 'ALL',
          division: video.division?.slug,
        },
        [...video.fighters.map(getFighterName), video.episode?.seriesTitle ?? ''],
      ),
    ),
    ...backend.events.getShows().flatMap(show =>
      toEntry(
        'LIVE_EVENT',
        view => view.show(show),
        { rating: 'MATURE', division: show.bouts[0]?.division.slug },
        show.bouts.flatMap(({ red, blue }) => [red, blue].map(getFighterName)),
      ),
    ),
    ...catalogue.playlists.flatMap(playlist =>
      toEntry('VOD_PLAYLIST', view => view.playlist(playlist), { rating: 'MATURE' }),
    ),
    ...catalogue.series.flatMap(series =>
      toEntry('VOD_SERIES', view => view.series(series), { rating: 'ALL' }),
    ),
  ];
}
