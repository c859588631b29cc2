import type { IconName } from '../images/icons';
import type { WordKey } from '../labels/say';

export const categories: readonly { id: number; title: WordKey; icon: IconName }[] = [
  { id: 1, title: 'genreFights', icon: 'glove' },
  { id: 2, title: 'rowBehind', icon: 'watch' },
  { id: 3, title: 'genreAcademy', icon: 'series' },
];
