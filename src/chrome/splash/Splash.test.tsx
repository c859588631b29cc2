import { act } from '@testing-library/react-native';
import { AppActions } from '#/base/state/app/actions';
import { AppSelectors } from '#/base/state/app/selectors';
import { NavigationState } from '#/navigation/NavigationState';
import { navigation } from '#/platform/navigation';
import { DependencyManager } from '#/realm/DependencyManager';
import { AvailabilityState } from '#/realm/vocabulary';
import { setupTestApp } from '#/testing/setupTestApp';
import { Splash } from './Splash';

const ready = jest.fn();
NavigationState.addEventListener('appReady', ready);

beforeEach(() => {
  jest.useFakeTimers();
  jest.restoreAllMocks();
  ready.mockClear();
  for (const command of ['showOverlay', 'dismissOverlay', 'updateProps'] as const) {
    jest.spyOn(navigation, command).mockResolvedValue();
  }
});
afterEach(() => jest.useRealTimers());

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

it('the root shows the splash overlay and dispatches an update every time', () => {
  const { store, render } = setupTestApp();
  const listener = jest.fn();
  store.dispatch(AppActions.update({ showSplashRoot: false, showSplashOverlay: true }));
  store.subscribe(listener);
  render(<Splash navigationType="root" />).unmount();
  expect(navigation.showOverlay).not.toHaveBeenCalled();
  expect(listener).toHaveBeenCalled();

  store.dispatch(AppActions.update({ showSplashRoot: true, showSplashOverlay: false }));
  render(<Splash navigationType="root" offline />);
  expect(AppSelectors.getState(store.getState())).toMatchObject({
    showSplashOverlay: true,
    showSplashRoot: false,
  });
  expect(navigation.showOverlay).toHaveBeenCalledWith(
    expect.objectContaining({ id: 'SPLASH_OVERLAY_COMPONENT_ID', name: 'splash' }),
  );
  expect(navigation.updateProps).toHaveBeenLastCalledWith(
    'SPLASH_OVERLAY_COMPONENT_ID',
    expect.objectContaining({ offline: true }),
  );
});

it('the overlay is dismissed once when no longer needed, and start-up continues even if that fails', () => {
  jest.mocked(navigation.dismissOverlay).mockRejectedValue(new Error('No such overlay'));
  const { store, render } = setupTestApp();
  store.dispatch(AppActions.update({ showSplashOverlay: true }));
  render(<Splash animateIn={false} navigationType="overlay" />);
  pass(10_000);
  expect(ready).not.toHaveBeenCalled();

  act(() => void store.dispatch(AppActions.update({ showSplashOverlay: false })));
  pass(299);
  expect(ready).not.toHaveBeenCalled();
  pass(10_000);
  expect(navigation.dismissOverlay).toHaveBeenCalledTimes(1);
  expect(ready).toHaveBeenCalledTimes(1);
});

it('an overlay that mounts too late dismisses itself; one that is requested again stays', () => {
  const { store, render } = setupTestApp();
  render(<Splash navigationType="overlay" />);
  pass(200);
  act(() => void store.dispatch(AppActions.update({ showSplashOverlay: true })));
  pass(10_000);
  expect(ready).not.toHaveBeenCalled();
  act(() => void store.dispatch(AppActions.update({ showSplashOverlay: false })));
  pass(300);
  expect(ready).toHaveBeenCalledTimes(1);
});

it("plays the realm's animation to its end, and stays until the app is ready", () => {
  const { store, render } = setupTestApp();
  Object.assign(DependencyManager.instance?.realmService.data?.settings ?? {}, {
    animatedSplashScreenStatus: AvailabilityState.ENABLED,
  });
  const first = render(<Splash navigationType="overlay" />);
  // 60 frames at 30 per second, after the fade-in.
  pass(2299);
  expect(ready).not.toHaveBeenCalled();
  pass(1);
  pass(300);
  expect(ready).toHaveBeenCalledTimes(1);

  first.unmount();
  ready.mockClear();
  store.dispatch(AppActions.update({ showSplashOverlay: true }));
  render(<Splash navigationType="overlay" />);
  pass(10_000);
  expect(ready).not.toHaveBeenCalled();
  act(() => void store.dispatch(AppActions.update({ showSplashOverlay: false })));
  pass(300);
  expect(ready).toHaveBeenCalledTimes(1);
});
