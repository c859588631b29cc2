import { Accelerometer } from 'expo-sensors';
import { Platform } from 'react-native';
import type { Subscription } from '#/lib/Subscription';
import { Orientations } from './types';

interface Acceleration {
  x: number;
  y: number;
  z: number;
}

const READING_INTERVAL = 250;
/** In g. No axis reaches this between two orientations, which prevents flipping back and forth. */
const TILT_THRESHOLD = 0.8;
/** iOS and Android report acceleration with opposite signs. */
const SIGN = Platform.OS === 'ios' ? -1 : 1;

export function toOrientation(force: Acceleration): Orientations {
  const [x, y, z] = [force.x * SIGN, force.y * SIGN, force.z * SIGN];
  if (Math.abs(z) > TILT_THRESHOLD) return z > 0 ? Orientations.FACE_UP : Orientations.FACE_DOWN;
  if (Math.abs(x) > TILT_THRESHOLD) {
    return x > 0 ? Orientations.LANDSCAPE_LEFT : Orientations.LANDSCAPE_RIGHT;
  }
  if (Math.abs(y) > TILT_THRESHOLD) {
    return y > 0 ? Orientations.PORTRAIT : Orientations.PORTRAIT_UPSIDEDOWN;
  }
  return Orientations.UNKNOWN;
}

/** Detects the device orientation, which the OS doesn't report while the interface is locked. */
export function listenToTilt(listener: (orientation: Orientations) => void): Subscription {
  Accelerometer.setUpdateInterval(READING_INTERVAL);
  let last: Orientations | undefined;
  return Accelerometer.addListener(force => {
    const orientation = toOrientation(force);
    if (orientation === last) return;
    last = orientation;
    listener(orientation);
  });
}
