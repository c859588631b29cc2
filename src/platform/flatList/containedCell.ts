import type { ViewStyle } from 'react-native';

/** Native views are painted independently of one another already. */
export const containedCell: ViewStyle = {};
