import { StyleSheet } from 'react-native';

export const fill = StyleSheet.create({
  fill: { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0 },
}).fill;
