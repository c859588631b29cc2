import { fireEvent, render, screen } from '@testing-library/react-native';
import { Platform, Text, type TextStyle, type ViewStyle } from 'react-native';
import { defaultLabels } from '#/labels/defaultLabels';
import { LabelsContext } from '#/labels/LabelsContext';
import { ThemeProvider } from '../theme/ThemeProvider';
import { theme } from '../theme/theme';
import type { ThemeColors } from '../theme/types';
import { Viewport } from '../theme/vocabulary';
import { Button, type ButtonProps } from './Button';
import { ButtonType } from './ButtonType';
import { MappedButton } from './MappedButton';

const { primaryCtaDefault, secondaryCtaDefault } = theme.colors;
const GREY = '#575656';

function setup(props: ButtonProps, colors: ThemeColors = theme.colors) {
  render(
    <ThemeProvider theme={{ ...theme, colors }}>
      <Button testID="watch" text="Watch" {...props} />
    </ThemeProvider>,
  );
}

it('is a single element for touch, keyboard and screen readers', () => {
  const onPress = jest.fn();
  setup({ onPress, type: ButtonType.PILL });
  const button = screen.getByRole('button', { name: 'Watch' });
  expect(button).toBe(screen.getByTestId('watch'));
  expect(button.props['focusable']).toBe(true);
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(1);
});

it('has the minimum touch target size without affecting layout', () => {
  setup({ type: ButtonType.ICON_PRIMARY, isSmall: true, icon: <Text>X</Text> });
  expect(screen.getByTestId('watch_container')).toHaveStyle({ width: 30, height: 30 });
  expect(screen.getByTestId('watch')).toHaveStyle({
    paddingVertical: 7,
    marginVertical: -7,
    paddingHorizontal: 7,
    marginHorizontal: -7,
  });
});

const pill = { type: ButtonType.PILL };
const cases: [string, ButtonProps, ViewStyle, TextStyle][] = [
  [
    'a primary one',
    {},
    { backgroundColor: primaryCtaDefault, height: 50, minWidth: 180, paddingHorizontal: 20 },
    { fontSize: 16, lineHeight: 17.6, color: '#ffffff' },
  ],
  [
    'a small one',
    { isSmall: true },
    { height: 40, minWidth: 0, paddingVertical: 5, paddingHorizontal: 10, gap: 7 },
    { fontSize: 12.8 },
  ],
  [
    'a disabled one, focused or not',
    { disabled: true, focused: true },
    { backgroundColor: 'transparent', borderColor: GREY },
    { color: GREY },
  ],
  [
    'a disabled secondary one',
    { type: ButtonType.SECONDARY, disabled: true },
    { backgroundColor: secondaryCtaDefault, borderColor: GREY },
    { color: GREY },
  ],
  [
    'a scaled secondary one',
    { type: ButtonType.SECONDARY, style: { size: 2 } },
    { height: 50, minWidth: 360 },
    { fontSize: 32 },
  ],
  ['a selected pill', { ...pill, isSelected: true }, { borderWidth: 2 }, { color: '#000000' }],
  ['one of an unknown type', { type: 'new' }, { height: 50 }, { color: '#ffffff' }],
  [
    'one with colours of its own',
    { textColor: 'red', borderColor: 'blue', disabled: true },
    { borderColor: 'blue' },
    { color: 'red' },
  ],
];
test.each(cases)('styles %s', (_case, props, box, text) => {
  setup(props);
  expect(screen.getByTestId('watch_container')).toHaveStyle(box);
  expect(screen.getByTestId('watch_text')).toHaveStyle(text);
});

it.each([
  [false, { backgroundColor: 'transparent', borderColor: '#aaaaaa' }],
  [true, { backgroundColor: '#484848', borderColor: '#484848' }],
])('uses fallback pill colours when the theme has none (selected: %s)', (isSelected, box) => {
  setup({ ...pill, isSelected }, {});
  expect(screen.getByTestId('watch_container')).toHaveStyle(box);
});

it('styles a focused pill as selected on TV', () => {
  jest.spyOn(Platform, 'isTV', 'get').mockReturnValue(true);
  render(
    <ThemeProvider theme={{ ...theme, viewport: Viewport.TV }}>
      <Button {...pill} focused testID="focused" text="All" />
      <Button {...pill} testID="idle" text="Live" />
    </ThemeProvider>,
  );
  expect(screen.getByTestId('focused_container')).toHaveStyle({ backgroundColor: '#ffffff' });
  expect(screen.getByTestId('idle_container')).toHaveStyle({ backgroundColor: 'transparent' });
  jest.restoreAllMocks();
});

it('renders the icon for its state instead of text', () => {
  const icons = { icon: <Text>idle</Text>, activeIcon: <Text>focused</Text> };
  setup({ type: ButtonType.ICON_SECONDARY, isActive: true, ...icons });
  screen.getByText('focused');
  expect(screen.queryByText(/Watch|idle/)).toBeNull();
});

describe('as a page element', () => {
  const labels = { ...defaultLabels.translations['en_US'], watchOn: 'Watch on {{place}}' };
  const action = { type: 'play' };

  function renderElement(attributes: object) {
    const onAction = jest.fn();
    const context = { key: 'elements[0]' };
    render(
      <LabelsContext value={{ activeLocale: 'en_US', labels }}>
        <ThemeProvider theme={theme}>
          <MappedButton {...{ context, onAction, action, ...attributes }} />
        </ThemeProvider>
      </LabelsContext>,
    );
    return onAction;
  }

  it.each([
    [
      'its label',
      { label: 'watchOn', tokens: [{ key: 'place', value: 'TV' }], text: 'No' },
      'Watch on TV',
    ],
    ['its text where the label has none', { label: 'unheardOf', text: 'Watch' }, 'Watch'],
    ['its label’s name where there is nothing else', { label: 'unheardOf' }, 'unheardOf'],
  ])('shows %s and emits its action', (_case, attributes, text) => {
    const onAction = renderElement(attributes);
    fireEvent.press(screen.getByRole('button', { name: text }));
    expect(onAction.mock.calls).toEqual([[action]]);
  });

  it('applies the scale twice to its text and once to its container', () => {
    renderElement({ text: 'Watch', style: { size: 1.5 }, testID: 'watch' });
    expect(screen.getByTestId('watch_text')).toHaveStyle({ fontSize: 16 * 1.5 * 1.5 });
    expect(screen.getByTestId('watch_container')).toHaveStyle({ height: 75 });
  });
});
