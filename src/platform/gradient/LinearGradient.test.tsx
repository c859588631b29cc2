import { render, screen } from '@testing-library/react-native';
import { LinearGradient, type LinearGradientProps } from './index';

it.each<[string, Partial<LinearGradientProps>, string]>([
  ['from top to bottom', {}, 'to bottom, red 0%, blue 50%, lime 100%'],
  ['with locations', { locations: [0, 0.2, 0.9] }, 'to bottom, red 0%, blue 20%, lime 90%'],
  [
    'over a part of the view',
    { start: { x: 0, y: 0 }, end: { x: 0.6, y: 0 } },
    'to right, red 0%, blue 30%, lime 60%',
  ],
  [
    'over a part of the view, from the right',
    { start: { x: 1, y: 0 }, end: { x: 0.4, y: 0 } },
    'to left, red 0%, blue 30%, lime 60%',
  ],
  [
    'between corners',
    { start: { x: 1, y: 1.1 }, end: { x: 0, y: 0 } },
    'to top left, red 0%, blue 50%, lime 100%',
  ],
])('draws a gradient %s', (_case, props, gradient) => {
  render(<LinearGradient colors={['red', 'blue', 'lime']} testID="view" {...props} />);
  expect(screen.getByTestId('view')).toHaveStyle({
    backgroundImage: `linear-gradient(${gradient})`,
  });
});
