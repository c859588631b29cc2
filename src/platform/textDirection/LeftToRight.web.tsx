import { View, type ViewProps } from 'react-native';

/** An attribute of the element, which the types of a phone's view don't know. */
const direction = { dir: 'ltr' };

export const LeftToRight = (props: ViewProps) => <View {...props} {...direction} />;
