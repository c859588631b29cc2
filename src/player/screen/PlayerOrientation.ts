import { OrientationManager } from '#/navigation/OrientationManager';
import { NavigationOrientations } from '#/navigation/orientations';
import { isHeldInLandscape } from './isHeldInLandscape';

interface PlayerOrientationParams {
  componentId: string;
  /** The player supports only full screen. */
  fullScreenOnly: boolean;
  isFullScreen: boolean;
  /** The player is part of a tablet's page, which it must not cover just for being in landscape. */
  staysInline?: boolean;
}

/** Allows screen rotation while the player covers the screen. */
export class PlayerOrientation {
  private isActive = false;
  private ending: Promise<void> | undefined;

  constructor(private readonly onTurned: () => void) {}

  async start({
    componentId,
    fullScreenOnly,
    isFullScreen,
    staysInline = false,
  }: PlayerOrientationParams): Promise<void> {
    if (this.isActive) return;
    this.isActive = true;
    await this.ending;
    const isLandscape = fullScreenOnly || isFullScreen || (await isHeldInLandscape());
    // The player may have closed while the orientation was being read.
    if (!this.isActive) return;
    OrientationManager.startSession({
      componentId,
      enableRotation: !fullScreenOnly,
      isFullScreen: isLandscape && !staysInline,
      orientation: isLandscape ? NavigationOrientations.LANDSCAPE : NavigationOrientations.PORTRAIT,
      onSuccess: this.onTurned,
    });
  }

  async end(componentId: string): Promise<void> {
    if (!this.isActive) return;
    this.isActive = false;
    this.ending = OrientationManager.endSession(componentId);
    await this.ending;
  }
}
