import type { PhoneWindow } from './layout/devices';
import { nodeRealm } from './nodeRealm';

/** The phone that runs the app now. The device's mocks change it, and NativeScreen follows. */
export const phone = {
  device: nodeRealm.getDevice(),
  isLandscape: false,
  isStatusBarHidden: false,
  isNavigationBarHidden: false,
  /** Counts whatever the layout depends on, such as React's commits and animated values. */
  changeCount: 0,
};

export function getWindow(): PhoneWindow {
  const { device, isLandscape, isStatusBarHidden, isNavigationBarHidden } = phone;
  const window = isLandscape ? device.landscape : device.portrait;
  const insets = { ...window.insets };
  if (isStatusBarHidden && !device.hasNotch) insets.top = 0;
  if (isNavigationBarHidden && device.platform === 'android') {
    Object.assign(insets, { bottom: 0, right: 0 });
  }
  return { ...window, insets };
}

/** What the system reports when the process starts. */
export function getInitialWindow() {
  const { device } = phone;
  if (device.hasNoWindow) return null;
  const { insets, ...size } = device.isHeldSideways ? device.landscape : device.portrait;
  return { insets, frame: { x: 0, y: 0, ...size } };
}
