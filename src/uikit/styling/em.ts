import type { Theme } from '../theme/types';

/** A length that follows the size of the theme's body text, in whole points. */
export function em(theme: Pick<Theme, 'paragraphFontSize'>, factor: number): number {
  return Math.round(factor * theme.paragraphFontSize);
}
