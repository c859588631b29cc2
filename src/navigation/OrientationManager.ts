import { isAndroid, isIos, isTablet } from '#/base/deviceType';
import { eventBus } from '#/base/eventBus';
import type { Subscription } from '#/lib/Subscription';
import { appState } from '#/platform/appState';
import type { ScreenOptions } from '#/platform/navigation/types';
import { orientation as device } from '#/platform/orientation';
import { type OrientationLock, Orientations } from '#/platform/orientation/types';
import { statusBar } from '#/platform/statusBar';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { NavigationWrapper } from './NavigationWrapper';
import { LandscapeSides, NavigationOrientations } from './orientations';
import { STATUS_BAR_HIDDEN, STATUS_BAR_VISIBLE } from './presets';

const ORIENTATION_CHANGE = 'OrientationChange';
const { LANDSCAPE, PORTRAIT } = NavigationOrientations;

export interface OrientationEvent {
  isFullScreen: boolean;
  landscapeSide?: LandscapeSides;
  orientation: NavigationOrientations;
  /** The user rotated the device. */
  isDeviceRotation: boolean;
  isLandscape: boolean;
  /** The change ends a session. */
  shouldReset: boolean;
}

export interface OrientationSession {
  componentId: string;
  orientation: NavigationOrientations;
  isFullScreen?: boolean;
  /** If omitted, the previous session's value is kept. */
  enableRotation?: boolean;
  /** Runs after every orientation lock in the session. */
  onSuccess?: () => void;
}

interface LockRequest {
  componentId: string;
  orientation: NavigationOrientations;
  isFullScreen?: boolean;
  landscapeSide?: LandscapeSides;
  shouldReset?: boolean;
  isDeviceRotation?: boolean;
}

type Listener = (event: OrientationEvent) => void;

/** Device orientations that are neither portrait nor landscape, and are ignored. */
const UNCLEAR = new Set<Orientations>([
  Orientations.FACE_DOWN,
  Orientations.FACE_UP,
  Orientations.UNKNOWN,
]);
const SIDEWAYS = new Set<Orientations>([Orientations.LANDSCAPE_LEFT, Orientations.LANDSCAPE_RIGHT]);

const doesTabletRotate = () => isTablet && SupportedFeatures.dynamic.enableTabletRotation;
const isInForeground = () => appState.current !== 'background';

function getLock(
  orientation: NavigationOrientations,
  side: LandscapeSides | undefined,
): OrientationLock {
  if (orientation === PORTRAIT) return 'portrait';
  if (!side) return 'landscape';
  return side === LandscapeSides.LEFT ? 'landscapeLeft' : 'landscapeRight';
}

/**
 * The single owner of the UI orientation, which only changes while a video component holds a
 * session.
 */
export class OrientationManager {
  private static session: OrientationSession | undefined;
  private static enableAutoRotate = true;
  private static orientation: NavigationOrientations = PORTRAIT;
  private static deviceSubscription: Subscription | undefined;
  private static readonly listeners = new Map<Listener, Subscription>();

  static isFullScreen = false;

  static get isSessionActive(): boolean {
    return OrientationManager.session !== undefined;
  }

  static canDeviceRotate(): boolean {
    return !isTablet || doesTabletRotate();
  }

  static canAutoRotate(): boolean {
    return OrientationManager.enableAutoRotate && OrientationManager.canDeviceRotate();
  }

  static enableAutoRotation(isEnabled: boolean): void {
    OrientationManager.enableAutoRotate = isEnabled;
  }

  static isPortrait(): boolean {
    return OrientationManager.orientation === PORTRAIT;
  }

  static isLandscape(): boolean {
    return OrientationManager.orientation === LANDSCAPE;
  }

  static isMobileLandscape(): boolean {
    return OrientationManager.isLandscape() && !isTablet;
  }

  /** Only records the value; doesn't rotate. */
  static setOrientation(isLandscape: boolean): void {
    OrientationManager.orientation = isLandscape ? LANDSCAPE : PORTRAIT;
  }

  /** Only tablets with rotation enabled query the device; the others have a fixed default. */
  static get currentOrientationPromise(): Promise<NavigationOrientations> {
    if (!doesTabletRotate()) return Promise.resolve(isTablet ? LANDSCAPE : PORTRAIT);
    return device.read().then(held => {
      if (UNCLEAR.has(held)) return OrientationManager.orientation;
      return SIDEWAYS.has(held) ? LANDSCAPE : PORTRAIT;
    });
  }

  static startSession(session: OrientationSession): void {
    const { componentId, orientation, isFullScreen, enableRotation } = session;
    OrientationManager.session = session;
    OrientationManager.lock({ componentId, isFullScreen, orientation });
    if (enableRotation !== undefined) OrientationManager.enableAutoRotate = enableRotation;
    if (!OrientationManager.canAutoRotate()) return;
    OrientationManager.deviceSubscription?.remove();
    OrientationManager.deviceSubscription = device.addListener(
      OrientationManager.handleOrientationChange,
    );
  }

  /**
   * Ends only the component's own session: another may have replaced it, even while the device
   * orientation is being read. A session without rotation stays open until the next one.
   */
  static async endSession(componentId: string): Promise<void> {
    const { session } = OrientationManager;
    if (session?.componentId !== componentId) return;
    const orientation = await OrientationManager.currentOrientationPromise;
    if (session !== OrientationManager.session) return;
    OrientationManager.lock({ componentId, orientation, shouldReset: true });
    if (!OrientationManager.canAutoRotate()) return;
    if (doesTabletRotate()) {
      NavigationWrapper.mergeOptions(componentId, {
        layout: {
          orientation: ['sensor', 'landscape', 'portrait'],
          ...(isIos && { homeIndicatorAutoHidden: false }),
        },
        navigationBar: { visible: true },
        ...STATUS_BAR_VISIBLE,
      });
      device.unlock();
    }
    OrientationManager.deviceSubscription?.remove();
    OrientationManager.deviceSubscription = undefined;
    OrientationManager.session = undefined;
  }

  static lock(request: LockRequest): void {
    if (!OrientationManager.session) return;
    const { componentId, orientation, landscapeSide } = request;
    const { isFullScreen = false, shouldReset = false, isDeviceRotation = false } = request;
    const showsBars = shouldReset || orientation === PORTRAIT || !isFullScreen;

    // Update the state first, so that listeners read the new values.
    OrientationManager.orientation = orientation;
    OrientationManager.updateStatusBar(componentId, showsBars && isInForeground(), orientation);
    OrientationManager.isFullScreen = isFullScreen;
    eventBus.emit(ORIENTATION_CHANGE, {
      isFullScreen,
      landscapeSide,
      orientation,
      isDeviceRotation,
      isLandscape: orientation === LANDSCAPE,
      shouldReset,
    } satisfies OrientationEvent);
    OrientationManager.session.onSuccess?.();
    if (OrientationManager.canDeviceRotate()) device.lock(getLock(orientation, landscapeSide));
  }

  /** Toggles the orientation; landscape always means full screen. */
  static flip(componentId: string, landscapeSide?: LandscapeSides, isDeviceRotation = false): void {
    if (!OrientationManager.canAutoRotate()) return;
    const orientation = OrientationManager.isPortrait() ? LANDSCAPE : PORTRAIT;
    const isFullScreen = orientation === LANDSCAPE;
    OrientationManager.lock({
      componentId,
      landscapeSide,
      isDeviceRotation,
      isFullScreen,
      orientation,
    });
  }

  /** For the player's full-screen button: each press toggles the orientation. */
  static setFullScreen(componentId: string): void {
    OrientationManager.flip(componentId);
  }

  static getStatusBarOptions(isVisible: boolean): ScreenOptions {
    return isVisible ? STATUS_BAR_VISIBLE : STATUS_BAR_HIDDEN;
  }

  static updateStatusBar(
    componentId: string,
    isVisible: boolean,
    orientation: NavigationOrientations = OrientationManager.orientation,
  ): void {
    // On iPhone the screen options are enough.
    if (isTablet || isAndroid) statusBar.setVisible(isVisible, 'fade');
    NavigationWrapper.mergeOptions(componentId, {
      ...(isIos && { layout: { orientation: [orientation], homeIndicatorAutoHidden: !isVisible } }),
      navigationBar: { visible: isVisible },
      ...OrientationManager.getStatusBarOptions(isVisible),
    });
  }

  static refreshStatusBar(componentId: string): void {
    const showsBars = OrientationManager.isPortrait() || !OrientationManager.isFullScreen;
    OrientationManager.updateStatusBar(componentId, showsBars && isInForeground());
  }

  static startListener(listener: Listener): Subscription {
    OrientationManager.endListener(listener);
    const subscription = eventBus.on(ORIENTATION_CHANGE, listener);
    OrientationManager.listeners.set(listener, subscription);
    return subscription;
  }

  static endListener(listener: Listener): void {
    OrientationManager.listeners.get(listener)?.remove();
    OrientationManager.listeners.delete(listener);
  }

  static readonly handleOrientationChange = (held: Orientations): void => {
    const isUsable = !UNCLEAR.has(held) && held !== Orientations.PORTRAIT_UPSIDEDOWN;
    const { session } = OrientationManager;
    if (!session || !OrientationManager.canAutoRotate() || !isUsable) return;
    if (SIDEWAYS.has(held) === OrientationManager.isLandscape()) return;
    const side = held === Orientations.LANDSCAPE_RIGHT ? LandscapeSides.RIGHT : LandscapeSides.LEFT;
    OrientationManager.flip(session.componentId, side, true);
  };
}
