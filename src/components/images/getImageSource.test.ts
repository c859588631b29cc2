import { settings } from '#/platform/settings';
import { ThemeSetupManager } from '#/realm/theme/ThemeSetupManager';
import { generateImageUrlWithDimension, getImageSource } from './getImageSource';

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
