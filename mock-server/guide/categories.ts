import type { WordKey } from '../labels/say';

export const categories: readonly { id: number; title: WordKey }[] = [
  { id: 1, title: 'genreFights' },
  { id: 2, title: 'rowBehind' },
  { id: 3, title: 'genreAcademy' },
];
