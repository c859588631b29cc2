import { OrientationManager } from '#/navigation/OrientationManager';
import { NavigationOrientations } from '#/navigation/orientations';
import { isHeldSideways } from './isHeldSideways';

interface PlayerOrientationInputs {
  componentId: string;
  /** The player has no other layout. */
  fullScreenOnly: boolean;
  isFullScreen: boolean;
}

/** Lets the device turn the interface for as long as the player covers it. */
export class PlayerOrientation {
  private isActive = false;
  private ending: Promise<void> | undefined;

  constructor(private readonly onTurned: () => void) {}

  async start({
    componentId,
    fullScreenOnly,
    isFullScreen,
  }: PlayerOrientationInputs): Promise<void> {
    if (this.isActive) return;
    this.isActive = true;
    await this.ending;
    const isLandscape = fullScreenOnly || isFullScreen || (await isHeldSideways());
    // The player may have gone while the device was asked.
    if (!this.isActive) return;
    OrientationManager.startSession({
      componentId,
      enableRotation: !fullScreenOnly,
      isFullScreen: isLandscape,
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
