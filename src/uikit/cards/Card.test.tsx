import { fireEvent, render, screen } from '@testing-library/react-native';
import { useContext } from 'react';
import { Text, type ViewStyle } from 'react-native';
import { focus } from '#/platform/focus';
import { FocusIndicatorPosition } from '../elements/vocabulary';
import { ThemeProvider } from '../theme/ThemeProvider';
import { theme } from '../theme/theme';
import type { Theme } from '../theme/types';
import { CardSizeType, Viewport } from '../theme/vocabulary';
import { Card, type CardProps } from './Card';
import { CardContext, type CardState } from './CardContext';
import { MappedCard } from './MappedCard';

function Reader({ onRender }: { onRender: (state: CardState) => void }) {
  onRender(useContext(CardContext));
  return null;
}

function setup(props: CardProps, changes: Partial<Theme> = {}) {
  const element = (more: CardProps = {}) => (
    <ThemeProvider theme={{ ...theme, ...changes }}>
      <Card id={7} {...props} {...more} />
    </ThemeProvider>
  );
  const { rerender } = render(element());
  return (more: CardProps) => rerender(element(more));
}

const tv = { viewport: Viewport.TV };
const tablet = { viewport: Viewport.TABLET };
const sizes: [string, CardProps, Partial<Theme>, ViewStyle, ViewStyle][] = [
  [
    'a poster',
    { sizeType: CardSizeType.POSTERS },
    {},
    { width: 220 },
    { height: (220 * 347) / 248 },
  ],
  [
    'a playlist',
    { sizeType: CardSizeType.PLAYLIST },
    {},
    { width: 260 },
    { height: (260 * 190) / 173 },
  ],
  ['a wide card', { sizeType: CardSizeType.DEFAULT }, {}, { width: 320 }, { aspectRatio: 16 / 9 }],
  [
    'a square one',
    { sizeType: CardSizeType.DEFAULT, variant: 'square', style: { width: 300 } },
    tablet,
    { width: 300 },
    { aspectRatio: 1 },
  ],
  [
    'a square one on a television',
    { sizeType: CardSizeType.DEFAULT, variant: 'square', style: { width: 300 } },
    tv,
    { width: 300 },
    { height: 300 },
  ],
  [
    'one with a height of its own',
    { sizeType: CardSizeType.POSTERS, style: { headerHeight: '150', autoWidth: true } },
    {},
    { width: '100%' },
    { height: 150 },
  ],
  [
    'a lying one',
    { type: 'horizontal' },
    tablet,
    { flexDirection: 'row', gap: 12 },
    { width: 128 },
  ],
  ['a lying one on a television', { type: 'horizontal' }, tv, { gap: 20 }, { height: 72 }],
  ['one that lies on phones', { forceHorizontalMobile: true }, {}, { flexDirection: 'row' }, {}],
  [
    'the same on a tablet',
    { forceHorizontalMobile: true },
    tablet,
    { flexDirection: 'column' },
    { height: 180 },
  ],
];
test.each(sizes)('%s has the right size and aspect ratio', (_case, props, changes, box, header) => {
  setup(props, changes);
  expect(screen.getByTestId('card-container-7')).toHaveStyle(box);
  expect(screen.getByTestId('card-header')).toHaveStyle(header);
});

it.each([
  ['as high as the image', 500, { width: '33.8%', height: 463.133064516129 }],
  [
    'as high as the card where the theme has no width',
    undefined,
    { width: '33.8%', height: '100%' },
  ],
])(
  'renders a start decorator before a poster, %s',
  (_case, postersStartDecoratorCardWidth, box) => {
    setup(
      { sizeType: CardSizeType.POSTERS, startDecorator: <Text>1</Text> },
      { postersStartDecoratorCardWidth },
    );
    expect(screen.getByText('1').parent?.parent).toHaveStyle(box as ViewStyle);
  },
);

it('outlines its image or highlights the whole card when focused and pressable', () => {
  const update = setup({ onPress: () => {}, focused: false });
  const outline = { outlineWidth: 4, outlineStyle: 'solid', borderRadius: 3 } as const;
  expect(screen.getByTestId('card-header')).not.toHaveStyle(outline);
  update({ focused: true });
  expect(screen.getByTestId('card-header')).toHaveStyle(outline);
  update({ focused: true, onPress: undefined });
  expect(screen.getByTestId('card-header')).not.toHaveStyle(outline);
  update({ focused: true, focusIndicatorPosition: FocusIndicatorPosition.CARD });
  expect(screen.getByTestId('card-header')).not.toHaveStyle(outline);
  expect(screen.getByTestId('card-container-7')).toHaveStyle({
    backgroundColor: 'rgba(255, 255, 255, 0.05)',
  });
});

it('takes focus only when shouldFocus becomes true', () => {
  const moveTo = jest.spyOn(focus, 'moveTo').mockReturnValue();
  const update = setup({});
  expect(moveTo).not.toHaveBeenCalled();
  update({ shouldFocus: true });
  update({ shouldFocus: true, focused: true });
  expect(moveTo).toHaveBeenCalledTimes(1);
});

it('provides its state to children and re-renders them only when it changes', () => {
  const rendered: unknown[] = [];
  const header = <Reader onRender={state => rendered.push(state)} />;
  const update = setup({ header });
  update({ header, scale: 2 });
  update({ header, isActive: true });
  expect(rendered).toEqual([
    { id: 7, isActive: undefined },
    { id: 7, isActive: true },
  ]);
});

describe('as a page element', () => {
  const action = { type: 'play', data: { id: 12, title: 'Round one' } };
  const text = <Text key="text">Tonight</Text>;

  function renderElement(attributes: object) {
    const onAction = jest.fn();
    render(<MappedCard {...{ context: { key: 'elements[0]' }, onAction, ...attributes }} />);
    return onAction;
  }

  it('is labelled with its title when it has no content, and emits its action', () => {
    const onAction = renderElement({ action, content: text, variant: '' });
    expect(screen.queryByTestId('card-content')).toBeNull();
    fireEvent.press(screen.getByRole('button', { name: 'Round one' }));
    expect(onAction.mock.calls).toEqual([[action]]);
  });

  it('exposes its text to screen readers when it has content', () => {
    const onAction = renderElement({ action, content: [text] });
    expect(screen.queryByRole('button')).toBeNull();
    fireEvent.press(screen.getByText('Tonight'));
    expect(onAction).toHaveBeenCalledTimes(1);
  });

  it('is disabled without an action, and ignores handlers and components in its style', () => {
    const onAction = renderElement({ style: { navigationWrapper: 'iframe', onPress: 'buy()' } });
    const button = screen.getByRole('button');
    expect(button).toBeDisabled();
    fireEvent.press(button);
    expect(onAction).not.toHaveBeenCalled();
  });
});
