import type { Catalogue } from '../content/Catalogue';
import { createRandom } from '../content/createRandom';
import { fighters } from '../content/fighters';
import { getNumberedEvent, getResults } from '../content/season';
import type { Language } from '../labels/languages';
import { arabicStories } from './arabicStories';
import { englishStories } from './englishStories';
import type { Article, StoryFacts } from './types';

const DAY = 86_400_000;
const HOUR = 3_600_000;
const ARTICLES = 24;

export const FEED_NAME = 'newsroom';

/** Generates news articles about the catalogue's events, newest first, in Arabic or English. */
export function writeArticles(
  { brand, nextNumber }: Catalogue,
  now: number,
  language: Language,
): Article[] {
  return Array.from({ length: ARTICLES }, (_, index) => {
    const number = nextNumber - 1 - Math.floor(index / englishStories.length);
    const [main, ...others] = getResults(getNumberedEvent(number));
    const write = englishStories[index % englishStories.length];
    if (!main || !write) throw new Error('There is always something to write about');
    const facts: StoryFacts = {
      event: `${brand} ${number}`,
      nextEvent: `${brand} ${number + 1}`,
      main,
      others,
      guest: createRandom(`guest ${index} ${number}`).pick(fighters),
    };
    return {
      ...write(facts),
      ...(language === 'ar' && arabicStories[index % englishStories.length]?.(facts)),
      id: `${number}-${(index % englishStories.length) + 1}`,
      publishedAt: now - index * 1.4 * DAY - 2 * HOUR,
    };
  });
}
