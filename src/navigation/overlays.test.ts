import { AppActions } from '#/base/state/app/actions';
import { ConnectionStateActions } from '#/base/state/connection/actions';
import { dispatch } from '#/base/store';
import { PromoActions } from '#/flows/promo/actions';
import { launchScreen } from '#/platform/launchScreen';
import { host, navigation } from '#/platform/navigation';
import { VideoActions } from '#/player/video/actions';
import { settle, setupTestNavigation } from '#/testing/setupTestNavigation';
import { ComponentIds } from './ComponentIds';
import { NavigationState } from './NavigationState';
import { navigate } from './navigate';
import { navigateToVideo } from './navigateToVideo';
import {
  dismissOverlay,
  hideSplashOverlay,
  showPromoPopUp,
  showReviewPopUp,
  showSplashScreen,
  showToast,
  showTooltip,
  showUndoOverlay,
  showUserReviewForm,
  showVideoOverlay,
} from './overlays';
import { Screens } from './Screens';
import { verifyConnectionState } from './verifyConnectionState';

const open = async () => {
  const test = await setupTestNavigation();
  dispatch(AppActions.update({ showSplashRoot: false, showSplashOverlay: false }));
  return test;
};

afterEach(() => jest.useRealTimers());

it('shows one toast at a time and leaves the screen below interactive', async () => {
  const { getOverlays, getOptions } = await open();
  showToast({ message: 'Saved' });
  showToast({ message: 'Saved again' });
  await settle();
  const [toast, ...others] = getOverlays();
  expect(others).toEqual([]);
  expect(toast).toMatchObject({
    name: Screens.TOAST,
    props: { message: 'Saved', duration: 'LONG', navigationType: 'overlay' },
  });
  expect(getOptions(toast?.id ?? '')?.overlay?.interceptTouchOutside).toBe(false);
});

it('restores the screen below an overlay as current, unless the user has navigated away', async () => {
  const { getFront, getOverlays } = await open();
  const below = getFront()?.id ?? '';
  showTooltip({ text: 'Swipe' });
  await settle();
  const tooltip = getOverlays()[0]?.id ?? '';
  expect(NavigationState.componentId).toBe(tooltip);
  dismissOverlay(tooltip);
  expect(NavigationState.componentId).toBe(below);
  await settle();

  showUndoOverlay(jest.fn());
  await settle();
  const snackbar = getOverlays()[0]?.id ?? '';
  navigate({ componentId: below, screen: Screens.NEWS });
  await settle();
  dismissOverlay(snackbar);
  await settle();
  expect(getOverlays()).toEqual([]);
  expect(NavigationState.componentId).toBe(getFront()?.id);
});

it('resolves the underlying screen through stacked overlays', async () => {
  const { getFront, getOverlays } = await open();
  const below = getFront()?.id ?? '';
  for (const count of [1, 2]) showUndoOverlay(jest.fn(), count);
  await settle();
  expect(NavigationState.isBottomTabShown).toBe(true);
  const [lower = '', upper = ''] = getOverlays().map(overlay => overlay?.id);
  dismissOverlay(upper);
  expect(NavigationState.componentId).toBe(lower);
  dismissOverlay(lower);
  expect(NavigationState.componentId).toBe(below);

  navigate({ componentId: below, screen: Screens.NEWS });
  await settle();
  expect(NavigationState.isBottomTabShown).toBe(false);
});

it('shows the splash once, even while another overlay is opening', async () => {
  const { getOverlays, getAppFlags } = await open();
  showToast({ message: 'Saved' });
  jest.useFakeTimers();
  const shown = jest.fn();
  void showSplashScreen({ animateIn: true }).then(shown);
  await jest.advanceTimersByTimeAsync(440);
  expect(shown).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(20);
  expect(shown).toHaveBeenCalledTimes(1);
  void showSplashScreen({ animateIn: true }).then(shown);
  await jest.advanceTimersByTimeAsync(20);
  expect(shown).toHaveBeenCalledTimes(2);
  expect(getOverlays().map(overlay => overlay?.id)).toContain(ComponentIds.SPLASH_OVERLAY);
  showPromoPopUp();
  await jest.advanceTimersByTimeAsync(20);
  expect(getOverlays()).toHaveLength(2);

  const hide = jest.spyOn(launchScreen, 'hide').mockReturnValue();
  hideSplashOverlay(10);
  expect(getAppFlags().showSplashOverlay).toBe(true);
  await jest.advanceTimersByTimeAsync(80);
  expect(getAppFlags().showSplashOverlay).toBe(false);
  expect(hide).toHaveBeenCalledTimes(1);
});

const offerPromo = () => {
  dispatch(PromoActions.fetchPromoFulfilled({ id: 7, title: 'Fight night' } as never));
  showPromoPopUp();
};

it('defers a promo until the video has closed, and drops it if it is gone by then', async () => {
  const { getOverlays } = await open();
  await showVideoOverlay();
  const setBlocking = (interceptTouchOutside: boolean) =>
    navigation.mergeOptions(ComponentIds.VIDEO_OVERLAY, { overlay: { interceptTouchOutside } });
  const watchUntil = async (end: () => void) => {
    navigateToVideo('home', { id: 42, type: 'VOD' });
    await setBlocking(true);
    offerPromo();
    await settle();
    end();
    dispatch(VideoActions.resetCurrentVideo());
    await settle();
    expect(getOverlays()).toHaveLength(1);
    await setBlocking(false);
    await settle();
  };
  await watchUntil(() => dispatch(PromoActions.empty()));
  expect(getOverlays()).toHaveLength(1);
  await watchUntil(() => {});
  expect(getOverlays()).toMatchObject([{}, { name: Screens.PROMO_POPUP }]);
});

it.each([
  ['pop-up', showReviewPopUp, () => dismissOverlay(host.tree.overlays.get()[0]?.id ?? '')],
  ['form', () => showUserReviewForm({}), () => host.goBack()],
])('opens a promo only once a %s has closed', async (_name, show, close) => {
  const { getOverlays } = await open();
  show();
  await settle();
  const before = getOverlays();
  offerPromo();
  await settle();
  expect(getOverlays()).toEqual(before);
  close();
  await settle();
  expect(getOverlays()).toMatchObject([{ name: Screens.PROMO_POPUP }]);
});

it('mounts one new player host for each main root', async () => {
  const { getOverlays } = await open();
  await showVideoOverlay();
  await showVideoOverlay();
  expect(getOverlays()).toEqual([
    { id: 'VIDEO_OVERLAY', name: 'videoOverlay', props: { navigationType: 'overlay' } },
  ]);
});

it('blocks sign-in while offline with a label key that the alert recognises', async () => {
  await open();
  expect(verifyConnectionState).not.toThrow();
  const network = { type: 'none', isConnected: false, isInternetReachable: false } as const;
  dispatch(ConnectionStateActions.updateNetwork(network));
  expect(verifyConnectionState).toThrow('unfortunatelyYouAreOffline');
});
