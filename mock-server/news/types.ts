import type { FoughtBout } from '../content/bouts';
import type { Fighter } from '../content/fighters';

export interface Article {
  id: string;
  title: string;
  description: string;
  /** Markdown. */
  body: string;
  subject: string;
  publishedAt: number;
}

/** What a story can report on. */
export interface StoryFacts {
  event: string;
  nextEvent: string;
  main: FoughtBout;
  others: FoughtBout[];
  guest: Fighter;
}

export type Story = Pick<Article, 'title' | 'description' | 'body' | 'subject'>;
