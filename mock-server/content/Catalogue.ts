import type { Phrase } from '../labels/translate';
import type { RealmId } from '../realms/realmIds';
import { makeFightCard } from './bouts';
import { getBoutTitle, getEventTitle, makeCountdownVideo, makeEventVideos } from './boutVideos';
import { createRandom } from './createRandom';
import { divisions } from './fighters';
import { getNextNumber, getNumberedEvent } from './season';
import { makeSeries, makeSpecials, type Season, type Series } from './series';
import type { Video } from './Video';

const DAY = 86_400_000;
const PAST_EVENTS = 14;
const CLASSICS = 28;

const brands: Record<RealmId, string> = { 'qor.vantor': 'Vantor', 'qor.second': 'Harbour' };

export interface Playlist {
  id: number;
  title: Phrase;
  description: Phrase;
  subject: string;
  videos: Video[];
}

function makeClassics(now: number): Video[] {
  return Array.from({ length: CLASSICS }, (_, index) => {
    const random = createRandom(`classic ${index}`);
    const [bout] = makeFightCard(`classic ${index}`, 1);
    if (!bout) throw new Error('A card has a main event');
    return {
      id: 900_001 + index,
      title: { key: 'classic', values: { bout: getBoutTitle(bout) } },
      description: { key: 'classicDescription' },
      subject: `classic_${bout.red.slug}_${bout.blue.slug}`,
      seconds: random.between(900, 2400),
      publishedAt: now - (400 + index * 37) * DAY,
      // A few are geoblocked because another broadcaster holds the rights.
      access: index % 9 === 4 ? 'ELSEWHERE' : 'OPEN',
      genre: 'genreFights',
      fighters: [bout.red, bout.blue],
      division: bout.division,
    };
  });
}

const byDate = (left: Video, right: Video) =>
  right.publishedAt - left.publishedAt || right.id - left.id;

/** All on-demand content of one realm. */
export class Catalogue {
  readonly brand: string;
  readonly nextNumber: number;
  readonly series: Series[];
  readonly seasons: Season[];
  readonly playlists: Playlist[];
  /** Newest first. */
  readonly videos: Video[];
  private readonly byId: Map<number, Video>;

  constructor(realm: RealmId, now: number) {
    this.brand = brands[realm];
    this.nextNumber = getNextNumber(now);
    this.series = makeSeries(now);
    this.seasons = this.series.flatMap(({ seasons }) => seasons);
    const evenings = Array.from({ length: PAST_EVENTS }, (_, index) =>
      makeEventVideos(getNumberedEvent(this.nextNumber - 1 - index), this.brand, index + 1),
    );
    this.videos = [
      makeCountdownVideo(getNumberedEvent(this.nextNumber), this.brand, now),
      ...evenings.flat(),
      ...this.seasons.flatMap(({ episodes }) => episodes),
      ...makeSpecials(now),
      ...makeClassics(now),
    ].sort(byDate);
    const trailers = this.series.map(({ trailer }) => trailer);
    this.byId = new Map([...this.videos, ...trailers].map(video => [video.id, video]));
    this.playlists = this.makePlaylists();
  }

  getVideo(id: number): Video | undefined {
    return this.byId.get(id);
  }

  /** Released videos, newest first. */
  getReleased(): Video[] {
    return this.videos.filter(({ release }) => !release);
  }

  private makePlaylists(): Playlist[] {
    const released = this.getReleased();
    const having = (key: Phrase['key']) => released.filter(({ title }) => title.key === key);
    const fights = released.filter(({ subject }) => subject.startsWith('bout_'));
    const themes = [
      { id: 801, key: 'knockouts', videos: having('knockout') },
      { id: 802, key: 'submissions', videos: having('submission') },
      {
        id: 803,
        key: 'titleFights',
        videos: fights.filter(({ description }) => description.key === 'titleBoutDescription'),
      },
      { id: 804, key: 'classics', videos: having('classic') },
      { id: 805, key: 'interviews', videos: having('afterTheFight') },
    ] as const;
    return [
      ...themes.map(({ id, key, videos }) => ({
        id,
        title: { key },
        description: { key: `${key}Description` as const },
        subject: `theme_${key}`,
        videos,
      })),
      ...divisions.map((division, index) => ({
        id: 810 + index,
        title: { key: 'bestOfDivision' as const, values: { division: { key: division.slug } } },
        description: { key: 'bestOfDivisionDescription' as const },
        subject: `division_${division.slug}`,
        videos: fights.filter(video => video.division === division),
      })),
      ...Array.from({ length: PAST_EVENTS }, (_, index) => {
        const number = this.nextNumber - 1 - index;
        const event = getEventTitle(this.brand, number);
        const videos = released.filter(
          ({ id }) => Math.floor(id / 100) === number && id % 100 < 20,
        );
        return {
          id: 1000 + number,
          title: { key: 'allFights' as const, values: { event } },
          description: { key: 'allFightsDescription' as const, values: { event } },
          subject: videos[0]?.subject.replace('bout_', 'event_').concat(`_${number}`) ?? 'event',
          videos,
        };
      }),
    ];
  }
}
