import { nodeRealm } from './nodeRealm';

/** The phone that runs the app now. The device's mocks change it and NativeScreen follows. */
export const phone = {
  device: nodeRealm.device,
  isLandscape: false,
  /** Which way the app's lock, or else the viewer's hand, turns the screen. */
  wantsLandscape: false,
};

/** What the system reports when the process starts. */
export function getInitialWindow() {
  const { device } = phone;
  if (device.hasNoWindow) return null;
  const { insets, ...size } = device.isHeldSideways ? device.landscape : device.portrait;
  return { insets, frame: { x: 0, y: 0, ...size } };
}
