import { View, type ViewProps } from 'react-native';

/** A DOM attribute that React Native's `ViewProps` doesn't declare. */
const direction = { dir: 'ltr' };

export const LeftToRight = (props: ViewProps) => <View {...props} {...direction} />;
