import { AppActions } from '#/app/state/app/actions';
import { ConnectionStateActions } from '#/app/state/connection/actions';
import { dispatch } from '#/app/store';
import { PromoActions } from '#/flows/promo/actions';
import { dialog } from '#/platform/dialog';
import { launchScreen } from '#/platform/launchScreen';
import { links } from '#/platform/links';
import { VideoActions } from '#/player/video/actions';
import { ComponentIds } from './ComponentIds';
import { NavigationState } from './NavigationState';
import { navigate } from './navigate';
import { navigateToVideo } from './navigateToVideo';
import { openTestNavigation, settle } from './openTestNavigation';
import {
  dismissOverlay,
  hideSplashOverlay,
  openLink,
  showPromoPopUp,
  showSplashScreen,
  showToast,
  showTooltip,
  showUndoOverlay,
  showVideoOverlay,
} from './overlays';
import { Screens } from './Screens';
import { verifyConnectionState } from './verifyConnectionState';

const open = async () => {
  const test = await openTestNavigation();
  dispatch(AppActions.update({ showSplashRoot: false, showSplashOverlay: false }));
  return test;
};

it('shows one short message at a time, which leaves the screen below in reach', async () => {
  const { getOverlays, getOptions } = await open();
  showToast({ message: 'Saved' });
  showUndoOverlay(jest.fn());
  await settle();
  const [toast, ...others] = getOverlays();
  expect(others).toEqual([]);
  expect(toast).toMatchObject({
    name: Screens.TOAST,
    inputs: { message: 'Saved', duration: 'LONG', navigationType: 'overlay' },
  });
  expect(getOptions(toast?.id ?? '')?.overlay?.interceptTouchOutside).toBe(false);
});

it('makes the screen below an overlay current again, unless the user has moved on', async () => {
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

it('finds its way down through overlays that lie above each other', async () => {
  const { getFront, getOverlays } = await open();
  const below = getFront()?.id ?? '';
  for (const count of [1, 2]) {
    showUndoOverlay(jest.fn(), count);
    await settle();
    expect(NavigationState.isBottomTabShown).toBe(true);
  }
  const [lower = '', upper = ''] = getOverlays().map(overlay => overlay?.id);
  dismissOverlay(upper);
  expect(NavigationState.componentId).toBe(lower);
  dismissOverlay(lower);
  expect(NavigationState.componentId).toBe(below);

  navigate({ componentId: below, screen: Screens.NEWS });
  await settle();
  expect(NavigationState.isBottomTabShown).toBe(false);
});

it('raises the splash even while another overlay is on its way, and once', async () => {
  const { getOverlays, getAppFlags } = await open();
  showToast({ message: 'Saved' });
  const started = Date.now();
  await showSplashScreen({ animateIn: true });
  expect(Date.now() - started).toBeGreaterThanOrEqual(440);
  await showSplashScreen({ animateIn: true });
  expect(Date.now() - started).toBeLessThan(800);
  expect(getOverlays().map(overlay => overlay?.id)).toContain(ComponentIds.SPLASH_OVERLAY);
  showPromoPopUp();
  await settle();
  expect(getOverlays()).toHaveLength(2);

  const hide = jest.spyOn(launchScreen, 'hide').mockReturnValue();
  hideSplashOverlay(10);
  expect(getAppFlags().showSplashOverlay).toBe(true);
  await new Promise(resolve => setTimeout(resolve, 80));
  expect(getAppFlags().showSplashOverlay).toBe(false);
  expect(hide).toHaveBeenCalledTimes(1);
});

it('keeps a notice back until the video is closed, and for good when it is gone by then', async () => {
  const { getOverlays } = await open();
  const watchUntil = async (end: () => void) => {
    dispatch(PromoActions.fetchPromoFulfilled({ id: 7, title: 'Fight night' } as never));
    navigateToVideo('home', { id: 42, type: 'VOD' });
    showPromoPopUp();
    await settle();
    expect(getOverlays()).toEqual([]);
    end();
    dispatch(VideoActions.resetCurrentVideo());
    await settle();
  };
  await watchUntil(() => dispatch(PromoActions.empty()));
  expect(getOverlays()).toEqual([]);
  await watchUntil(() => {});
  expect(getOverlays()).toMatchObject([{ name: Screens.PROMO_POPUP }]);
});

it('gives every main root one new player host', async () => {
  const { getOverlays } = await open();
  await showVideoOverlay();
  await showVideoOverlay();
  expect(getOverlays()).toEqual([
    { id: 'VIDEO_OVERLAY', name: 'videoOverlay', inputs: { navigationType: 'overlay' } },
  ]);
});

describe('a link', () => {
  const openOutside = jest.spyOn(links, 'open').mockResolvedValue();
  const canOpen = jest.spyOn(links, 'canOpen').mockResolvedValue(true);
  const alert = jest.spyOn(dialog, 'alert').mockReturnValue();
  beforeEach(() => jest.clearAllMocks());

  it('of the web opens in the application, or outside when asked to', async () => {
    const { getFront } = await open();
    const link = ' https://example.com/a\n';
    await expect(openLink('home', { link, incognito: true })).resolves.toBe(true);
    await settle();
    expect(getFront()).toMatchObject({
      name: Screens.WEB_BROWSER,
      inputs: { link: 'https://example.com/a', incognito: true, navigationType: 'modal' },
    });
    expect(openOutside).not.toHaveBeenCalled();
    await expect(openLink('home', { link }, true)).resolves.toBe(true);
    expect(openOutside).toHaveBeenCalledWith('https://example.com/a');
  });

  it.each([
    'javascript:alert(1)',
    ' JavaScript:alert(1)',
    'java\tscript\n:alert(1)',
    '\u0001javascript:alert(1)',
    'data:text/html,<script>alert(1)</script>',
    'vbscript:x',
    'blob:https://example.com/1',
    'FILE:///etc/passwd',
  ])('that would run or read something is refused: %j', async link => {
    await expect(openLink('home', { link })).resolves.toBe(false);
    await expect(openLink('home', { link }, true)).resolves.toBe(false);
    expect(openOutside).not.toHaveBeenCalled();
    expect(alert).toHaveBeenCalledTimes(2);
  });

  it('that nothing opens is called invalid; one that is missing is passed over', async () => {
    await expect(openLink('home', { link: 'mailto:a@example.com' })).resolves.toBe(true);
    canOpen.mockRejectedValueOnce(new Error('no such scheme'));
    await expect(openLink('home', { link: 'club://x' })).resolves.toBe(false);
    expect(alert).toHaveBeenCalledTimes(1);
    await expect(openLink('home', { link: ' ' })).resolves.toBe(false);
    expect(alert).toHaveBeenCalledTimes(1);
  });
});

it('stops a sign-in while offline, in words that the alert knows', async () => {
  await open();
  expect(verifyConnectionState).not.toThrow();
  const network = { type: 'none', isConnected: false, isInternetReachable: false } as const;
  dispatch(ConnectionStateActions.updateNetwork(network));
  expect(verifyConnectionState).toThrow('unfortunatelyYouAreOffline');
});
