import { Dimensions } from 'react-native';
import { windowInsets } from '#/platform/safeArea';
import { Corners, PlayerDisplayType } from '../config/vocabulary';
import { getFrame } from './geometry';

it.each([
  ['includes the system bars, as from Android 15', 800, 728],
  ['excludes the system bars', 728, 728],
  ['shares the screen with another app', 400, 328],
])('fits the embedded player between the bars when the window %s', (_name, height, expected) => {
  const screen = { width: 400, height: 800, scale: 2, fontScale: 1 };
  Dimensions.set({ screen, window: { ...screen, height } });
  // A process that was started by a push message learns the insets after this module has loaded.
  windowInsets.set({ top: 24, right: 0, bottom: 48, left: 0 });
  const placement = { corner: Corners.BOTTOM_RIGHT, hasBottomTabs: true };
  expect(getFrame(PlayerDisplayType.EMBEDDED, placement).height).toBe(expected);
});
