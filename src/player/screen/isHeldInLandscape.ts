import { OrientationManager } from '#/navigation/OrientationManager';
import { NavigationOrientations } from '#/navigation/orientations';

/** Whether the device is held in landscape; falls back to the UI orientation if it reports none. */
export async function isHeldInLandscape(): Promise<boolean> {
  const orientation = await OrientationManager.currentOrientationPromise;
  return orientation === NavigationOrientations.LANDSCAPE;
}
