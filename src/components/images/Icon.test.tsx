import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { textDirection } from '#/platform/textDirection';
import { setupTestApp } from '#/testing/setupTestApp';
import { GlobalIcon } from '#/uikit/icons/GlobalIcon';
import { Icon, type IconProps } from './Icon';

describe('Icon', () => {
  const render = (props: IconProps) => setupTestApp().render(<Icon testID="icon" {...props} />);

  it.each([
    ['the live badge', { icon: 'LIVE', fill: '#000' }, 'Live'],
    [
      'a name that nothing has',
      { icon: 'CardPosition_11_PosterCard' },
      'CardPosition_11_PosterCard',
    ],
    ['a name that every record has', { icon: 'constructor' }, 'constructor'],
    [
      'its name where the kit is told nothing',
      { icon: 'Nothing', shouldFallbackToUIKit: true },
      'Nothing',
    ],
    [
      'the icon of the kit',
      { icon: 'Nothing', shouldFallbackToUIKit: true, uikitProps: { icon: 'Own' } },
      'Own',
    ],
  ])('renders %s', (_, props, text) => {
    render(props);
    expect(screen.getByText(text)).toBeTruthy();
  });

  it.each([
    [{ icon: 'Close', fill: '#abc' }, '#abc'],
    [{ icon: 'Close' }, '#FFFFFF'],
    [{ icon: 'Success', fill: '#abc', keepOriginalColors: true }, undefined],
  ])('uses the requested fill colour (%p)', (props, fill) => {
    render(props);
    expect(screen.UNSAFE_getByType(GlobalIcon).props.fill).toBe(fill);
  });

  it('renders the built-in image of that name', () => {
    render({ icon: 'CardPosition_10_PosterCard' });
    expect(screen.queryByText(/Card/)).toBeNull();
    expect(screen.getByTestId('icon').children).toHaveLength(1);
  });

  it.each([
    ['ArrowRight', [{ scaleX: -1 }]],
    ['ArrowDown', undefined],
  ])('%s is mirrored in RTL only if it is directional', (icon, transform) => {
    const direction = jest.spyOn(textDirection, 'isRTL', 'get').mockReturnValue(true);
    render({ icon });
    const { style } = screen.getByTestId('icon').props;
    expect(StyleSheet.flatten(style).transform).toEqual(transform);
    direction.mockRestore();
  });
});
