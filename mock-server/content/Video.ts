import type { Words } from '../labels/say';
import type { Division, Fighter } from './fighters';
import type { Access } from './shows';

export type Genre = 'genreFights' | 'genreDocumentary' | 'genreTalk' | 'genreAcademy';

export interface Episode {
  seriesId: number;
  seriesTitle: string;
  seasonId: number;
  seasonNumber: number;
  number: number;
}

export type Release =
  /** Shown to everybody at once, every other hour. */
  | { kind: 'PREMIERE'; offset: number }
  /** Comes out so many days from now, whenever that is asked. */
  | { kind: 'PLANNED'; days: number };

export interface Video {
  id: number;
  title: Words;
  description: Words;
  /** What its pictures show. */
  subject: string;
  seconds: number;
  publishedAt: number;
  access: Access;
  genre: Genre;
  fighters: Fighter[];
  division?: Division;
  episode?: Episode;
  release?: Release;
  isUltraHd?: boolean;
  isAudioOnly?: boolean;
  isDownloadable?: boolean;
}
