import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { AccessibilityInfo, type TextStyle } from 'react-native';
import { ThemeProvider } from '../theme/ThemeProvider';
import { theme } from '../theme/theme';
import type { Theme } from '../theme/types';
import { MappedTextBlock } from './MappedTextBlock';
import { ScreenReader } from './ScreenReader';
import { TextBlock, type TextBlockProps } from './TextBlock';

function setup(element: ReactElement, changes: Partial<Theme> = {}) {
  return render(<ThemeProvider theme={{ ...theme, ...changes }}>{element}</ThemeProvider>);
}

const styles: [string, TextBlockProps, Partial<Theme>, TextStyle][] = [
  ['by itself', {}, {}, { color: '#ffffff', fontSize: 14, lineHeight: 18, fontWeight: 400 }],
  ['larger', { fontSizeMultiplier: 1.5 }, {}, { fontSize: 21, lineHeight: 27 }],
  ['without a size', { fontSizeMultiplier: 0 }, {}, { fontSize: 0, lineHeight: 0 }],
  ['with a line height of its own', { lineHeight: 40 }, {}, { lineHeight: 40 }],
  ['from the right', {}, { direction: 'rtl' }, { lineHeight: undefined, writingDirection: 'rtl' }],
  ['restyled', { fullWidth: true, style: { color: 'red' } }, {}, { width: '100%', color: 'red' }],
];
test.each(styles)('text %s', (_case, props, changes, style) => {
  setup(<TextBlock testID="text" text="3 rounds" {...props} />, changes);
  expect(screen.getByTestId('text')).toHaveStyle(style);
});

it.each([
  ['ltr' as const, '3 rounds', 18],
  ['rtl' as const, '\u200F3 rounds', undefined],
])('renders %s and reports its line height', (direction, text, lineHeight) => {
  const onLayout = jest.fn();
  setup(<TextBlock onLayout={onLayout} testID="text" text="3 rounds" />, {
    direction,
    paragraphFontSize: 12,
  });
  expect(screen.getByTestId('text')).toHaveTextContent(text);
  const nativeEvent = { layout: { x: 0, y: 0, width: 90, height: 36 } };
  fireEvent(screen.getByTestId('text'), 'layout', { nativeEvent });
  expect(onLayout.mock.calls).toEqual([[{ nativeEvent, lineHeight }]]);
});

it('takes its style from the element and is pressable only with an action', () => {
  const action = { type: 'route' };
  const onAction = jest.fn();
  const element = (key: string, attributes: object) => (
    <MappedTextBlock {...{ context: { key }, onAction, text: 'Rounds', ...attributes }} />
  );
  setup(element('a', { numberOfLines: '3', style: { size: 1.5 } }));
  const text = screen.getByTestId('a-mapped-text-block');
  expect(text).toHaveStyle({ color: '#ffffff', fontSize: 21 });
  expect(text.props['numberOfLines']).toBe(3);
  expect(screen.queryByRole('button')).toBeNull();

  setup(element('a-tags[0]', { action, onPress: 'buy()' }));
  expect(screen.getByTestId('a-tags[0]-mapped-text-block')).toHaveStyle({ color: '#9D9E9F' });
  fireEvent.press(screen.getByRole('button'));
  expect(onAction.mock.calls).toEqual([[action]]);
});

it('announces text without showing it', () => {
  setup(<ScreenReader announcement="12 results" />);
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  expect(announce.mock.calls).toEqual([['12 results', { queue: true }]]);
  expect(screen.root).toHaveStyle({ width: 1, height: 1, position: 'absolute' });
  // Or a screen reader would find it once more beside the visible text.
  expect(screen.queryByText('12 results')).toBeNull();
});
