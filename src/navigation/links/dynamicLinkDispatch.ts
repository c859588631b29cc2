import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { LoggerService } from '#/base/logging/LoggerService';
import { AppSelectors } from '#/base/state/app/selectors';
import { store } from '#/base/store';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { getScreenPosition } from '#/platform/navigation/getScreenPosition';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { navigateToInitialAuthScreen } from '#/session/navigation';
import { NavigationState } from '../NavigationState';
import { navigateToScreenOrTab } from '../navigate';
import { minimisePlayer, showToast } from '../overlays';
import { Screens } from '../Screens';
import { getScreenTitle } from '../screenTitles';
import { getRouteInfo } from './getRouteInfo';
import { DeepLinkAction, getRoutes } from './routeNames';
import { toScreenProps } from './toScreenProps';
import type { RouteResult } from './types';

const WIDGET_MARK = '?fromWidget=1';
const WIDGET_OPENED_LIVE = 'widget.open.live';

/** Sign-in parameters are secrets, and an unknown route may be another realm's sign-in path. */
function getTrackedProps(path: string, { route, props }: RouteResult) {
  if (route && !route.isAuthRoute) return { path, ...props };
  const { loginType, clientName } = props;
  const [pathAlone] = path.split('?', 1);
  return { path: pathAlone, ...(loginType && { loginType }), ...(clientName && { clientName }) };
}

function trackLink(path: string, result: RouteResult): void {
  AnalyticsManager.track(`deeplink.${result.name}.opened`, getTrackedProps(path, result));
  if (path.includes(WIDGET_MARK) && result.name === Screens.LIVE) {
    AnalyticsManager.track(WIDGET_OPENED_LIVE, { ...result.props });
  }
}

async function openRoute({ name, route, props }: RouteResult): Promise<void> {
  if (!route) return;
  const givenProps = Object.keys(props).length ? props : undefined;
  if (route.handler) {
    await route.handler(givenProps, NavigationState.componentId);
    return;
  }
  navigateToScreenOrTab(name, {
    title: getScreenTitle(name),
    passProps: givenProps && toScreenProps(givenProps),
  });
}

async function isSignedIn(): Promise<boolean> {
  const { isGuest, isLoggedIn } = await AuthenticationManager.getState();
  return isLoggedIn && !isGuest;
}

function openWhenReady(open: () => Promise<void>): void {
  NavigationState.setAppStartCb(() => {
    open().catch(payload => LoggerService.logError({ message: 'dynamicLinkDispatch', payload }));
  });
}

/** Opens the sign-in screen; the link opens automatically after sign-in. */
function promptSignIn(componentId: string | undefined, open: () => Promise<void>): void {
  showToast({ message: getLabel(LABELS.deeplinkRequiresAuthentication) });
  navigateToInitialAuthScreen({ componentId, showWelcome: false });
  openWhenReady(open);
}

/** Whether the root is about to be replaced, which would discard any screen opened now. */
function isRestarting(): boolean {
  const app = AppSelectors.getState(store.getState());
  if (app.isLoggingIn || app.isLoggingOut || app.isReloading) return true;
  return app.showSplashOverlay && !getScreenPosition(NavigationState.componentId ?? '').isMounted;
}

async function openIfAllowed(result: RouteResult): Promise<void> {
  const isUser = await isSignedIn();
  const { isAuthRoute, requiresUser } = result.route ?? {};
  if (isAuthRoute && isUser) return;
  // Until a profile is chosen the session is the last viewer's, whose screens need the PIN.
  const isChoosingProfile =
    NavigationState.getShouldShowUserProfileSelect() && result.name !== DeepLinkAction.LOGOUT;
  if (isChoosingProfile || isRestarting()) {
    if (result.route) openWhenReady(() => openIfAllowed(result));
    return;
  }
  minimisePlayer();
  const isOpenToGuests = SupportedFeatures.dynamic.enableGuests && !requiresUser;
  if (isAuthRoute || isUser || isOpenToGuests) await openRoute(result);
  else promptSignIn(NavigationState.componentId, () => openRoute(result));
}

/** Settles when the latest sign-in link has been handled. */
let signIn: Promise<unknown> = Promise.resolve();

/** Final handler for all incoming links; `path` has no scheme or host. */
export async function dynamicLinkDispatch(path: string): Promise<void> {
  const names = getRoutes(DependencyManager.getRealmData()?.settings.urlLanguage);
  const result = getRouteInfo(path, names);
  trackLink(path, result);
  // A link that follows a sign-in link is meant for the new user.
  const opened = signIn.then(() => openIfAllowed(result));
  if (result.route?.isAuthRoute) signIn = Promise.allSettled([opened]);
  await opened;
}
