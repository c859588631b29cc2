import { View, type ViewProps } from 'react-native';

/** Forces LTR layout on its children in every language. */
export function LeftToRight({ style, ...viewProps }: ViewProps) {
  return <View {...viewProps} style={[{ direction: 'ltr' }, style]} />;
}
