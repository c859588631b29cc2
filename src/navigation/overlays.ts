import { isE2E } from '#/base/environment';
import { LoggerService } from '#/base/logging/LoggerService';
import { PerformanceMonitor } from '#/base/performance/PerformanceMonitor';
import { AppActions } from '#/base/state/app/actions';
import { AppSelectors } from '#/base/state/app/selectors';
import { dispatch, store } from '#/base/store';
import { SPLASH_FADE_IN_DURATION } from '#/chrome/splash/timing';
import type { SheetComponent } from '#/components/sheets/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { sleep } from '#/lib/sleep';
import { launchScreen } from '#/platform/launchScreen';
import { navigation } from '#/platform/navigation';
import type { ScreenProps } from '#/platform/navigation/types';
import type { UserProfile } from '#/profiles/userProfile/types';
import { ComponentIds } from './ComponentIds';
import { NavigationState } from './NavigationState';
import { NavigationWrapper } from './NavigationWrapper';
import { buildLayout, type CoreNavigateRequest, coreNavigate } from './navigate';
import { Screens } from './Screens';
import { whenFree } from './whenFree';

export interface OverlayRequest {
  screen: string;
  nextComponentId?: string;
  /**
   * Blocks touches outside the overlay's own views from reaching the screens below. Defaults to
   * true.
   */
  interceptTouchOutside?: boolean;
  passProps?: ScreenProps;
}

function toNavigateRequest(request: OverlayRequest): CoreNavigateRequest {
  const { interceptTouchOutside = true, ...move } = request;
  return {
    ...move,
    type: 'overlay',
    options: {
      layout: { backgroundColor: 'transparent' },
      overlay: { interceptTouchOutside, handleKeyboardEvents: true },
    },
  };
}

/** Shows a screen above the current stack; ignored while another overlay is opening. */
export function showOverlay(request: OverlayRequest): void {
  coreNavigate(toNavigateRequest(request));
}

export function dismissOverlay(componentId: string): void {
  NavigationWrapper.dismissOverlay(componentId);
  NavigationState.resetComponentId(componentId);
}

/** Overlays outlive the root, so the next user would find this user's sheets still open. */
export function dismissUserOverlays(): void {
  const kept = [Screens.SPLASH, Screens.VIDEO_OVERLAY, Screens.PERFORMANCE_MONITOR_TOOLBAR];
  void navigation.dismissAllOverlays(kept);
}

// Sheets, toasts and snackbars

/** Shows the component inside a sheet. */
export function showActionSheet(EmbeddedComponent: SheetComponent, props: object = {}): void {
  const passProps = { ...props, animateLayoutChanges: false, EmbeddedComponent };
  showOverlay({ screen: Screens.ACTION_SHEET, passProps });
}

export interface ToastRequest {
  message: string;
  /** Defaults to "LONG". */
  duration?: 'SHORT' | 'LONG' | 'PERSISTENT';
  icon?: string;
  onClose?: () => void;
  shouldShowClose?: boolean;
}

export function showToast(request: ToastRequest): void {
  const { message, duration = 'LONG', icon, onClose, shouldShowClose } = request;
  const passProps = { message, duration, icon, onClose, shouldShowClose };
  showOverlay({ screen: Screens.TOAST, interceptTouchOutside: false, passProps });
}

export function showTooltip(passProps: ScreenProps): void {
  showOverlay({ screen: Screens.TOOLTIP, passProps });
}

/**
 * Offers to undo a removal; `action` undoes it, `callback` runs if it isn't undone. The title tells
 * two removals apart.
 */
export function showUndoOverlay(
  action: () => void,
  count = 1,
  callback?: () => void,
  title?: string,
): void {
  const description = getLabel(LABELS.itemRemoved, { numberOfItems: String(count) });
  const passProps = {
    action,
    actionText: getLabel(LABELS.undo),
    callback,
    description: title ? `${description}: ${title}` : description,
  };
  const snackbar = { screen: Screens.SNACKBAR_OVERLAY, interceptTouchOutside: false, passProps };
  // Without the lock, which would drop the second of two quick removals.
  navigation.showOverlay(buildLayout(toNavigateRequest(snackbar))).catch(payload => {
    LoggerService.logError({ message: 'showUndoOverlay', payload });
    callback?.();
  });
}

// Pop-ups and forms

/** A promo never covers a video or another pop-up: it waits, and may be gone by then. */
export function showPromoPopUp(): void {
  if (isE2E() || AppSelectors.getIsAppLoading(store.getState())) return;
  whenFree(() => {
    if (store.getState().data.promo.id) showOverlay({ screen: Screens.PROMO_POPUP });
  });
}

export function showReviewPopUp(): void {
  if (!isE2E()) showOverlay({ screen: Screens.REVIEW_POPUP });
}

export function showPerformanceMonitorToolbar(): void {
  if (!PerformanceMonitor.isEnabled) return;
  showOverlay({ screen: Screens.PERFORMANCE_MONITOR_TOOLBAR, interceptTouchOutside: false });
}

export function navigateToPreferencesOverlay(profile?: UserProfile): void {
  // The current profile is still the last viewer's.
  if (NavigationState.getShouldShowUserProfileSelect()) return;
  showOverlay({ screen: Screens.PREFERENCES, passProps: { profile, topbarGradient: false } });
}

export function showUserReviewForm(passProps: ScreenProps & { componentId?: string }): void {
  const { componentId } = passProps;
  coreNavigate({ componentId, screen: Screens.REVIEW_USER_FORM, type: 'modal', passProps });
}

// Splash

export interface SplashOptions {
  animateIn?: boolean;
  animateOut?: boolean;
  animateSplashLogo?: boolean;
}

/**
 * Start-up continues only once this overlay is dismissed, so it bypasses the lock that can drop
 * other overlays.
 */
export function showSplashOverlay(props?: SplashOptions): void {
  if (AppSelectors.getState(store.getState()).showSplashOverlay) return;
  dispatch(AppActions.update({ showSplashOverlay: true }));
  const splash = toNavigateRequest({
    screen: Screens.SPLASH,
    nextComponentId: ComponentIds.SPLASH_OVERLAY,
    passProps: { animateIn: false, animateOut: true, animateSplashLogo: false, ...props },
  });
  navigation.showOverlay(buildLayout(splash)).catch(payload => {
    LoggerService.logError({ message: 'showSplashOverlay', payload });
    dispatch(AppActions.update({ showSplashOverlay: false }));
  });
}

/** Covers the app during an app-wide change; resolves once it is covered. */
export async function showSplashScreen(props?: SplashOptions): Promise<void> {
  const { showSplashOverlay: isShown, showSplashRoot } = AppSelectors.getState(store.getState());
  if (isShown || showSplashRoot) return;
  showSplashOverlay(props);
  await sleep(props?.animateIn ? 1.5 * SPLASH_FADE_IN_DURATION : 0);
}

export function hideNativeSplashScreen(): void {
  setTimeout(() => launchScreen.hide(), 50);
}

/** Fades out the splash, which lets start-up continue. */
export function hideSplashOverlay(delay = 0): void {
  const hide = () => {
    if (AppSelectors.getState(store.getState()).showSplashOverlay) {
      dispatch(AppActions.update({ showSplashOverlay: false }));
    }
    hideNativeSplashScreen();
  };
  if (delay) setTimeout(hide, delay);
  else hide();
}

// Player host

/** Makes room for a page or a modal, which a large player would cover. */
export function minimisePlayer(): void {
  navigation
    .updateProps(ComponentIds.VIDEO_OVERLAY, { switchToMiniSize: true })
    .catch(payload => LoggerService.logError({ message: 'minimisePlayer', payload }));
}

export async function dismissVideoOverlay(): Promise<void> {
  try {
    await navigation.dismissOverlay(ComponentIds.VIDEO_OVERLAY);
  } catch {
    // No overlay to dismiss.
  }
}

/** Each main root gets a new player host; this bypasses the lock that can drop other overlays. */
export async function showVideoOverlay(): Promise<void> {
  await dismissVideoOverlay();
  await navigation.showOverlay({
    id: ComponentIds.VIDEO_OVERLAY,
    name: Screens.VIDEO_OVERLAY,
    passProps: { navigationType: 'overlay' },
    options: {
      layout: { backgroundColor: 'transparent' },
      overlay: { interceptTouchOutside: false, handleKeyboardEvents: true },
      animations: { showModal: { enabled: false }, dismissModal: { enabled: false } },
    },
  });
}
