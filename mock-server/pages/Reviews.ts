/*
 * Keeps posted reviews in memory, per video, and mixes them with samples computed afresh on each
 * read. `add` stores what `get` later puts ahead of the samples, so posts last only as long as the
 * instance.
 */
import { createRandom } from '../content/createRandom';
import type { Video } from '../content/Video';
import { type Phrase, plain } from '../labels/translate';

export interface Review {
  id: string;
  username: string;
  rating: number;
  createdAt: number;
  comment: Phrase;
}

const NAMES = [
  'Southpaw88',
  'Marta',
  'cageside_kev',
  'Yuki',
  'Tomasz',
  'OldSchoolJab',
  'Amira',
  'Dre',
];
const COMMENTS = [
  { key: 'sampleReview1', rating: 5 },
  { key: 'sampleReview2', rating: 4 },
  { key: 'sampleReview3', rating: 3 },
  { key: 'sampleReview4', rating: 5 },
] as const;

/** Sample reviews for every video, and those that users have posted. */
export class Reviews {
  private readonly posted = new Map<number, Review[]>();

  constructor(private readonly now: () => number) {}

  /** Newest first. */
  get({ id, publishedAt, release }: Video): Review[] {
    const random = createRandom(`reviews ${id}`);
    const names = release ? [] : random.shuffle(NAMES);
    const age = this.now() - publishedAt;
    const samples = names.map((username, index) => {
      const { key, rating } = COMMENTS[(id + index) % COMMENTS.length] ?? COMMENTS[0];
      // Each step keeps 80% of the previous distance from publication, so dates fall as the index
      // rises: a video 100 days old gets samples from day 80, day 64, day 51.2 and so on.
      const createdAt = Math.round(publishedAt + age * 0.8 ** (index + 1));
      return { id: `${id}-${index}`, username, rating, createdAt, comment: { key } };
    });
    return [...(this.posted.get(id) ?? []), ...samples];
  }

  add(videoId: number, username: string, rating: number, comment: string): Review {
    const earlier = this.posted.get(videoId) ?? [];
    // Numbering by count stays unique because posted reviews are only ever added: the first ends
    // in 0, the next in 1.
    const id = `${videoId}-posted-${earlier.length}`;
    const review = { id, username, rating, createdAt: this.now(), comment: plain(comment) };
    this.posted.set(videoId, [review, ...earlier]);
    return review;
  }
}
