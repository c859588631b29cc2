import { View, type ViewProps } from 'react-native';

/** Whatever it holds runs from left to right in every language. */
export function LeftToRight({ style, ...viewProps }: ViewProps) {
  return <View {...viewProps} style={[{ direction: 'ltr' }, style]} />;
}
