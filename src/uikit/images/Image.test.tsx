import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PixelRatio } from 'react-native';
import { imageSizes } from '#/platform/image/imageSizes';
import type { ImageSize } from '#/platform/image/types';
import { ArtStyle } from '../elements/vocabulary';
import { ThemeProvider } from '../theme/ThemeProvider';
import { theme } from '../theme/theme';
import { Viewport } from '../theme/vocabulary';
import { AutoWidthImage } from './AutoWidthImage';
import { Image, type KitImageProps } from './Image';

const URL = 'https://pictures.example/original/a.jpg';
const sized = (size: string, name = 'a') => `https://pictures.example/${size}/${name}.jpg`;

const responses = new Map<string, (size?: ImageSize) => void>();
jest.spyOn(imageSizes, 'measure').mockImplementation(
  uri =>
    new Promise((resolve, reject) => {
      responses.set(uri, size => (size ? resolve(size) : reject(new Error('No image.'))));
    }),
);
const response = (uri: string, size?: ImageSize) => act(async () => responses.get(uri)?.(size));

beforeEach(() => {
  responses.clear();
  jest.spyOn(PixelRatio, 'get').mockReturnValue(3);
});

function setup(props: KitImageProps) {
  const element = (changes: KitImageProps = {}, viewport: Viewport = Viewport.MOBILE) => (
    <ThemeProvider theme={{ ...theme, viewport }}>
      <Image testID="image" url={URL} {...props} {...changes} />
    </ThemeProvider>
  );
  const view = render(element());
  return {
    change: (changes: KitImageProps, viewport?: Viewport) =>
      view.rerender(element(changes, viewport)),
    layOut: (width: number, height: number) =>
      fireEvent(screen.root, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width, height } } }),
  };
}

const getSource = () => screen.getByTestId('image').props['source']?.[0]?.uri;

test.each([
  ['covers it', {}, '600x300'],
  ['stands in it whole', { resizeMode: 'contain' as const }, '600x338'],
  ['is as wide as it likes', { autoWidth: true }, 'AUTOx300'],
  ['keeps its proportions', { artStyle: ArtStyle.BACKGROUND_RATIO }, '600xAUTO'],
  ['is half as sharp', { dimensionsMultiplier: 0.5 }, '300x150'],
])('an image that %s is requested at the pixel size of its frame', async (_case, props, size) => {
  const { layOut } = setup({ autoFit: true, ...props });
  layOut(1, 1);
  layOut(200, 100);
  layOut(400, 200);
  expect([...responses.keys()]).toEqual([sized(size)]);
  expect(getSource()).toBeUndefined();
  await response(sized(size), { width: 600, height: 300 });
  expect(getSource()).toBe(sized(size));
});

it('requests again when the URL or viewport changes, and shows the latest in any response order', async () => {
  const { change } = setup({ width: '100px', height: 50 });
  const other = { url: 'https://pictures.example/original/b.jpg' };
  change(other);
  await response(sized('300x150', 'b'), { width: 2, height: 1 });
  await response(sized('300x150'), { width: 2, height: 1 });
  expect(getSource()).toBe(sized('300x150', 'b'));

  change({ ...other, width: 200 }, Viewport.TABLET);
  expect([...responses.keys()].at(-1)).toBe(sized('600x150', 'b'));
});

it('sizes a background by the aspect ratio of its image', async () => {
  setup({ width: 300, height: 100, artStyle: ArtStyle.BACKGROUND_RATIO });
  await response(sized('900xAUTO'), { width: 1600, height: 400 });
  expect(screen.root).toHaveStyle({ width: 400, height: 100 });
});

it('skips an image that cannot be measured, and retries a load error once with a fallback URL', async () => {
  const { change } = setup({ width: 100, height: 50 });
  await response(sized('300x150'));
  expect(getSource()).toBeUndefined();

  change({ url: 'https://pictures.example/original/b.jpg' });
  await response(sized('300x150', 'b'), { width: 2, height: 1 });
  fireEvent(screen.getByTestId('image'), 'error', { nativeEvent: {} });
  expect(getSource()).toBe(sized('100x50', 'b'));
  fireEvent(screen.getByTestId('image'), 'error', { nativeEvent: {} });
  expect(getSource()).toBe(sized('100x50', 'b'));
});

it('sizes a logo proportionally to its height, up to maxWidth', async () => {
  jest.spyOn(PixelRatio, 'get').mockReturnValue(2);
  const logo = (unifiedImageDimensions: boolean) => (
    <AutoWidthImage
      height={56}
      maxWidth={220}
      testID="image"
      unifiedImageDimensions={unifiedImageDimensions}
      uri={URL}
    />
  );
  render(logo(false));
  expect(screen.getByTestId('image')).toHaveStyle({ width: 1, height: 56 });
  await response(URL, { width: 400, height: 100 });
  expect(screen.getByTestId('image')).toHaveStyle({ width: 224, height: 56 });
  expect(getSource()).toBe(URL);

  screen.rerender(logo(true));
  expect(screen.getByTestId('image')).toHaveStyle({ width: 220, height: 55 });
  expect(getSource()).toBe(sized('440x110'));
});
