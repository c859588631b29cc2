/*
 * Types codes into the screen and answers the recorded request through its callback. The first
 * table covers the delayed return to the root, the second how a refused code differs from a lost
 * connection.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import * as alerts from '#/components/alerts/alerts';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { AccountActions } from '#/profiles/account/actions';
import { setupTestApp } from '#/testing/setupTestApp';
import { PinLoginScreen } from './PinLogin';

afterEach(() => jest.useRealTimers());

it.each([
  ['returns to the root after a success', false, 1],
  ['leaves the stack alone if the user has left meanwhile', true, 0],
])('%s', (_title, hasLeft, pops) => {
  // Has to precede the success, so that the closing delay starts on the fake clock.
  jest.useFakeTimers();
  const request = jest.spyOn(AccountActions, 'pinLoginRequest').mockClear();
  const popToRoot = jest.spyOn(NavigationWrapper, 'popToRoot').mockReset().mockReturnValue();
  setupTestApp().render(<PinLoginScreen componentId="code" />);
  // Five digits are no complete code, so nothing is sent until the sixth.
  fireEvent.changeText(screen.getByTestId('PIN_INPUT'), '47004');
  expect(request).not.toHaveBeenCalled();
  fireEvent.changeText(screen.getByTestId('PIN_INPUT'), '470047');
  act(() => request.mock.lastCall?.[0].callback(true));
  // Unmounting clears the pending timer, so advancing the clock pops nothing.
  if (hasLeft) screen.unmount();
  act(() => jest.advanceTimersByTime(2000));
  expect(popToRoot).toHaveBeenCalledTimes(pops);
});

// The last column counts error alerts: a 404 is expected to raise none, a failed network request
// one.
it.each([
  ['marks a refused code as wrong', { status: 404 }, 0],
  [
    'shows an error if the connection was lost',
    { response: new Error('Network request failed') },
    1,
  ],
])('%s', (_title, error, count) => {
  const request = jest.spyOn(AccountActions, 'pinLoginRequest').mockClear();
  const alert = jest.spyOn(alerts, 'callErrorAlert').mockReset().mockReturnValue('');
  setupTestApp().render(<PinLoginScreen componentId="code" />);
  fireEvent.changeText(screen.getByTestId('PIN_INPUT'), '470047');
  act(() => request.mock.lastCall?.[0].callback(false, error));
  expect(alert).toHaveBeenCalledTimes(count);
});
