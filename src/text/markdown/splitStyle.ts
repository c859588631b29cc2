import type { TextStyle, ViewStyle } from 'react-native';

const TEXT_PROPERTIES: ReadonlySet<string> = new Set<keyof TextStyle>([
  'color',
  'fontFamily',
  'fontSize',
  'fontStyle',
  'fontVariant',
  'fontWeight',
  'includeFontPadding',
  'letterSpacing',
  'lineHeight',
  'textAlign',
  'textAlignVertical',
  'textDecorationColor',
  'textDecorationLine',
  'textDecorationStyle',
  'textShadowColor',
  'textShadowOffset',
  'textShadowRadius',
  'textTransform',
  'writingDirection',
]);

/**
 * A `View` doesn't pass text styles to its children, so they are split off and passed down
 * explicitly.
 */
export function splitStyle(style: TextStyle = {}): { text: TextStyle; box: ViewStyle } {
  const entries = Object.entries(style);
  const isText = ([property]: [string, unknown]) => TEXT_PROPERTIES.has(property);
  return {
    text: Object.fromEntries(entries.filter(isText)),
    box: Object.fromEntries(entries.filter(entry => !isText(entry))),
  };
}
