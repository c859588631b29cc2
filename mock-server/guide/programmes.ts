/*
 * Generates each channel's schedule on demand instead of storing it. Whole UTC days are planned
 * from a seed made of the channel and the day, and the result is then narrowed to the requested
 * range. Because the range never influences the planning, overlapping requests agree with each
 * other.
 */
import type { Catalogue } from '../content/Catalogue';
import { createRandom } from '../content/createRandom';
import type { Genre, Video } from '../content/Video';
import type { Channel } from './channels';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const lengths = [30, 30, 60, 60, 90] as const;

export interface Programme {
  id: number;
  startsAt: number;
  endsAt: number;
  /** The video being aired, also available on demand. */
  video: Video;
  isLive: boolean;
}

const genres: Record<Channel['slug'], Genre> = {
  one: 'genreFights',
  classics: 'genreFights',
  stories: 'genreDocumentary',
  school: 'genreAcademy',
  talk: 'genreTalk',
};

/**
 * Gives the pool of videos a channel may air. Classics shares its genre with the fight channels
 * and is narrowed further by title.
 */
function getProgramme(channel: Channel, catalogue: Catalogue): Video[] {
  const isClassic = ({ title }: Video) => title.key === 'classic';
  return catalogue
    .getReleased()
    .filter(video => video.genre === genres[channel.slug])
    .filter(video => channel.slug !== 'classics' || isClassic(video));
}

/** One day's programmes, generated deterministically. */
function planDay(channel: Channel, day: number, catalogue: Catalogue): Programme[] {
  if (channel.trait === 'offAir') return [];
  const random = createRandom(`guide ${channel.id} ${day}`);
  const videos = getProgramme(channel, catalogue);
  const programmes: Programme[] = [];
  let start = day * DAY;
  while (start < (day + 1) * DAY) {
    const length = random.pick(lengths) * MINUTE;
    // Cuts the last programme at midnight, so the next day can start there: 90 minutes from 23:30
    // become 30. It still counts as live, which depends on the length picked.
    const end = Math.min(start + length, (day + 1) * DAY);
    // Minute 30 on channel 7 gives 30007. Ids stay unique while channel ids are below 1000.
    programmes.push({
      id: (start / MINUTE) * 1000 + channel.id,
      startsAt: start,
      endsAt: end,
      video: random.pick(videos),
      isLive: channel.slug === 'one' && length === 90 * MINUTE,
    });
    start = end;
  }
  // Drops the first of every three programmes, starting with the day's first.
  return channel.trait === 'gaps' ? programmes.filter((_, index) => index % 3 > 0) : programmes;
}

/** A channel's programmes that overlap a time range. */
export function getProgrammes(
  channel: Channel,
  from: number,
  to: number,
  catalogue: Catalogue,
): Programme[] {
  const firstDay = Math.floor(from / DAY);
  // Counts both end days: 09:35 plus 60 hours touches three.
  const dayCount = Math.max(0, Math.floor(to / DAY) - firstDay + 1);
  return Array.from({ length: dayCount }, (_, index) => firstDay + index)
    .flatMap(day => planDay(channel, day, catalogue))
    .filter(({ startsAt, endsAt }) => endsAt > from && startsAt < to);
}
