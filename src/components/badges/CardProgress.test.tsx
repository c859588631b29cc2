import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { setupTestApp } from '#/testing/setupTestApp';
import { CardProgress } from './CardProgress';

const styleOf = (element: { props: { style?: unknown } } | null) =>
  StyleSheet.flatten(element?.props.style as never) as Record<string, unknown>;

it.each([
  [0, 1000, '0%'],
  [999, 1000, '99%'],
  [1499, 1000, '100%'],
  [10, 0, '0%'],
  [10, undefined, '0%'],
])('%s of %s fills %s', (watchProgress, duration, width) => {
  setupTestApp().render(
    <CardProgress duration={duration} watchProgress={watchProgress} color="red" />,
  );
  const fill = screen.root.findAll(node => styleOf(node)?.['backgroundColor'] === 'red').at(-1);
  expect(styleOf(fill ?? null)['width']).toBe(width);
});
