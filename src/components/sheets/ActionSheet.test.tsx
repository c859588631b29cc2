import 'react-native-gesture-handler/jestSetup';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { backPress } from '#/platform/backPress';
import type { BackPressChain } from '#/platform/backPress/BackPressChain';
import { focus } from '#/platform/focus';
import { setupTestApp } from '#/testing/setupTestApp';
import { ActionSheet, type ActionSheetProps } from './ActionSheet';
import type { SheetProps } from './types';

const dismissOverlay = jest.spyOn(NavigationWrapper, 'dismissOverlay').mockReturnValue();
let sheet: SheetProps & Record<string, unknown>;
const Inside = (props: SheetProps) => {
  sheet = props as typeof sheet;
  return <Text>Inside</Text>;
};

const pressBack = () => void act(() => void (backPress as BackPressChain).press());

function open(props: Partial<ActionSheetProps> = {}) {
  const reject = jest.fn();
  const onDiscard = jest.fn();
  const callbacks = { reject, onDiscard };
  setupTestApp().render(
    <ActionSheet componentId="sheet" EmbeddedComponent={Inside} {...callbacks} {...props} />,
  );
  const layOut = () => {
    const layout = { x: 0, y: 0, width: 390, height: 300 };
    fireEvent(screen.getByTestId(TestIDs.ACTION_SHEET_CONTAINER), 'layout', {
      nativeEvent: { layout },
    });
  };
  return { ...callbacks, layOut };
}

beforeEach(() => dismissOverlay.mockClear());

it('forwards all props except its own to the embedded component', () => {
  open({ actionSheetTitle: 'Fight', contentId: 5 } as never);
  expect(sheet).toMatchObject({ accessibilityLabel: 'Fight', componentId: 'sheet', contentId: 5 });
  expect(sheet).not.toHaveProperty('actionSheetTitle');
  expect(sheet).not.toHaveProperty('EmbeddedComponent');
});

it('closes only once and stays closed, however often it is dismissed', () => {
  const moveFocus = jest.spyOn(focus, 'moveTo').mockReturnValue();
  const { reject, onDiscard, layOut } = open({ actionSheetTitle: 'Fight' });
  layOut();
  const [first, second] = [jest.fn(), jest.fn()];
  act(() => sheet.dismiss(first));
  act(() => sheet.dismiss(second));
  layOut();
  expect(moveFocus).toHaveBeenCalledTimes(1);
  expect(dismissOverlay.mock.calls).toEqual([['sheet']]);
  expect(first).toHaveBeenCalledTimes(1);
  for (const callback of [second, reject, onDiscard]) expect(callback).not.toHaveBeenCalled();
});

it('does not open on first layout if it was already dismissed', () => {
  const moveFocus = jest.spyOn(focus, 'moveTo').mockReset();
  const { layOut } = open();
  act(() => sheet.dismiss());
  layOut();
  expect(moveFocus).not.toHaveBeenCalled();
});

it.each([
  ['the back press', pressBack],
  ['its bar', () => fireEvent.press(screen.getByRole('button', { name: 'Close' }))],
  ['its button', () => fireEvent.press(screen.getByTestId(TestIDs.ACTION_SHEET_CLOSE_BUTTON))],
])('%s discards it', (name, close) => {
  const { reject, onDiscard } = open({ withCloseButton: name === 'its button' });
  close();
  expect(reject).toHaveBeenCalledWith();
  expect(onDiscard).toHaveBeenCalledTimes(1);
  expect(dismissOverlay).toHaveBeenCalledWith('sheet');
});
