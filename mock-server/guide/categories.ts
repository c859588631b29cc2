/*
 * Lists the guide's categories; channels refer to them by id, and guide rows build icon addresses
 * from them.
 */
import type { IconName } from '../images/icons';
import type { PhraseKey } from '../labels/translate';

export const categories: readonly { id: number; title: PhraseKey; icon: IconName }[] = [
  { id: 1, title: 'genreFights', icon: 'glove' },
  { id: 2, title: 'rowBehind', icon: 'watch' },
  { id: 3, title: 'genreAcademy', icon: 'series' },
];
