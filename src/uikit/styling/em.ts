import type { Theme } from '../theme/types';

/** A length relative to the theme's body font size, rounded to whole points. */
export function em(theme: Pick<Theme, 'paragraphFontSize'>, factor: number): number {
  return Math.round(factor * theme.paragraphFontSize);
}
