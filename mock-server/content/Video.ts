import type { Phrase } from '../labels/translate';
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
  /** Premieres for everyone at the same time, every two hours. */
  | { kind: 'PREMIERE'; offset: number }
  /** Always scheduled this many days after the current date. */
  | { kind: 'PLANNED'; days: number };

export interface Video {
  id: number;
  title: Phrase;
  description: Phrase;
  /** The subject of its generated images. */
  subject: string;
  seconds: number;
  publishedAt: number;
  access: Access;
  genre: Genre;
  fighters: Fighter[];
  division?: Division;
  episode?: Episode;
  /** The series of a special, which belongs to none of its seasons. */
  specialOf?: { id: number; title: string };
  release?: Release;
  isUltraHd?: boolean;
  isAudioOnly?: boolean;
  isDownloadable?: boolean;
}
