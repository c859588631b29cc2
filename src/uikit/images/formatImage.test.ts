import { formatImage as formatImageOfPage } from '../utilities/formatImage';
import { formatImage } from './formatImage';

jest.mock('#/platform/settings', () => ({
  settings: {
    images: {
      contentDevelopment: 'https://dev.example',
      content: 'https://static.example',
      video: '',
      contentResizer: 'https://resize.example',
      contentDevelopmentResizer: 'https://dev-resize.example',
      videoResizer: 'https://video-resize.example',
    },
  },
}));

const STATIC = 'https://static.example/original/a.jpg?b=/original/';

test.each([
  [
    'a known host and a format',
    STATIC,
    'webp',
    'https://resize.example/640xAUTO-webp/a.jpg?b=/original/',
  ],
  ['a known host', STATIC, undefined, 'https://static.example/640xAUTO/a.jpg?b=/original/'],
  ['no format', STATIC, '', 'https://static.example/640xAUTO/a.jpg?b=/original/'],
  ['another host', 'https://x.example/original/a.jpg', 'webp', 'https://x.example/640xAUTO/a.jpg'],
  [
    'another scheme',
    'http://static.example/original/a',
    'webp',
    'http://static.example/640xAUTO/a',
  ],
])('with %s, both build the same URL', (_case, url, type, sized) => {
  expect(formatImage(url, 640, 'AUTO', type)).toBe(sized);
  expect(formatImageOfPage(url, 640, 'AUTO', type)).toBe(sized);
});

test.each([
  ['without a URL', undefined, '', undefined],
  [
    'with a development host',
    'https://dev.example/original/a',
    'https://resize.example/0x0-png/a',
    'https://dev-resize.example/0x0-png/a',
  ],
  [
    'with nothing to size',
    'https://static.example/a',
    'https://resize.example/a',
    'https://static.example/a',
  ],
])('they differ %s', (_case, url, sized, sizedOfPage) => {
  expect(formatImage(url, 0, 0, 'png')).toBe(sized);
  expect(formatImageOfPage(url, 0, 0, 'png')).toBe(sizedOfPage);
});
