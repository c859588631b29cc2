import { type Phrase, plain } from '../labels/translate';
import { clubs } from './clubs';
import { createRandom } from './createRandom';
import { type Fighter, fighters, getFighterName } from './fighters';
import type { Genre, Release, Video } from './Video';

const DAY = 86_400_000;
const HOUR = 3_600_000;

export interface Season {
  id: number;
  number: number;
  seriesId: number;
  episodes: Video[];
}

export interface Series {
  id: number;
  title: string;
  description: Phrase;
  subject: string;
  genre: Genre;
  /** Unlisted. */
  trailer: Video;
  seasons: Season[];
}

interface Plan {
  id: number;
  title: string;
  description: Phrase;
  subject: string;
  genre: Genre;
  /** Episode count of each season. */
  lengths: number[];
  /** Days since the last season ended; negative while it is still running. */
  endedDaysAgo: number;
  seconds: [least: number, most: number];
  isAudioOnly?: boolean;
  describe(fighter: Fighter, club: string, number: number, season: number): [Phrase, Phrase];
}

const techniques = [
  'jab',
  'pushKick',
  'sprawl',
  'clinch',
  'guardPass',
  'getUp',
  'rearChoke',
  'cageCraft',
] as const;

const plans: Plan[] = [
  {
    id: 21,
    title: 'Six Weeks',
    description: { key: 'campSeries' },
    subject: 'camp',
    genre: 'genreDocumentary',
    lengths: [8, 8, 8],
    endedDaysAgo: -8,
    seconds: [1380, 1560],
    describe: (fighter, club, number) => [
      { key: 'campEpisode', values: { week: number, fighter: fighter.lastName } },
      { key: 'campDescription', values: { fighter: getFighterName(fighter), club } },
    ],
  },
  {
    id: 22,
    title: 'Ground School',
    description: { key: 'academySeries' },
    subject: 'lesson',
    genre: 'genreAcademy',
    lengths: [8, 8],
    endedDaysAgo: 30,
    seconds: [380, 780],
    describe: (_, club, number, season) => {
      const technique: Phrase = { key: techniques[(number - 1) % techniques.length] ?? 'jab' };
      return [
        season === 1 ? technique : { key: 'drill', values: { technique } },
        { key: 'academyDescription', values: { club } },
      ];
    },
  },
  {
    id: 23,
    title: 'The Bucket',
    description: { key: 'cornerSeries' },
    subject: 'corner',
    genre: 'genreTalk',
    lengths: [10, 10],
    endedDaysAgo: 2,
    seconds: [2700, 4300],
    isAudioOnly: true,
    describe: fighter => [
      { key: 'cornerEpisode', values: { fighter: fighter.lastName } },
      { key: 'cornerDescription', values: { fighter: getFighterName(fighter) } },
    ],
  },
  {
    id: 24,
    title: 'First Gym',
    description: { key: 'firstGymSeries' },
    subject: 'gym',
    genre: 'genreDocumentary',
    lengths: [8],
    endedDaysAgo: 75,
    seconds: [1500, 2100],
    describe: fighter => [
      { key: 'firstGymEpisode', values: { fighter: fighter.lastName } },
      { key: 'firstGymDescription', values: { fighter: getFighterName(fighter) } },
    ],
  },
];

/** The final episodes of a running season: two premieres and one release tomorrow. */
const toCome: Record<number, Release> = {
  6: { kind: 'PREMIERE', offset: 0 },
  7: { kind: 'PREMIERE', offset: HOUR },
  8: { kind: 'PLANNED', days: 1 },
};

function makeSeason(plan: Plan, number: number, now: number): Season {
  const id = plan.id * 10 + number;
  const length = plan.lengths[number - 1] ?? 0;
  const isLast = number === plan.lengths.length;
  const isRunning = isLast && plan.endedDaysAgo < 0;
  const random = createRandom(`season ${id}`);
  const cast = random.shuffle(fighters);
  const [least, most] = plan.seconds;
  const lastDay = isRunning ? -1 : plan.endedDaysAgo + (plan.lengths.length - number) * 180;

  const episodes = Array.from({ length }, (_, index): Video => {
    const episode = index + 1;
    const fighter = cast[index % cast.length];
    if (!fighter) throw new Error('There are more episodes than fighters');
    const [title, description] = plan.describe(fighter, random.pick(clubs).name, episode, number);
    return {
      id: id * 100 + episode,
      title,
      description,
      subject: `${plan.subject}_${fighter.slug}_${episode}`,
      seconds: random.between(least, most),
      publishedAt: now - (lastDay + (length - episode) * 7) * DAY,
      access: episode === 1 || plan.genre !== 'genreDocumentary' ? 'OPEN' : 'SIGNED_IN',
      genre: plan.genre,
      fighters: plan.genre === 'genreAcademy' ? [] : [fighter],
      episode: {
        seriesId: plan.id,
        seriesTitle: plan.title,
        seasonId: id,
        seasonNumber: number,
        number: episode,
      },
      release: isRunning ? toCome[episode] : undefined,
      isAudioOnly: plan.isAudioOnly,
      isDownloadable: true,
    };
  });
  return { id, number, seriesId: plan.id, episodes };
}

const makeTrailer = ({ description, genre, id, subject, title }: Plan, now: number): Video => ({
  id: id * 1000 + 2,
  title: plain(title),
  description,
  subject: `${subject}_${fighters[0]?.slug}_1`,
  seconds: 45,
  publishedAt: now - 1000 * DAY,
  access: 'OPEN',
  genre,
  fighters: [],
});

export const makeSeries = (now: number): Series[] =>
  plans.map(plan => ({
    id: plan.id,
    title: plan.title,
    description: plan.description,
    subject: plan.subject,
    genre: plan.genre,
    trailer: makeTrailer(plan, now),
    seasons: plan.lengths.map((_, index) => makeSeason(plan, index + 1, now)),
  }));

/** A short episode of the first series that belongs to no season. */
export const makeSpecials = (now: number): Video[] =>
  plans.slice(0, 1).map(({ id, title, genre, subject }) => ({
    id: id * 1000 + 1,
    title: { key: 'campSpecial' },
    description: { key: 'campSeries' },
    subject: `${subject}_${fighters[0]?.slug}_1`,
    seconds: 60,
    publishedAt: now - 2000 * DAY,
    access: 'OPEN',
    genre,
    fighters: [],
    specialOf: { id, title },
    isDownloadable: true,
  }));
