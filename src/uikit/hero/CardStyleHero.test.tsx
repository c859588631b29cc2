import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PixelRatio } from 'react-native';
import { LinearGradient } from '#/platform/gradient';
import { imageSizes } from '#/platform/image/imageSizes';
import { links } from '#/platform/links';
import { ThemeProvider } from '../theme/ThemeProvider';
import { theme } from '../theme/theme';
import type { Theme } from '../theme/types';
import { Viewport } from '../theme/vocabulary';
import { CardStyleHero } from './CardStyleHero';
import { CardStyleHeroContent, type CardStyleHeroContentProps } from './CardStyleHeroContent';

const { background } = theme.colors;
const imageUrl = 'https://pictures.example/original/a.jpg';

function setup(hero: CardStyleHeroContentProps, changes: Partial<Theme> = {}) {
  return render(
    <ThemeProvider theme={{ ...theme, ...changes }}>
      <CardStyleHeroContent testID="hero" {...hero} />
    </ThemeProvider>,
  );
}

beforeEach(() => {
  jest.spyOn(PixelRatio, 'get').mockReturnValue(2.625);
  jest.spyOn(imageSizes, 'measure').mockResolvedValue({ width: 400, height: 100 });
});

const panels: [Viewport, object, object, string][] = [
  [Viewport.MOBILE, { height: 204, backgroundColor: background }, { start: 0, end: 0 }, 'AUTOx536'],
  [
    Viewport.TABLET,
    { height: 308, backgroundColor: background },
    { width: 548, end: 0 },
    'AUTOx809',
  ],
  [Viewport.DESKTOP, { height: 371, backgroundColor: '#001144' }, { width: 660 }, 'AUTOx974'],
];
test.each(panels)('sizes the panel and image on %s', (viewport, panel, imageStyle, size) => {
  setup({ background: { imageUrl, backgroundColour: '#001144' } }, { viewport });
  expect(screen.getByTestId('hero-container')).toHaveStyle(panel);
  const image = screen.getByTestId('hero-background-image');
  expect(image).toHaveStyle(imageStyle);
  expect(image.props['source'][0].uri).toBe(`https://pictures.example/${size}/a.jpg`);
});

const LEFT = { x: 0, y: 0.5 };
const RIGHT = { x: 1, y: 0.5 };
const tv = { viewport: Viewport.TV };
const shades: [string, CardStyleHeroContentProps, Partial<Theme>, object[]][] = [
  ['none that isn’t requested for', { background: { imageUrl } }, {}, []],
  ['the left one', { background: { gradientLeft: true } }, {}, [LEFT]],
  [
    'it where one reads from the right',
    { background: { gradientLeft: true } },
    { direction: 'rtl' },
    [RIGHT],
  ],
  ['the side of the text on a television', { alignmentHorizontal: 'RIGHT' }, tv, [RIGHT]],
  ['both sides of a text in its middle', { alignmentHorizontal: 'CENTER' }, tv, [LEFT, RIGHT]],
];
test.each(shades)('renders edge gradients: %s', (_case, hero, changes, starts) => {
  setup(hero, changes);
  const gradients = screen.UNSAFE_queryAllByType(LinearGradient);
  expect(gradients.map(({ props }) => props.start)).toEqual(starts);
});

it('renders the hero fields that editors have not hidden', async () => {
  const texts = { title: 'Round **one**', description: 'Tonight', tagline: 'Live' };
  const badges = [{ text: 'New' }, { text: 'Free' }];
  const hero = { ...texts, badges };
  const { rerender } = setup(hero);
  screen.getByRole('heading');
  for (const text of ['Round one', 'Live', 'New']) screen.getByText(text);
  expect(screen.getByTestId('hero-badges-badge-1_text')).toHaveTextContent('Free');
  // The description doesn't fit on a phone.
  expect(screen.queryByText('Tonight')).toBeNull();

  const rerenderHero = (changes: CardStyleHeroContentProps) =>
    rerender(
      <ThemeProvider theme={{ ...theme, viewport: Viewport.TABLET }}>
        <CardStyleHeroContent {...hero} {...changes} />
      </ThemeProvider>,
    );
  rerenderHero({ badges: [] });
  expect(screen.getByText('Tonight').props['numberOfLines']).toBe(3);
  expect(screen.queryByRole('list')).toBeNull();

  rerenderHero({ heroComponentsDisplay: { showTitle: 'DISABLED', showDescription: 'DISABLED' } });
  expect(screen.queryByText(/Round|Tonight/)).toBeNull();

  rerenderHero({ titleImage: imageUrl, unifiedImageDimensions: true });
  await act(async () => {});
  expect(screen.queryByText(/Round/)).toBeNull();
  expect(screen.getByLabelText('Round **one**')).toHaveStyle({ width: 220, height: 55 });
});

it('opens only https links and renders no markdown images', () => {
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  setup({
    title: '[One](https://one.example) [two](javascript:alert) ![three](https://x.example/y)',
  });
  fireEvent.press(screen.getByText('two'));
  fireEvent.press(screen.getByText('One'));
  expect(open.mock.calls).toEqual([['https://one.example']]);
  expect(screen.queryByLabelText('three')).toBeNull();
});

it('is pressable as a whole and does not override its accessible name', () => {
  const onClick = jest.fn();
  render(<CardStyleHero ctaText="Watch now" onClick={onClick} testID="hero" title="Round one" />);
  const hero = screen.getByRole('button');
  expect(hero).toBe(screen.getByTestId('hero'));
  expect(hero.props['accessibilityHint']).toBe('Watch now');
  fireEvent.press(screen.getByText('Round one'));
  expect(onClick).toHaveBeenCalledTimes(1);
  expect(screen.queryByTestId('hero-container')).toBeNull();
});
