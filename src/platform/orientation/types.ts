import type { Subscription } from '#/lib/Subscription';

/** Device orientation; "left" means the top of the device points left. */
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

export interface OrientationModule {
  /** Never rejects: resolves to UNKNOWN if the orientation is unavailable. */
  read(): Promise<Orientations>;
  /** Listens for device rotation, even while the interface is locked. */
  addListener(listener: (orientation: Orientations) => void): Subscription;
  /** A no-op on devices that can't be locked. */
  lock(lock: OrientationLock): void;
  unlock(): void;
}
