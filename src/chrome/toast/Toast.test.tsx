import { act, fireEvent, screen } from '@testing-library/react-native';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { keyboard } from '#/platform/keyboard';
import { setupTestApp } from '#/testing/setupTestApp';
import { Toast } from './Toast';

const dismiss = jest.spyOn(NavigationWrapper, 'dismissOverlay').mockReturnValue();
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => {
  jest.useFakeTimers();
  dismiss.mockClear();
});
afterEach(() => jest.useRealTimers());

it.each([
  ['SHORT', 1500],
  ['LONG', 3000],
] as const)('a %s toast stays for %i ms between fade-in and fade-out', (duration, stay) => {
  setupTestApp().render(<Toast componentId="toast" duration={duration} message="Added" />);
  expect(screen.queryByRole('button')).toBeNull();
  pass(300 + stay);
  expect(dismiss).not.toHaveBeenCalled();
  pass(300);
  expect(dismiss.mock.calls).toEqual([['toast']]);
});

it('a persistent toast stays until its close button is pressed, which fires once', () => {
  const onClose = jest.fn();
  setupTestApp().render(
    <Toast componentId="toast" duration="PERSISTENT" message="Moved" onClose={onClose} />,
  );
  pass(60_000);
  expect(dismiss).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  pass(60_000);
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(dismiss).toHaveBeenCalledTimes(1);
});

it('moves above the keyboard while it is open', () => {
  let show = (_height: number) => {};
  jest.spyOn(keyboard, 'onShow').mockImplementation(listener => {
    show = listener;
    return { remove: () => {} };
  });
  const { toJSON } = setupTestApp().render(<Toast componentId="toast" message="Saved" />);
  act(() => show(250));
  expect(JSON.stringify(toJSON())).toContain('"bottom":282');
});
