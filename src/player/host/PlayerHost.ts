import type { SharedValue } from 'react-native-reanimated';
import { withTiming } from 'react-native-reanimated';
import { isAndroid, isTablet } from '#/base/deviceType';
import { LoggerService } from '#/base/logging/LoggerService';
import { PlayerStateActions } from '#/base/state/player/actions';
import { dispatch } from '#/base/store';
import { Observable } from '#/lib/Observable';
import { NavigationState } from '#/navigation/NavigationState';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { type OrientationEvent, OrientationManager } from '#/navigation/OrientationManager';
import { NavigationOrientations } from '#/navigation/orientations';
import type { DeviceAppState } from '#/platform/appState';
import { device } from '#/platform/device';
import { navigation } from '#/platform/navigation';
import { textDirection } from '#/platform/textDirection';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { DefaultVideoOrientation } from '#/realm/vocabulary';
import { Corners, PlayerDisplayType } from '../config/vocabulary';
import { isHeldSideways } from '../screen/isHeldSideways';
import { VideoActions } from '../video/actions';
import { type Frame, getFrame, getHostSize, MINI_PLAYER_PADDING } from './geometry';
import { type DragGesture, getCornerAfterDrag } from './gestures';
import { PageTracker } from './PageTracker';

const { CLOSED, EMBEDDED, FULLSCREEN, MINIBAR, MINIPLAYER } = PlayerDisplayType;

/** Every move of the frame takes this long, and what follows a move waits for it. */
const MOVE_MS = 250;
const TURN_MS = 250;
const TURN_AND_SHOW_MS = 500;
const MINI_BAR_RETURN_MS = 400;
const RETURN_MS = 100;

/** Between these the picture only turns or gets its panel. */
const JUMPS: [from: PlayerDisplayType, to: PlayerDisplayType][] = [
  [CLOSED, MINIBAR],
  [FULLSCREEN, EMBEDDED],
  [EMBEDDED, FULLSCREEN],
];

interface HostState {
  displayType: PlayerDisplayType;
  corner: Corners;
  /** The page below is the root of a tab. */
  hasBottomTabs: boolean;
  isDragged: boolean;
  isMiniBarHidden: boolean;
}

/** What the host is told: the video to play, and by other parts of the application what to do. */
export interface HostInputs {
  sessionId?: number;
  /** When the video was asked for. */
  time?: number;
  /** Something needs the window: a playing video becomes small, or ends. */
  switchToMiniSize?: boolean;
  closeMiniPlayer?: boolean;
  hideMiniBar?: boolean;
}

/** The frame's place and size; the views follow them without being drawn anew. */
type FrameValues = Record<keyof Frame, SharedValue<number>>;

const isPageSeen = (displayType: PlayerDisplayType) =>
  displayType !== FULLSCREEN && displayType !== EMBEDDED;

/** Without rotation a tablet shows videos in full screen alone. */
export const isFullScreenOnly = () => isTablet && !SupportedFeatures.dynamic.enableTabletRotation;

/**
 * Gives the one player of the application its place: above everything, beside the page as a small
 * window or a bar, or out of sight. The picture stays the same through all of them.
 */
export class PlayerHost {
  readonly state = new Observable<HostState>({
    displayType: CLOSED,
    corner: textDirection.isRTL ? Corners.BOTTOM_LEFT : Corners.BOTTOM_RIGHT,
    hasBottomTabs: true,
    isDragged: false,
    isMiniBarHidden: false,
  });
  private inputs: HostInputs = {};
  private isCasting = false;
  private isClosing = false;
  private readonly pages = new PageTracker(hasBottomTabs => this.followTabs(hasBottomTabs));
  /** What the last request has still to do; a new request takes its place. */
  private readonly pending = new Set<ReturnType<typeof setTimeout>>();
  private barTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly componentId: string,
    private readonly frame: FrameValues,
  ) {}

  /** Starts to listen to all that moves the player; gives what ends it. */
  start(): () => void {
    const subscriptions = [
      ...this.pages.start(),
      OrientationManager.startListener(this.handleOrientation),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
      this.cancelSteps();
      clearTimeout(this.barTimer);
      this.setFlags(false, false);
      dispatch(VideoActions.resetCurrentVideo());
    };
  }

  private get displayType(): PlayerDisplayType {
    return this.state.get().displayType;
  }

  private change(changes: Partial<HostState>): void {
    const { displayType: previous } = this.state.get();
    this.state.set({ ...this.state.get(), ...changes });
    const isSeen = isPageSeen(this.displayType);
    if (isPageSeen(previous) === isSeen) return;
    // What lies below a large player is no more for keyboards and screen readers than for fingers.
    const overlay = { interceptTouchOutside: !isSeen };
    NavigationWrapper.mergeOptions(this.componentId, { overlay });
    this.reportScreen();
  }

  /** The screen that analytics and links go by is the one that the viewer sees. */
  private reportScreen(
    seen = isPageSeen(this.displayType) ? this.pages.page : this.pages.player,
  ): void {
    if (seen && seen.componentId !== NavigationState.componentId) {
      NavigationState.handleComponentDidAppear(seen);
    }
  }

  private setFlags(isMiniBarVisible: boolean, isPlayerActive: boolean): void {
    dispatch(PlayerStateActions.setMiniBarVisible(isMiniBarVisible));
    dispatch(PlayerStateActions.setPlayerActive(isPlayerActive));
  }

  private later(step: () => void, delay: number): void {
    const timer = setTimeout(() => {
      this.pending.delete(timer);
      step();
    }, delay);
    this.pending.add(timer);
  }

  private cancelSteps(): void {
    for (const timer of this.pending) clearTimeout(timer);
    this.pending.clear();
    this.isClosing = false;
  }

  // The frame

  private place(target: Partial<Frame>, isAnimated = true): void {
    for (const [name, value] of Object.entries(target) as [keyof Frame, number][]) {
      const moves = isAnimated && this.frame[name].get() !== value;
      this.frame[name].set(moves ? withTiming(value, { duration: MOVE_MS }) : value);
    }
  }

  private placeAs(displayType: PlayerDisplayType, isAnimated = true): void {
    this.place(getFrame(displayType, this.state.get()), isAnimated);
  }

  /** Out of sight below the window, in the size in which it is to come up. */
  private placeBelow(displayType: PlayerDisplayType): void {
    this.place({ ...getFrame(displayType, this.state.get()), y: getHostSize().height }, false);
  }

  readonly handleWindowSize = (): void => {
    const { width, height } = getHostSize();
    if (device.isBrowser && this.displayType === EMBEDDED && width > height) {
      // So low a window has no room for the panel below the picture.
      OrientationManager.setFullScreen(this.componentId);
      if (OrientationManager.isFullScreen) this.show(FULLSCREEN);
    }
    const isSmall = this.displayType === MINIPLAYER || this.displayType === MINIBAR;
    this.placeAs(this.displayType, isSmall);
  };

  private followTabs(hasBottomTabs: boolean): void {
    if (hasBottomTabs === this.state.get().hasBottomTabs) return;
    this.change({ hasBottomTabs });
    if (!this.isClosing) this.placeAs(this.displayType);
  }

  // Layouts

  readonly show = (displayType: PlayerDisplayType, isDelayed = false): void => {
    this.cancelSteps();
    if (displayType === CLOSED) this.close(isDelayed);
    else if (isDelayed) this.later(() => this.moveTo(displayType), TURN_MS);
    else this.moveTo(displayType);
  };

  private moveTo(displayType: PlayerDisplayType): void {
    const from = this.displayType;
    const jumps = JUMPS.some(([start, end]) => start === from && end === displayType);
    const target = getFrame(displayType, this.state.get());
    if (displayType === MINIBAR) this.place({ height: target.height }, false);
    this.place(target, !jumps);
    this.change({ displayType });
    // Previews on the page below fall silent before this player is heard.
    dispatch(PlayerStateActions.setPlayerActive(true));
    this.later(() => this.setFlags(displayType === MINIBAR, true), MOVE_MS);
  }

  private close(isDelayed: boolean): void {
    this.isClosing = true;
    if (isDelayed) {
      this.change({ displayType: EMBEDDED });
      this.placeAs(EMBEDDED, false);
      this.later(() => this.slideOut(), TURN_AND_SHOW_MS);
    } else {
      this.slideOut();
    }
  }

  /** A small player leaves by the nearer side, a large one downwards. */
  private slideOut(): void {
    const { width, height } = getHostSize();
    NavigationWrapper.withBackwardsNavigation();
    if (!isPageSeen(this.displayType)) this.place({ y: height });
    else if (this.frame.x.get() > MINI_PLAYER_PADDING) this.place({ x: width });
    else this.place({ x: -this.frame.width.get() });
    this.setFlags(false, false);
    this.later(() => {
      this.isClosing = false;
      this.change({ displayType: CLOSED });
      this.placeAs(CLOSED, false);
      dispatch(VideoActions.resetCurrentVideo());
    }, MOVE_MS);
  }

  // What moves the player

  update(inputs: HostInputs): void {
    const previous = this.inputs;
    this.inputs = inputs;
    const { closeMiniPlayer, hideMiniBar, sessionId, switchToMiniSize, time } = inputs;
    const isAsked = !!sessionId && time !== previous.time;
    if (isAsked) {
      const isSame = sessionId === previous.sessionId && !this.isClosing;
      if (isSame) this.showSameVideo();
      else this.showNewVideo();
    }
    if (closeMiniPlayer) {
      this.answer({ closeMiniPlayer: false });
      if (this.displayType === MINIPLAYER) this.show(CLOSED);
    }
    if (hideMiniBar !== previous.hideMiniBar) this.hideMiniBar(hideMiniBar ?? false);
    if (switchToMiniSize) {
      this.answer({ switchToMiniSize: false });
      // What needs the room may be the video that was just asked for.
      if (!isAsked && !isPageSeen(this.displayType)) this.makeRoom();
    }
  }

  /** What was ordered by an input is done; the next order of the kind must be news again. */
  private answer(inputs: HostInputs): void {
    navigation
      .updateProps(this.componentId, { ...inputs })
      .catch(payload => LoggerService.logError({ message: 'PlayerHost', payload }));
  }

  private showNewVideo(): void {
    if (this.displayType === FULLSCREEN && !this.isClosing) return;
    this.cancelSteps();
    const { width, height } = getHostSize();
    const orientation = DependencyManager.getRealmData()?.settings.defaultVideoOrientation;
    const isLandscape = orientation === DefaultVideoOrientation.HORIZONTAL || width > height;
    const isTurning = isLandscape === OrientationManager.isPortrait();
    const target = isLandscape ? FULLSCREEN : EMBEDDED;
    OrientationManager.setOrientation(isLandscape);
    OrientationManager.lock({
      componentId: this.componentId,
      isFullScreen: isLandscape,
      orientation: isLandscape ? NavigationOrientations.LANDSCAPE : NavigationOrientations.PORTRAIT,
    });
    if (this.displayType === CLOSED && isLandscape) this.placeAs(FULLSCREEN, false);
    else if (this.displayType !== EMBEDDED) this.placeBelow(target);
    // The picture is loaded once the player is open, so only a device that turns is waited for.
    this.show(target, isTurning && this.displayType !== CLOSED);
  }

  private showSameVideo(): void {
    if (this.displayType !== MINIBAR && this.displayType !== MINIPLAYER) return;
    const { width, height } = getHostSize();
    OrientationManager.setOrientation(width > height);
    this.show(width > height ? FULLSCREEN : EMBEDDED);
  }

  /** Somebody is about to move on from the page below, also while the player still leaves. */
  private makeRoom(): void {
    const small = SupportedFeatures.dynamic.enableMiniPlayer ? MINIPLAYER : CLOSED;
    this.show(this.isCasting ? MINIBAR : small);
    this.reportScreen(this.pages.page);
  }

  private hideMiniBar(isHidden: boolean): void {
    clearTimeout(this.barTimer);
    const isBar = this.displayType === MINIBAR;
    const apply = () => {
      dispatch(PlayerStateActions.setMiniBarVisible(this.displayType === MINIBAR && !isHidden));
      this.change({ isMiniBarHidden: isBar && isHidden });
    };
    if (isBar && !isHidden) this.barTimer = setTimeout(apply, MINI_BAR_RETURN_MS);
    else apply();
  }

  readonly handleCastingChange = (isCasting: boolean): void => {
    this.isCasting = isCasting;
  };

  private readonly handleOrientation = (event: OrientationEvent): void => {
    if (!event.isDeviceRotation) return;
    if (event.isFullScreen && this.displayType === EMBEDDED) this.show(FULLSCREEN);
    if (!event.isFullScreen && this.displayType === FULLSCREEN) this.show(EMBEDDED);
  };

  /** A browser's page keeps its place while another one is looked at. */
  readonly handleAppState = (appState: DeviceAppState): void => {
    if (!isAndroid || device.isBrowser) return;
    if (appState === 'background') {
      void this.embedForBackground();
      return;
    }
    OrientationManager.refreshStatusBar(this.componentId);
    if (isPageSeen(this.displayType)) return;
    setTimeout(() => this.reportScreen(), RETURN_MS);
    void this.restoreFullScreen();
  };

  private async embedForBackground(): Promise<void> {
    const { displayType } = this;
    if (isFullScreenOnly() || (displayType !== MINIPLAYER && displayType !== FULLSCREEN)) return;
    const staysFull = displayType === FULLSCREEN && isTablet && (await isHeldSideways());
    if (staysFull || this.displayType !== displayType) return;
    if (displayType === FULLSCREEN) OrientationManager.setFullScreen(this.componentId);
    this.placeAs(EMBEDDED);
    this.change({ displayType: EMBEDDED });
  }

  private async restoreFullScreen(): Promise<void> {
    if (!(await isHeldSideways()) || isPageSeen(this.displayType)) return;
    if (!OrientationManager.isFullScreen && !OrientationManager.isLandscape()) {
      OrientationManager.setFullScreen(this.componentId);
    }
    this.show(FULLSCREEN);
  }

  // The finger on the mini player

  readonly startDrag = (): void => this.change({ isDragged: true });

  readonly endDrag = (gesture: DragGesture): void => {
    const corner = getCornerAfterDrag(gesture, this.state.get().corner, getHostSize());
    if (corner) this.change({ corner });
    // A browser makes a click of the end of a drag: until then the player stays bare.
    setTimeout(() => this.change({ isDragged: false }));
    if (this.displayType !== MINIPLAYER || this.isClosing) return;
    if (corner) this.placeAs(MINIPLAYER);
    else this.show(CLOSED);
  };
}
