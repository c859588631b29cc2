import { StyleSheet } from 'react-native';
import type { Theme } from '../theme/types';

type Plain = string | number | boolean | undefined;
type NamedStyles = Parameters<typeof StyleSheet.create>[0];

/**
 * Caches styles per theme and set of primitive arguments, shared by all views: a page mounts
 * hundreds of cards.
 */
export function createThemedStyles<Values extends readonly Plain[], Styles extends NamedStyles>(
  build: (theme: Theme, ...values: Values) => Styles & NamedStyles,
) {
  const stylesByTheme = new WeakMap<Theme, Map<string, Styles>>();
  return (theme: Theme, ...values: Values): Styles => {
    const known = stylesByTheme.get(theme) ?? new Map<string, Styles>();
    stylesByTheme.set(theme, known);
    const name = values.join('|');
    const styles = known.get(name) ?? StyleSheet.create(build(theme, ...values));
    known.set(name, styles);
    return styles;
  };
}
