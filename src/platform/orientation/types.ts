import type { Subscription } from '#/lib/Subscription';

/** How the device is held; "left" means that its top points to the left. */
export const Orientations = {
  FACE_DOWN: 'FACE-DOWN',
  FACE_UP: 'FACE-UP',
  LANDSCAPE_LEFT: 'LANDSCAPE-LEFT',
  LANDSCAPE_RIGHT: 'LANDSCAPE-RIGHT',
  PORTRAIT: 'PORTRAIT',
  PORTRAIT_UPSIDEDOWN: 'PORTRAIT-UPSIDEDOWN',
  UNKNOWN: 'UNKNOWN',
} as const;
export type Orientations = (typeof Orientations)[keyof typeof Orientations];

export type OrientationLock = 'portrait' | 'landscape' | 'landscapeLeft' | 'landscapeRight';

export interface OrientationFacility {
  /** Never rejects: what the device doesn't tell is unknown. */
  read(): Promise<Orientations>;
  /** Hears how the device is turned, also while the interface is locked. */
  addListener(listener: (orientation: Orientations) => void): Subscription;
  /** A device that can't be locked stays as it is. */
  lock(lock: OrientationLock): void;
  unlock(): void;
}
