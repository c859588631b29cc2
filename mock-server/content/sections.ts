import type { HeroRecord, SectionBackground } from '#/content/types';
import { getGuideRow, getNowAndNextRow } from '../guide/guideRows';
import { getSampleImageUrl } from '../images/getSampleImageUrl';
import { type PhraseKey, translate } from '../labels/translate';
import type { CatalogView } from './CatalogView';
import { divisions } from './fighters';
import { getHomeHeroes } from './heroes';
import type { Row } from './rows';
import { getTrialSection } from './trialSections';
import type { Genre, Video } from './Video';

const DAY = 86_400_000;
const HOUR = 3_600_000;

export interface Section {
  rows: Row[];
  heroes?: HeroRecord[];
  /** Shows anchor shortcuts to the rows, which then follow the shortcuts' order. */
  hasShortcuts?: boolean;
  background?: SectionBackground;
}

const isFight = ({ subject }: Video) => subject.startsWith('bout_');
const isFinish = ({ title }: Video) => title.key === 'knockout' || title.key === 'submission';
const isAround = ({ title }: Video) =>
  title.key === 'weighIn' || title.key === 'pressConference' || title.key === 'afterTheFight';

/** Row builders shared by several sections. */
class Rows {
  private readonly released: Video[];

  constructor(private readonly catalog: CatalogView) {
    this.released = catalog.catalogue.getReleased();
  }

  videos(exid: string, title: PhraseKey, videos: Video[], look?: Row['look']): Row {
    return { exid, type: 'VOD_VIDEO', title: { key: title }, look, cards: this.cards(videos) };
  }

  where(test: (video: Video) => boolean): Video[] {
    return this.released.filter(test);
  }

  of(genre: Genre): Video[] {
    return this.where(video => video.genre === genre);
  }

  /** Videos to resume, with the latest episode of each series. */
  resume(): Row {
    const unfinished = this.catalog.getUnfinished();
    const isRepeated = ({ episode }: Video, index: number) =>
      unfinished
        .slice(0, index)
        .some(later => episode && later.episode?.seriesId === episode.seriesId);
    const cards = unfinished
      .filter((video, index) => !isRepeated(video, index))
      .map(this.catalog.watchedVideo);
    return { exid: 'continue', type: 'VOD_RESUME', title: { key: 'rowContinue' }, cards };
  }

  live(): Row {
    const cards = this.catalog.backend.events.getShows().map(this.catalog.show);
    return { exid: 'live', type: 'LIVE', title: { key: 'rowLive' }, cards };
  }

  top(): Row {
    const videos = this.where(video => isFight(video) || isFinish(video)).slice(4, 60);
    const ten = videos.filter((_, index) => index % 5 === 2).slice(0, 10);
    return {
      exid: 'top',
      type: 'VOD_PLAYLIST',
      title: { key: 'rowTop' },
      look: { showItemPosition: 'ENABLED', displayPosters: true },
      cards: this.cards(ten),
    };
  }

  series(): Row {
    return {
      exid: 'series',
      icon: 'series',
      type: 'SERIES',
      title: { key: 'rowSeries' },
      look: { playlistImageType: 'POSTER', displayPosters: true },
      cards: this.catalog.catalogue.series.map(this.catalog.series),
    };
  }

  seasons(): Row {
    const cards = this.catalog.catalogue.seasons.toReversed().map(this.catalog.season);
    return { exid: 'seasons', type: 'SEASONS', title: { key: 'rowSeasons' }, cards };
  }

  collections(): Row {
    const themes = this.catalog.catalogue.playlists.filter(({ id }) => id < 1000);
    const cards = themes.map(this.catalog.playlist);
    return {
      exid: 'collections',
      icon: 'watch',
      type: 'PLAYLISTS',
      title: { key: 'rowCollections' },
      cards,
    };
  }

  evenings(): Row {
    const evenings = this.catalog.catalogue.playlists.filter(({ id }) => id >= 1000);
    const cards = evenings.map(this.catalog.playlist);
    return {
      exid: 'events',
      icon: 'schedule',
      type: 'PLAYLISTS',
      title: { key: 'rowEvents' },
      cards,
    };
  }

  picked(): Row {
    const cards = this.cards(this.where(({ id }) => id % 7 === 3).slice(0, 30));
    return { exid: 'picked', type: 'VOD_RECOMMENDATIONS', title: { key: 'rowPicked' }, cards };
  }

  /** A featured row with a background image and a description. */
  school(): Row {
    const { caller, catalogue } = this.catalog;
    const series = catalogue.series.find(({ genre }) => genre === 'genreAcademy');
    const videos = this.of('genreAcademy');
    return {
      exid: 'school',
      icon: 'series',
      type: 'VOD_PLAYLIST',
      title: { key: 'rowAcademy' },
      look: {
        rowType: 'FEATURED',
        description: series && translate(caller.language, series.description),
        primaryCta: series && {
          ctaText: translate(caller.language, 'viewAll'),
          link: {
            type: 'ContentLink',
            event: { id: series.id, type: 'VOD_SERIES', title: series.title },
          },
        },
        background: {
          // A theme's image has its own title, which would cross the row's.
          imageUrl: getSampleImageUrl(caller, 'hero', videos[0]?.subject ?? 'theme_school'),
          gradientTop: true,
          gradientBottom: true,
          gradientLeft: false,
          gradientRight: false,
        },
      },
      cards: this.cards(videos),
    };
  }

  listen(): Row {
    const talks = this.where(video => video.isAudioOnly === true);
    return { ...this.videos('listen', 'rowListen', talks), icon: 'listen' };
  }

  /** Upcoming episodes come first, with their release time. */
  stories(): Row {
    const coming = this.catalog.catalogue.videos.filter(({ release }) => release);
    const videos = [...coming.toReversed(), ...this.of('genreDocumentary')];
    return this.videos('stories', 'rowBehind', videos, { metadataDisplayMode: 'STACKED' });
  }

  news(): Row {
    const cards = this.catalog.getArticles();
    return { exid: 'news', type: 'DATA_FEED', title: { key: 'rowNews' }, cards };
  }

  divisionLinks(): Row {
    const cards = divisions.map(({ slug }, index) => this.catalog.sectionLink(slug, slug, index));
    return { exid: 'divisions', type: 'SECTION_LINK', title: { key: 'rowDivisions' }, cards };
  }

  division(slug: (typeof divisions)[number]['slug']): Row {
    const videos = this.where(video => video.division?.slug === slug);
    return this.videos(slug, slug, videos);
  }

  favourites(): Row {
    const cards = this.catalog.getFavourites().map(this.catalog.video);
    return { exid: 'favourites', type: 'VOD_FAVOURITES', title: { key: 'rowFavourites' }, cards };
  }

  private cards(videos: Video[]) {
    return videos.map(this.catalog.video);
  }
}

function getHome(catalog: CatalogView): Section {
  const rows = new Rows(catalog);
  return {
    heroes: getHomeHeroes(catalog),
    rows: [
      rows.resume(),
      rows.live(),
      rows.videos('latest', 'rowLatest', rows.where(isFight)),
      rows.top(),
      rows.series(),
      rows.collections(),
      rows.videos('finishes', 'rowFinishes', rows.where(isFinish), { rowCount: 2 }),
      rows.news(),
      rows.stories(),
      rows.school(),
      rows.picked(),
      rows.seasons(),
      rows.divisionLinks(),
      rows.listen(),
      rows.favourites(),
      rows.evenings(),
      ...divisions.map(({ slug }) => rows.division(slug)),
    ],
  };
}

function getBrowse(catalog: CatalogView): Section {
  const rows = new Rows(catalog);
  const classics = rows.where(({ title }) => title.key === 'classic');
  return {
    hasShortcuts: true,
    rows: [
      rows.evenings(),
      rows.series(),
      rows.collections(),
      rows.videos('classics', 'classics', classics),
      rows.videos('around', 'rowBehind', rows.where(isAround)),
      rows.school(),
      rows.listen(),
      ...divisions.map(({ slug }) => rows.division(slug)),
    ],
  };
}

/** UTC offset of an IANA zone such as Europe/London; 0 for an unknown zone. */
function getOffset(zone: string | undefined, time: number): number {
  try {
    const parts = new Intl.DateTimeFormat('en', { timeZone: zone, timeZoneName: 'longOffset' })
      .formatToParts(time)
      .find(({ type }) => type === 'timeZoneName');
    const [, sign = '+', hours = 0, minutes = 0] =
      /GMT([+-])(\d+):(\d+)/.exec(parts?.value ?? '') ?? [];
    return (sign === '-' ? -1 : 1) * (Number(hours) * HOUR + Number(minutes) * 60_000);
  } catch {
    return 0;
  }
}

/** One row per day in the caller's time zone; the app renders the date as the title. */
function getSchedule(catalog: CatalogView, zone?: string): Section {
  const days = new Map<number, Row>();
  for (const show of catalog.backend.events.getShows()) {
    const start = Math.max(show.startsAt, catalog.now);
    const day = Math.floor((start + getOffset(zone, start)) / DAY);
    const name = new Date(day * DAY).toISOString().slice(0, 10);
    const row = days.get(day) ?? { exid: `day-${name}`, name, type: 'UPCOMING', cards: [] };
    row.cards.push(catalog.show(show));
    days.set(day, row);
  }
  return { rows: [...days.values()] };
}

function getDivision(catalog: CatalogView, name: string): Section | undefined {
  const division = divisions.find(({ slug }) => slug.toLowerCase() === name);
  if (!division) return undefined;
  const rows = new Rows(catalog);
  const mine = rows.where(video => video.division === division);
  const colour = '#2a0509';
  return {
    background: {
      colour,
      image: {
        imageUrl: getSampleImageUrl(catalog.caller, 'hero', `division_${division.slug}`),
        fillType: 'FIXED',
        opacity: 30,
        gradientTop: true,
        gradientBottom: true,
      },
    },
    rows: [
      rows.videos('latest', 'rowLatest', mine.filter(isFight)),
      rows.videos('finishes', 'rowFinishes', mine.filter(isFinish)),
      rows.videos(
        'classics',
        'classics',
        mine.filter(({ title }) => title.key === 'classic'),
      ),
    ],
  };
}

function findSection(catalog: CatalogView, name: string, zone?: string): Section | undefined {
  const rows = new Rows(catalog);
  switch (name) {
    case 'home':
      return getHome(catalog);
    case 'browse':
      return getBrowse(catalog);
    case 'schedule':
      return getSchedule(catalog, zone);
    case 'news':
      return { rows: [rows.news()] };
    case 'channels':
      return { rows: [getGuideRow(catalog)] };
    case 'on-air':
      return {
        rows: [getNowAndNextRow(catalog), getGuideRow(catalog), rows.live(), rows.series()],
      };
    case 'live-tv':
      return { rows: [getGuideRow(catalog, { hasPlayer: true })] };
    case 'school':
      return { rows: [rows.school()] };
    case 'listen':
      return { rows: [rows.listen()] };
    default:
      return getDivision(catalog, name) ?? getTrialSection(catalog, name);
  }
}

/** Finds a section by case-insensitive name; undefined if unknown. */
export function getSection(catalog: CatalogView, name: string, zone?: string): Section | undefined {
  const known = name.toLowerCase();
  const section = findSection(catalog, known, zone);
  // The app stores the rows of all sections in one map, so ids must be unique across sections.
  const rows = section?.rows.map(row => ({ ...row, exid: `${known}-${row.exid}` }));
  return section && { ...section, rows: rows ?? [] };
}
