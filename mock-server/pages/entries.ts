import type { ContentItem } from '#/content/types';
import type { CatalogView } from '../content/CatalogView';
import { type Fighter, getFighterName } from '../content/fighters';
import type { Show } from '../content/shows';
import type { Video } from '../content/Video';

/** Something that a grid, a search or the schedule can list. */
export interface Entry {
  /** Unique, and in the form that route actions use: "type#id#suffix". */
  key: string;
  type: 'VOD' | 'SERIES' | 'PLAYLIST' | 'LIVE_EVENT';
  item: ContentItem;
  /** When it was published, or when it starts. */
  date: number;
  /** Its value for each facet that applies to it. */
  facets: Record<string, string | undefined>;
  /** Searchable text besides the title and description. */
  keywords: string[];
}

const SHORT_SECONDS = 300;

function createEntry(type: Entry['type'], item: ContentItem, details: Partial<Entry>): Entry {
  const facets = { type, ...details.facets };
  return { key: `${type}#${item.id}#all`, type, item, date: 0, keywords: [], ...details, facets };
}

const getNames = (fighters: Fighter[]) => fighters.map(getFighterName);

export const getVideoEntry = (catalog: CatalogView, video: Video): Entry =>
  createEntry('VOD', catalog.video(video).present(), {
    date: video.publishedAt,
    facets: {
      genre: video.genre,
      division: video.division?.slug,
      length: video.seconds < SHORT_SECONDS ? 'pageShort' : 'pageLong',
    },
    keywords: [...getNames(video.fighters), video.episode?.seriesTitle ?? ''],
  });

export const getShowEntry = (catalog: CatalogView, show: Show): Entry =>
  createEntry('LIVE_EVENT', catalog.show(show).present(), {
    date: show.startsAt,
    facets: { genre: 'genreFights', division: show.bouts[0]?.division.slug },
    keywords: getNames(show.bouts.flatMap(({ red, blue }) => [red, blue])),
  });

export const isMainShow = ({ kind }: Show): boolean => kind === 'NUMBERED' || kind === 'TOUR';

/** The whole catalogue, as the caller sees it. */
export function getEntries(catalog: CatalogView): Entry[] {
  const { backend, catalogue } = catalog;
  return [
    ...catalogue.series.map(series =>
      createEntry('SERIES', catalog.series(series).present(), {
        date: series.seasons.at(-1)?.episodes[0]?.publishedAt ?? 0,
        facets: { genre: series.genre },
      }),
    ),
    ...catalogue.getReleased().map(video => getVideoEntry(catalog, video)),
    ...catalogue.playlists.map(playlist =>
      createEntry('PLAYLIST', catalog.playlist(playlist).present(), {
        date: playlist.videos[0]?.publishedAt ?? 0,
        facets: { genre: 'genreFights' },
      }),
    ),
    ...backend.events
      .getShows()
      .filter(isMainShow)
      .map(show => getShowEntry(catalog, show)),
  ];
}
