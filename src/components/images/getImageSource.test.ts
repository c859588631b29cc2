import { settings } from '#/platform/settings';
import { ThemeSetupManager } from '#/realm/theme/ThemeSetupManager';
import { generateImageUrlWithDimension, getImageSource } from './getImageSource';

const folder = jest.spyOn(ThemeSetupManager, 'appSupportDir', 'get').mockReturnValue('/data/norv');

describe('getImageSource', () => {
  const web = 'https://pictures.example/original/ring';
  it.each([
    ['a built-in image', 7, 7],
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
  ])('accepts %s', (_, source, result) => {
    expect(getImageSource({ source: source as never, width: 300.6 })).toEqual(result);
  });

  it('does not treat a path as a theme file when there is no theme directory', () => {
    folder.mockReturnValueOnce('');
    expect(getImageSource({ source: 'logo.png' })).toBe('logo.png');
  });
});

it('requests a format from hosts that support it, and only a size from others', () => {
  const { content, contentResizer } = settings.images;
  const own = generateImageUrlWithDimension(`${content}/original/a.jpg?v=1.png`, 640, 360);
  expect(own).toBe(`${contentResizer}/640x360-jpeg/a.jpg?v=1.png`);
  expect(generateImageUrlWithDimension('https://a.example/original/a.bmp', '')).toBe(
    'https://a.example/xAUTO/a.bmp',
  );
  expect(generateImageUrlWithDimension('')).toBeUndefined();
});
