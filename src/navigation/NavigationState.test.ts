/*
 * Drives NavigationState through its appear and disappear handlers, then checks which screen it
 * reports as current, what it tracks and whom it notifies. The state is static and outlives a
 * test, so most tests begin with setupTestNavigation. Tracked events are read back through
 * getTracked, while spies stand in for the review, dialog and analytics calls that a test needs to
 * count or silence.
 */
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { store } from '#/base/store';
import { ReviewManager } from '#/chrome/review/ReviewManager';
import { dialog } from '#/platform/dialog';
import { setupTestNavigation } from '#/testing/setupTestNavigation';
import { NavigationState, NavigationStateListeners } from './NavigationState';
import { NavigationWrapper } from './NavigationWrapper';
import { Screens } from './Screens';

/**
 * The id is derived from the name, so NEWS gets 'news-id', and showing a screen again reuses its
 * entry in the trail.
 */
const appear = (componentName: string, passProps?: object, state = 'APP' as const) =>
  NavigationState.handleComponentDidAppear(
    { componentId: `${componentName}-id`, componentName, passProps: { ...passProps } },
    state,
  );

it('tracks visible screens and ignores app chrome', async () => {
  const { getTracked } = await setupTestNavigation();
  const addPoint = jest.spyOn(ReviewManager, 'addPoint').mockResolvedValue();
  appear(Screens.CUSTOM_SECTION, { section: 'fights' });
  // Sets the flag that the next tracked screen consumes: PLAYLIST is reported as backwards, NEWS
  // after it is not.
  NavigationWrapper.withBackwardsNavigation();
  appear(Screens.PLAYLIST);
  // All three are in the ignored set, so they must neither become the previous screen of NEWS nor
  // add a review point.
  for (const chrome of [Screens.TOAST, Screens.ACTION_SHEET, Screens.SPLASH]) appear(chrome);
  appear(Screens.NEWS);

  expect(NavigationState.componentId).toBe('news-id');
  expect(NavigationState.prevComponentName).toBe(Screens.PLAYLIST);
  expect(addPoint).toHaveBeenCalledTimes(3);
  expect(getTracked('navigation.general')).toMatchObject([
    { currentView: 'fights', isBackwardsNavigation: false },
    { previousView: 'fights', currentView: 'playlist', isBackwardsNavigation: true },
    { previousView: 'playlist', currentView: 'news', isBackwardsNavigation: false },
  ]);
});

it('falls back to the screen below an overlay that failed', async () => {
  await setupTestNavigation();
  appear(Screens.NEWS);
  // The navigationType prop is what marks the entry as an overlay, which may leave the trail when
  // it disappears.
  appear(Screens.PROMO_POPUP, { navigationType: 'overlay' });
  expect(NavigationState.componentId).toBe('promoPopup-id');
  // The popup is removed from the trail, while NEWS, a regular screen, stays in it after
  // disappearing. The current id is therefore 'news-id' both times.
  for (const componentName of [Screens.PROMO_POPUP, Screens.NEWS]) {
    const componentId = `${componentName}-id`;
    NavigationState.handleComponentDidDisappear({ componentId, componentName });
    expect(NavigationState.componentId).toBe('news-id');
  }
});

it('emits STACK_READY once per app state, when its first screen appears', () => {
  const received = jest.fn();
  const { STACK_READY } = NavigationStateListeners;
  const subscription = NavigationState.addEventListener(STACK_READY, received);
  const show = (name: string, state: 'LOGIN' | 'APP') =>
    NavigationState.handleComponentDidAppear({ componentId: name, componentName: name }, state);
  // The splash screen returns before the app state is compared, so LOGIN still counts as a new
  // state when the login screen appears.
  show(Screens.SPLASH, 'LOGIN');
  expect(received).not.toHaveBeenCalled();
  show(Screens.LOGIN, 'LOGIN');
  show(Screens.REGISTER, 'LOGIN');
  show(Screens.HOME, 'APP');
  // One call for LOGIN and one for APP; REGISTER appeared in a state that was already stored.
  expect(received).toHaveBeenCalledTimes(2);
  subscription.remove();
  // Going back to LOGIN changes the state again and would emit, so an unchanged count proves that
  // the listener is gone.
  show(Screens.LOGIN, 'LOGIN');
  expect(received).toHaveBeenCalledTimes(2);
});

it('hides the mini bar while the side menu is open', async () => {
  const { getFront, getTracked } = await setupTestNavigation();
  appear(Screens.MENU);
  expect(NavigationState.isSideMenuVisible).toBe(true);
  // The menu never enters the trail, so the screen behind it stays current.
  expect(NavigationState.componentId).toBe(getFront()?.id);
  // The menu is recognised by its name, so an id that matches no trail entry is enough.
  NavigationState.handleComponentDidDisappear({ componentId: 'm', componentName: Screens.MENU });
  expect(NavigationState.isSideMenuVisible).toBe(false);
  expect(getTracked('menu.toggle')).toHaveLength(2);
});

it('tracks only the tabs of the current root', async () => {
  await setupTestNavigation([Screens.HOME, Screens.NEWS]);
  // The second root must replace the tabs of the first. If they were appended, HOME would stay at
  // index 0 and index 2 would have an entry.
  const { getTracked } = await setupTestNavigation([Screens.NEWS, Screens.HOME]);
  expect(NavigationState.getBottomTabScreen(0)).toBe(Screens.NEWS);
  expect(NavigationState.getBottomTabComponentId(2)).toBeUndefined();
  expect(NavigationState.getBottomTabComponentId(-1)).toBeUndefined();
  NavigationState.setActiveBottomTabIndex(1);
  expect(NavigationState.activeBottomTabStackId).toBe('BottomTabsStack_1');
  expect(getTracked('menu.click')).toEqual([
    { id: 'BottomTabsStack_1', itemName: 'home', menuType: 'BOTTOM', type: 'SECTION' },
  ]);
});

it('runs the app start callback once, even if it registers another', () => {
  const second = jest.fn();
  // The callback is cleared before it runs, so the one registered from inside it survives until
  // the next call.
  NavigationState.setAppStartCb(() => NavigationState.setAppStartCb(second));
  NavigationState.handleAppStartCb();
  expect(second).not.toHaveBeenCalled();
  NavigationState.handleAppStartCb();
  NavigationState.handleAppStartCb();
  expect(second).toHaveBeenCalledTimes(1);
});

it('notifies store subscribers whenever a pending prompt changes', async () => {
  await setupTestNavigation();
  jest.spyOn(AnalyticsManager, 'track').mockReturnValue(undefined);
  const alert = jest.spyOn(dialog, 'alert').mockReturnValue();
  const received = jest.fn();
  const stop = store.subscribe(received);
  NavigationState.setShouldShowAdobeProviderPrompt(true);
  NavigationState.setShouldShowUserProfileInit(true);
  NavigationState.setShouldShowUserProfileSelect(true);
  expect(alert).not.toHaveBeenCalled();
  NavigationState.setShouldShowAppNotSupported(true);
  expect(alert).toHaveBeenCalledTimes(1);
  // One notification per setter, including the one that also opens an alert.
  expect(received).toHaveBeenCalledTimes(4);
  expect(NavigationState.getShouldShowUserProfileSelect()).toBe(true);
  stop();
});

it('ends only the video session with the given id', () => {
  const id = NavigationState.generateSessionId();
  expect(NavigationState.generateSessionId()).not.toBe(id);
  NavigationState.setSessionId(7);
  // 5 isn't the current id, so session 7 goes on; removing 7 then resets the id to 0.
  NavigationState.removeSessionId(5);
  expect(NavigationState.currentVideoSessionId).toBe(7);
  NavigationState.removeSessionId(7);
  expect(NavigationState.currentVideoSessionId).toBe(0);
});
