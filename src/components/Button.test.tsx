import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { DependencyManager } from '#/realm/DependencyManager';
import { setupTestApp } from '#/testing/setupTestApp';
import { ButtonType } from '#/theme/ButtonType';
import { Button, type ButtonProps } from './Button';

function render(props: ButtonProps, realmColors?: { primaryCtaDefault: string }) {
  const app = setupTestApp();
  const realm = DependencyManager.getRealmData();
  if (realm && realmColors) {
    realm.settings.realmColorsEnabled = true;
    realm.theme.colors = { ...realm.theme.colors, mobileColors: realmColors as never };
  }
  app.render(<Button testID="button" {...props} />);
  return screen.getByTestId('button');
}

const backgroundOf = (button: ReturnType<typeof render>) =>
  StyleSheet.flatten(button.props.style).backgroundColor;

it('calls onPress unless it is disabled or loading', async () => {
  const onPress = jest.fn();
  await userEvent.press(render({ onPress, text: 'Save' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  await userEvent.press(render({ onPress, text: 'Save', disabled: true }));
  await userEvent.press(render({ onPress, icon: 'Share', iconOnly: true, disabled: true }));
  await userEvent.press(render({ onPress, text: 'Save', loading: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.getByTestId(TestIDs.LOADER)).toBeTruthy();
  expect(screen.queryByText('Save')).toBeNull();
});

it('fires onPressIn instead of onPress when given, also on screen reader activation', async () => {
  const [onPress, onPressIn] = [jest.fn(), jest.fn()];
  const button = render({ onPress, onPressIn, text: 'Save' });
  await userEvent.press(button);
  fireEvent(button, 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
  expect([onPress.mock.calls.length, onPressIn.mock.calls.length]).toEqual([0, 2]);
  const disabled = render({ onPressIn, text: 'Save', disabled: true });
  // The system calls this handler even when the button is disabled.
  disabled.props['onAccessibilityAction']?.({ nativeEvent: { actionName: 'activate' } });
  expect(onPressIn).toHaveBeenCalledTimes(2);
});

it('replaces its text with the submitted icon and keeps its accessibility label', () => {
  render({ text: 'Save', submitState: { submitted: true, icon: 'Done' } });
  expect(screen.queryByText('Save')).toBeNull();
  expect(screen.getByText('Done')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Save' })).toBeTruthy();
});

it('uses the button colours of the realm when it has them', () => {
  const type = ButtonType.COLOR_MANAGEMENT_PRIMARY;
  expect(backgroundOf(render({ type }))).toBe(backgroundOf(render({ type: ButtonType.PRIMARY })));
  expect(backgroundOf(render({ type }, { primaryCtaDefault: '#123456' }))).toBe('#123456');
  expect(backgroundOf(render({ type, disabled: true }, { primaryCtaDefault: '#123456' }))).toBe(
    'rgba(26, 26, 26, 1)',
  );
  expect(backgroundOf(render({ type, style: { backgroundColor: 'red' } }))).toBe('red');
});
