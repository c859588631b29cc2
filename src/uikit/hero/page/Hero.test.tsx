import { screen } from '@testing-library/react-native';
import { pageElement, renderKitElement } from '#/testing/renderKitElement';

jest.mock('#/platform/image/imageSizes', () => ({
  imageSizes: { known: () => undefined, measure: () => new Promise(() => undefined) },
}));

const source = 'https://example.com/a.jpg';
const hero = (attributes: object) =>
  pageElement('hero', {
    header: pageElement('header', { text: 'Title', source }),
    image: pageElement('image', { source }),
    actions: [pageElement('button', { text: 'Play' })],
    content: [pageElement('textBlock', { text: 'About' })],
    ...attributes,
  });
const has = (part: string) => screen.queryByTestId(`page-mapped-hero-${part}`) !== null;

it.each([
  ['mobile', 'PlayAbout'],
  ['desktop', 'AboutPlay'],
] as const)('orders actions and metadata on %s', (viewport, text) => {
  renderKitElement(hero({}), { theme: { viewport } });
  expect(screen.root).toHaveTextContent(text);
});

it.each([
  [undefined, {}, ['content-image', 'heading-logo-container', 'background-image']],
  ['background', { backgroundType: 'solid_background_color' }, ['heading-logo-container']],
  [
    'background',
    { forceKeyArtThumbnail: true },
    ['content-image', 'heading-logo-container', 'background-image'],
  ],
  [
    'logoWithDescription',
    { forceKeyArtThumbnail: true },
    ['background-image', 'background-gradient-text-gradient'],
  ],
] as const)('in the art style %s with the theme %j has %j', (artStyle, theme, expected) => {
  renderKitElement(hero({ artStyle }), { theme });
  const parts = [
    'content-image',
    'heading-logo-container',
    'background-image',
    'background-gradient-text-gradient',
  ];
  expect(parts.filter(has)).toEqual(expected);
});
