import {
  getOrientationAsync,
  OrientationLock as Lock,
  lockAsync,
  Orientation,
  unlockAsync,
} from 'expo-screen-orientation';
import { listenToTilt } from './tilt';
import { type OrientationLock, type OrientationModule, Orientations } from './types';

// The OS reports the interface orientation, whose landscape sides are the opposite of the device's.
const ORIENTATIONS: Record<Orientation, Orientations> = {
  [Orientation.UNKNOWN]: Orientations.UNKNOWN,
  [Orientation.PORTRAIT_UP]: Orientations.PORTRAIT,
  [Orientation.PORTRAIT_DOWN]: Orientations.PORTRAIT_UPSIDEDOWN,
  [Orientation.LANDSCAPE_LEFT]: Orientations.LANDSCAPE_RIGHT,
  [Orientation.LANDSCAPE_RIGHT]: Orientations.LANDSCAPE_LEFT,
};

const LOCKS: Record<OrientationLock, Lock> = {
  portrait: Lock.PORTRAIT_UP,
  landscape: Lock.LANDSCAPE,
  landscapeLeft: Lock.LANDSCAPE_RIGHT,
  landscapeRight: Lock.LANDSCAPE_LEFT,
};

function quietly(change: Promise<void>): void {
  change.catch(() => {});
}

export const orientation: OrientationModule = {
  read: () =>
    getOrientationAsync().then(
      held => ORIENTATIONS[held],
      () => Orientations.UNKNOWN,
    ),
  addListener: listenToTilt,
  lock: lock => quietly(lockAsync(LOCKS[lock])),
  unlock: () => quietly(unlockAsync()),
};
