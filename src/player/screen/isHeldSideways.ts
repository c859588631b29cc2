import { OrientationManager } from '#/navigation/OrientationManager';
import { NavigationOrientations } from '#/navigation/orientations';

/** How the device is held; one that doesn't tell is held as the interface stands. */
export async function isHeldSideways(): Promise<boolean> {
  const orientation = await OrientationManager.currentOrientationPromise;
  return orientation === NavigationOrientations.LANDSCAPE;
}
