import { screen } from '@testing-library/react-native';
import { pageElement, renderKitElement } from '#/testing/renderKitElement';

it.each([
  [0, 3600, '2%'],
  [1800, 3600, '50%'],
  [10, 0, '2%'],
] as const)('fills %d of %d seconds to %s', (progress, duration, width) => {
  renderKitElement(pageElement('progressBar', { progress, duration }));
  expect(screen.getByTestId('page-mapped-progress-bar_bar_fill')).toHaveStyle({ width });
});
