import { screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { openTestApp } from '#/navigation/openTestApp';
import { Badge } from './Badge';
import { CardProgress } from './CardProgress';

const styleOf = (element: { props: { style?: unknown } } | null) =>
  StyleSheet.flatten(element?.props.style as never) as Record<string, unknown>;

it.each<[Partial<ComponentProps<typeof Badge>>, string]>([
  [{ icon: 'LIVE', primary: true, premiere: true }, '#FF0D0E'],
  [{ icon: '4K', primary: true, premiere: true }, '#EE5600'],
  [{ icon: 'live', containerStyle: { backgroundColor: 'blue' } }, 'blue'],
  [{ icon: '4K', secondary: true, useAlternativeSecondaryBackground: true }, '#232323'],
])('%j is %s', (badge, color) => {
  openTestApp().draw(<Badge icon="" accessibilityLabel="Badge" position="top-right" {...badge} />);
  expect(styleOf(screen.getByLabelText('Badge'))).toMatchObject({
    backgroundColor: color,
    top: 10,
    end: 10,
  });
});

it.each([
  [0, 1000, '0%'],
  [999, 1000, '99%'],
  [1499, 1000, '100%'],
  [10, 0, '0%'],
  [10, undefined, '0%'],
])('%s of %s fills %s', (watchProgress, duration, width) => {
  openTestApp().draw(
    <CardProgress duration={duration} watchProgress={watchProgress} color="red" />,
  );
  const fill = screen.root.findAll(node => styleOf(node)?.['backgroundColor'] === 'red').at(-1);
  expect(styleOf(fill ?? null)['width']).toBe(width);
});
