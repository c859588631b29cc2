import { screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { setupTestApp } from '#/testing/setupTestApp';
import { Badge } from './Badge';

it.each<[Partial<ComponentProps<typeof Badge>>, string]>([
  [{ icon: 'LIVE', primary: true, premiere: true }, '#FF0D0E'],
  [{ icon: '4K', primary: true, premiere: true }, '#EE5600'],
  [{ icon: 'live', containerStyle: { backgroundColor: 'blue' } }, 'blue'],
  [{ icon: '4K', secondary: true, useAlternativeSecondaryBackground: true }, '#232323'],
])('%j has the background colour %s', (badge, color) => {
  setupTestApp().render(
    <Badge icon="" accessibilityLabel="Badge" position="top-right" {...badge} />,
  );
  expect(screen.getByLabelText('Badge')).toHaveStyle({
    backgroundColor: color,
    top: 10,
    end: 10,
  });
});
