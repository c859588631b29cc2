import { act, fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { Screens } from '#/navigation/Screens';
import { appState } from '#/platform/appState';
import { navigation } from '#/platform/navigation';
import { setupTestApp } from '#/testing/setupTestApp';
import { SnackbarOverlay } from './SnackbarOverlay';

const dismiss = jest.spyOn(NavigationWrapper, 'dismissOverlay').mockReturnValue();
const [undo, commit] = [jest.fn(), jest.fn()];
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

function open() {
  return setupTestApp().render(
    <SnackbarOverlay
      action={undo}
      actionText="Undo"
      callback={commit}
      componentId="bar"
      description="Item Removed"
    />,
  );
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

it('commits after four seconds, after which undo has no effect', () => {
  open();
  pass(3999);
  expect(commit).not.toHaveBeenCalled();
  pass(1);
  fireEvent.press(screen.getByRole('button'));
  pass(1000);
  expect(commit).toHaveBeenCalledTimes(1);
  expect(undo).not.toHaveBeenCalled();
  expect(dismiss.mock.calls).toEqual([['bar']]);
});

it('commits when the app goes to the background, from which it may not return', () => {
  const addListener = jest.spyOn(appState, 'addListener');
  open();
  act(() => addListener.mock.calls[0]?.[0]('background'));
  pass(10_000);
  expect(commit).toHaveBeenCalledTimes(1);
});

it('undoes once before the timeout and never commits', () => {
  open();
  fireEvent.press(screen.getByRole('button'));
  fireEvent.press(screen.getByRole('button'));
  pass(10_000);
  expect(undo).toHaveBeenCalledTimes(1);
  expect(commit).not.toHaveBeenCalled();
  expect(dismiss).toHaveBeenCalledTimes(1);
});

it('commits when a new root removes it', () => {
  open().unmount();
  pass(10_000);
  expect(commit).toHaveBeenCalledTimes(1);
});

it('stays for as long as the phone recommends, and while a control has the focus', async () => {
  jest.mocked(AccessibilityInfo.getRecommendedTimeoutMillis).mockResolvedValueOnce(30_000);
  open();
  await act(async () => {});
  pass(29_999);
  fireEvent(screen.getByText('Item Removed'), 'focus');
  pass(60_000);
  expect(commit).not.toHaveBeenCalled();
  fireEvent(screen.getByText('Item Removed'), 'blur');
  pass(30_000);
  expect(commit).toHaveBeenCalledTimes(1);
});

it('waits for a screen reader until it is closed, or the next snackbar or page appears', async () => {
  jest.mocked(AccessibilityInfo.isScreenReaderEnabled).mockResolvedValue(true);
  const addListener = jest.spyOn(navigation, 'onComponentDidAppear');
  const openPage = () =>
    act(() => addListener.mock.lastCall?.[0]({ componentId: 'next', componentName: Screens.NEWS }));
  const close = () => fireEvent.press(screen.getByLabelText('Close'));
  for (const end of [close, openPage, () => void open()]) {
    commit.mockClear();
    const { unmount } = open();
    await act(async () => {});
    pass(60_000);
    expect(commit).not.toHaveBeenCalled();
    end();
    expect(commit).toHaveBeenCalledTimes(1);
    unmount();
  }
  jest.mocked(AccessibilityInfo.isScreenReaderEnabled).mockResolvedValue(false);
});
