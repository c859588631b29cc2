import type { SharedValue } from 'react-native-reanimated';
import { withTiming } from 'react-native-reanimated';
import { isAndroid, isTablet } from '#/base/deviceType';
import { LoggerService } from '#/base/logging/LoggerService';
import { PlayerStateActions } from '#/base/state/player/actions';
import { dispatch } from '#/base/store';
import { callAlert } from '#/components/alerts/alerts';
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
import { continueInterruptedVideo } from '../screen/interruptedVideo';
import { isHeldInLandscape } from '../screen/isHeldInLandscape';
import { VideoActions } from '../video/actions';
import { type Frame, getFrame, getHostSize, MINI_PLAYER_PADDING } from './geometry';
import { type DragGesture, getCornerAfterDrag } from './gestures';
import { PageTracker } from './PageTracker';
import { viewerChange } from './viewerChange';

const { CLOSED, EMBEDDED, FULLSCREEN, MINIBAR, MINIPLAYER } = PlayerDisplayType;

/** Duration of every frame animation; follow-up steps wait this long. */
const MOVE_MS = 250;
const TURN_MS = 250;
const TURN_AND_SHOW_MS = 500;
const MINI_BAR_RETURN_MS = 400;
const RETURN_MS = 100;

/** Transitions that aren't animated: the video only rotates or gains its panel. */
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

/** The host's props: the video to play, and commands from other parts of the app. */
export interface PlayerHostProps {
  sessionId?: number;
  /** When the video was requested. */
  time?: number;
  /** The video was in the mini player, and returns there. */
  isMinimised?: boolean;
  /** Something else needs the screen: minimises or closes a playing video. */
  switchToMiniSize?: boolean;
  closeMiniPlayer?: boolean;
  hideMiniBar?: boolean;
}

/** The frame's position and size, as shared values so that views update without re-rendering. */
type FrameValues = Record<keyof Frame, SharedValue<number>>;

const isPageVisible = (displayType: PlayerDisplayType) =>
  displayType !== FULLSCREEN && displayType !== EMBEDDED;

function isWindowLandscape(): boolean {
  const { width, height } = getHostSize();
  return width > height;
}

/** With rotation disabled, a tablet only shows videos in full screen. */
export const isFullScreenOnly = () => isTablet && !SupportedFeatures.dynamic.enableTabletRotation;

/**
 * Positions the app's single player: covering everything, as a mini player or mini bar over the
 * page, or hidden. The video stays mounted across all layouts.
 */
export class PlayerHost {
  readonly state = new Observable<HostState>({
    displayType: CLOSED,
    corner: textDirection.isRTL ? Corners.BOTTOM_LEFT : Corners.BOTTOM_RIGHT,
    hasBottomTabs: true,
    isDragged: false,
    isMiniBarHidden: false,
  });
  private props: PlayerHostProps = {};
  private isCasting = false;
  private hasMessage = false;
  private isClosing = false;
  private wasLandscape = isWindowLandscape();
  private readonly pages = new PageTracker(hasBottomTabs => this.handleTabsChange(hasBottomTabs));
  /** Pending steps of the last request; a new request cancels them. */
  private readonly pending = new Set<ReturnType<typeof setTimeout>>();
  private barTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly componentId: string,
    private readonly frame: FrameValues,
  ) {}

  /** Subscribes to everything that moves the player; returns a cleanup function. */
  start(): () => void {
    const subscriptions = [
      ...this.pages.start(),
      OrientationManager.startListener(this.handleOrientation),
      navigation.onActivityRestarted(() => continueInterruptedVideo(this.componentId)),
      viewerChange.on(() => this.closeAtOnce()),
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
    const isSeen = isPageVisible(this.displayType);
    if (isPageVisible(previous) === isSeen) return;
    // A large player blocks the page below for keyboards and screen readers as well as for touches.
    const overlay = { interceptTouchOutside: !isSeen };
    NavigationWrapper.mergeOptions(this.componentId, { overlay });
    this.reportScreen();
  }

  /** Makes the visible screen the current one for analytics and links. */
  private reportScreen(
    seen = isPageVisible(this.displayType) ? this.pages.page : this.pages.player,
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

  private place(target: Partial<Frame>, isAnimated = true): void {
    for (const [name, value] of Object.entries(target) as [keyof Frame, number][]) {
      const moves = isAnimated && this.frame[name].get() !== value;
      this.frame[name].set(moves ? withTiming(value, { duration: MOVE_MS }) : value);
    }
  }

  private placeAs(displayType: PlayerDisplayType, isAnimated = true): void {
    this.place(getFrame(displayType, this.state.get()), isAnimated);
  }

  /** Places the frame off screen below the window, at the size it will slide in with. */
  private placeBelow(displayType: PlayerDisplayType): void {
    this.place({ ...getFrame(displayType, this.state.get()), y: getHostSize().height }, false);
  }

  readonly handleWindowSize = (): void => {
    if (device.isBrowser) this.followWindow();
    const isSmall = this.displayType === MINIPLAYER || this.displayType === MINIBAR;
    this.placeAs(this.displayType, isSmall);
  };

  /**
   * A landscape window has no room for the panel below the video. Turning it upright again ends full
   * screen, as on a phone; any other resize keeps it.
   */
  private followWindow(): void {
    const { wasLandscape } = this;
    const isLandscape = isWindowLandscape();
    this.wasLandscape = isLandscape;
    const [from, to] = isLandscape ? [EMBEDDED, FULLSCREEN] : [FULLSCREEN, EMBEDDED];
    if (this.displayType !== from || !(isLandscape || wasLandscape)) return;
    if (OrientationManager.isFullScreen !== isLandscape) {
      OrientationManager.setFullScreen(this.componentId);
    }
    if (OrientationManager.isFullScreen === isLandscape) this.show(to);
  }

  private handleTabsChange(hasBottomTabs: boolean): void {
    if (hasBottomTabs === this.state.get().hasBottomTabs) return;
    this.change({ hasBottomTabs });
    if (!this.isClosing) this.placeAs(this.displayType);
  }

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
    // The details below the video are gone at once, and must leave no black area behind.
    if (from === EMBEDDED && displayType === MINIPLAYER) {
      this.place({ height: (this.frame.width.get() * 9) / 16 }, false);
    }
    this.place(target, !jumps);
    this.change({ displayType });
    // Stops previews on the page below before this player's audio starts.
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

  /** A small player slides out to the nearer side, a large one downwards. */
  private slideOut(): void {
    const { width, height } = getHostSize();
    NavigationWrapper.withBackwardsNavigation();
    if (!isPageVisible(this.displayType)) this.place({ y: height });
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

  private closeAtOnce(): void {
    if (this.displayType === CLOSED) return;
    this.cancelSteps();
    this.setFlags(false, false);
    this.change({ displayType: CLOSED });
    this.placeAs(CLOSED, false);
  }

  update(props: PlayerHostProps): void {
    const previous = this.props;
    this.props = props;
    const { closeMiniPlayer, hideMiniBar, sessionId, switchToMiniSize, time } = props;
    const isRequested = !!sessionId && time !== previous.time;
    if (isRequested) {
      const isSame = sessionId === previous.sessionId && !this.isClosing;
      if (isSame) this.showSameVideo();
      else this.showNewVideo();
    }
    if (closeMiniPlayer) {
      this.resetCommand({ closeMiniPlayer: false });
      if (this.displayType === MINIPLAYER) this.show(CLOSED);
    }
    if (hideMiniBar !== previous.hideMiniBar) this.hideMiniBar(hideMiniBar ?? false);
    if (switchToMiniSize) {
      this.resetCommand({ switchToMiniSize: false });
      // The request for room may come from the video that was just opened.
      if (!isRequested && !isPageVisible(this.displayType)) this.minimise();
    }
  }

  /** Resets a handled command prop, so that the next such command registers as a change. */
  private resetCommand(props: PlayerHostProps): void {
    navigation
      .updateProps(this.componentId, { ...props })
      .catch(payload => LoggerService.logError({ message: 'PlayerHost', payload }));
  }

  private showNewVideo(): void {
    if (this.displayType === FULLSCREEN && !this.isClosing) return;
    this.cancelSteps();
    if (this.props.isMinimised) {
      this.show(MINIPLAYER);
      return;
    }
    const orientation = DependencyManager.getRealmData()?.settings.defaultVideoOrientation;
    const isLandscape = orientation === DefaultVideoOrientation.HORIZONTAL || isWindowLandscape();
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
    // The video only loads once the player is open, so the only delay is for a device rotation.
    this.show(target, isTurning && this.displayType !== CLOSED);
  }

  private showSameVideo(): void {
    if (this.displayType !== MINIBAR && this.displayType !== MINIPLAYER) return;
    const isLandscape = isWindowLandscape();
    OrientationManager.setOrientation(isLandscape);
    this.show(isLandscape ? FULLSCREEN : EMBEDDED);
  }

  /**
   * Called before navigating from the page below, which can happen while the player is still
   * closing.
   */
  private minimise(): void {
    const small = SupportedFeatures.dynamic.enableMiniPlayer ? MINIPLAYER : CLOSED;
    // A message returns to full size when minimised, and would cover the page again.
    if (this.hasMessage) this.show(CLOSED);
    else this.show(this.isCasting ? MINIBAR : small);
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

  /** Closes a video that can't be rendered; the host stays for the next one. */
  readonly handleRenderError = (payload: unknown): void => {
    LoggerService.logError({ message: 'PlayerHost:render', payload });
    void OrientationManager.endSession(this.componentId);
    // Deferred: if the video failed on its first render, the effect that opens it is still due.
    setTimeout(() => {
      if (!this.props.sessionId) return;
      this.show(CLOSED);
      void callAlert();
    });
  };

  readonly handleCastingChange = (isCasting: boolean): void => {
    this.isCasting = isCasting;
  };

  readonly handleMessageChange = (isShown: boolean): void => {
    this.hasMessage = isShown;
  };

  private readonly handleOrientation = (event: OrientationEvent): void => {
    if (!event.isDeviceRotation) return;
    if (event.isFullScreen && this.displayType === EMBEDDED) this.show(FULLSCREEN);
    if (!event.isFullScreen && this.displayType === FULLSCREEN) this.show(EMBEDDED);
  };

  /** On web the layout is kept while the tab is in the background. */
  readonly handleAppState = (appState: DeviceAppState): void => {
    if (!isAndroid || device.isBrowser) return;
    if (appState === 'background') {
      if (this.displayType === FULLSCREEN) void this.embedForBackground();
      return;
    }
    OrientationManager.refreshStatusBar(this.componentId);
    if (isPageVisible(this.displayType)) return;
    setTimeout(() => this.reportScreen(), RETURN_MS);
    void this.restoreFullScreen();
  };

  private async embedForBackground(): Promise<void> {
    if (isFullScreenOnly() || (isTablet && (await isHeldInLandscape()))) return;
    if (this.displayType !== FULLSCREEN) return;
    OrientationManager.setFullScreen(this.componentId);
    this.embed();
  }

  private embed(): void {
    this.placeAs(EMBEDDED);
    this.change({ displayType: EMBEDDED });
  }

  /**
   * From Android's picture in picture, the viewer returns to a large player. A system dialog also
   * sends the app to the background, but must leave the mini player alone.
   */
  readonly handlePictureInPicture = (): void => {
    const isMini = this.displayType === MINIPLAYER;
    if (isMini && isAndroid && !device.isBrowser && !isFullScreenOnly()) this.embed();
  };

  private async restoreFullScreen(): Promise<void> {
    if (!(await isHeldInLandscape()) || isPageVisible(this.displayType)) return;
    if (!OrientationManager.isFullScreen && !OrientationManager.isLandscape()) {
      OrientationManager.setFullScreen(this.componentId);
    }
    this.show(FULLSCREEN);
  }

  readonly startDrag = (): void => this.change({ isDragged: true });

  readonly endDrag = (gesture: DragGesture): void => {
    const corner = getCornerAfterDrag(gesture, this.state.get().corner, getHostSize());
    if (corner) this.change({ corner });
    // Browsers fire a click at the end of a drag, so the controls stay disabled until after it.
    setTimeout(() => this.change({ isDragged: false }));
    if (this.displayType !== MINIPLAYER || this.isClosing) return;
    if (corner) this.placeAs(MINIPLAYER);
    else this.show(CLOSED);
  };
}
