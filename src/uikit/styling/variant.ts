import type { Theme } from '../theme/types';
import type { Viewport } from '../theme/vocabulary';

/** The entry for the theme's viewport. */
export function variant<Value>(
  { viewport }: Pick<Theme, 'viewport'>,
  table: Readonly<Record<Viewport, Value>>,
): Value {
  return table[viewport];
}
