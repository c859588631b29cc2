import { act, render, screen } from '@testing-library/react-native';
import type { ImageProps } from '#/platform/image/types';
import { EPGChannelLogo } from './EPGChannelLogo';

const mockImage = jest.fn((_props: ImageProps) => null);
jest.mock('#/platform/image', () => ({
  Image: (props: ImageProps) => mockImage(props),
}));

test('falls back to the name when the logo fails, and resets for the next channel', () => {
  render(<EPGChannelLogo logoUrl="https://a.example/one.png" name="One" />);
  act(() => mockImage.mock.lastCall?.[0].onError?.());
  expect(screen.getByText('One')).toBeTruthy();

  screen.rerender(<EPGChannelLogo logoUrl="https://a.example/two.png" name="Two" />);
  expect(screen.queryByText('Two')).toBeNull();
  expect(mockImage.mock.lastCall?.[0].source).toEqual({ uri: 'https://a.example/two.png' });
});
