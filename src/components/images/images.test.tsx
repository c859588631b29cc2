import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { openTestApp } from '#/navigation/openTestApp';
import { settings } from '#/platform/settings';
import { textDirection } from '#/platform/textDirection';
import { ThemeSetupManager } from '#/realm/theme/ThemeSetupManager';
import { GlobalIcon } from '#/uikit/icons/GlobalIcon';
import { generateImageUrlWithDimension, getImageSource } from './getImageSource';
import { Icon, type IconProps } from './Icon';

const folder = jest.spyOn(ThemeSetupManager, 'appSupportDir', 'get').mockReturnValue('/data/norv');

describe('a source', () => {
  const web = 'https://pictures.example/original/ring';
  it.each([
    ['a built-in picture', 7, 7],
    ['a file of the theme', '/data/norv/logo.png', { uri: 'file:///data/norv/logo.png' }],
    ['another text', 'logo.png', 'logo.png'],
    ['a file', { uri: 'file:///a/original/b.png' }, { uri: 'file:///a/original/b.png' }],
    [
      'the web, by the size drawn',
      { uri: `${web}.PNG`, cache: 1 },
      { uri: 'https://pictures.example/300xAUTO/ring.PNG', cache: 1 },
    ],
    [
      'a list, in any size',
      [{ uri: `${web}.jpg` }, 7],
      [{ uri: 'https://pictures.example/AUTOxAUTO/ring.jpg' }, 7],
    ],
    ['nothing', undefined, undefined],
  ])('may be %s', (_, source, result) => {
    expect(getImageSource({ source: source as never, width: 300.6 })).toEqual(result);
  });

  it('is no file of the theme where there is no folder for those', () => {
    folder.mockReturnValueOnce('');
    expect(getImageSource({ source: 'logo.png' })).toBe('logo.png');
  });
});

it('asks the hosts that can for the format, and others for the size alone', () => {
  const { content, contentResizer } = settings.images;
  const own = generateImageUrlWithDimension(`${content}/original/a.jpg?v=1.png`, 640, 360);
  expect(own).toBe(`${contentResizer}/640x360-jpeg/a.jpg?v=1.png`);
  expect(generateImageUrlWithDimension('https://a.example/original/a.bmp', '')).toBe(
    'https://a.example/xAUTO/a.bmp',
  );
  expect(generateImageUrlWithDimension('')).toBeUndefined();
});

describe('an icon', () => {
  const draw = (inputs: IconProps) => openTestApp().draw(<Icon testID="icon" {...inputs} />);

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
  ])('is %s', (_, inputs, text) => {
    draw(inputs);
    expect(screen.getByText(text)).toBeTruthy();
  });

  it.each([
    [{ icon: 'Close', fill: '#abc' }, '#abc'],
    [{ icon: 'Close' }, '#FFFFFF'],
    [{ icon: 'Success', fill: '#abc', keepOriginalColors: true }, undefined],
  ])('is drawn in the colour that is asked for (%p)', (inputs, fill) => {
    draw(inputs);
    expect(screen.UNSAFE_getByType(GlobalIcon).props.fill).toBe(fill);
  });

  it('is a built-in picture where that has the name', () => {
    draw({ icon: 'CardPosition_10_PosterCard' });
    expect(screen.queryByText(/Card/)).toBeNull();
    expect(screen.getByTestId('icon').children).toHaveLength(1);
  });

  it.each([
    ['ArrowRight', [{ scaleX: -1 }]],
    ['ArrowDown', undefined],
  ])('%s points where texts are read to', (icon, transform) => {
    const direction = jest.spyOn(textDirection, 'isRTL', 'get').mockReturnValue(true);
    draw({ icon });
    const { style } = screen.getByTestId('icon').props;
    expect(StyleSheet.flatten(style).transform).toEqual(transform);
    direction.mockRestore();
  });
});
