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

/** A box hands its text styles to no text inside it, so they are kept apart and handed on. */
export function splitStyle(style: TextStyle = {}): { text: TextStyle; box: ViewStyle } {
  const entries = Object.entries(style);
  const isText = ([property]: [string, unknown]) => TEXT_PROPERTIES.has(property);
  return {
    text: Object.fromEntries(entries.filter(isText)),
    box: Object.fromEntries(entries.filter(entry => !isText(entry))),
  };
}
