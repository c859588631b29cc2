import { unbuilt } from '#/app/unbuilt';

export interface SplashInputs {
  animateIn?: boolean;
  animateOut?: boolean;
  animateSplashLogo?: boolean;
}

export interface ToastRequest {
  message: string;
  duration?: 'SHORT' | 'LONG' | 'PERSISTENT';
  icon?: string;
  onClose?: () => void;
  shouldShowClose?: boolean;
}

export function showToast(_request: ToastRequest): void {
  unbuilt('showToast');
}

export function showPromoPopUp(): void {
  unbuilt('showPromoPopUp');
}

export function showSplashScreen(_props?: SplashInputs): Promise<void> {
  return unbuilt('showSplashScreen');
}

export function hideSplashOverlay(_delay?: number): void {
  unbuilt('hideSplashOverlay');
}

export function hideNativeSplashScreen(): void {
  unbuilt('hideNativeSplashScreen');
}

export function showOfflineAlert(): void {
  unbuilt('showOfflineAlert');
}

/** Opens a link in the in-app browser or through the system; false when it can't be opened. */
export function openLink(
  _componentId: string,
  _passProps: { link?: string; incognito?: boolean },
  _external?: boolean,
): Promise<boolean> {
  return unbuilt('openLink');
}
