/*
 * Holds the navigation state of the whole app in static fields, so any module can read it without
 * a reference to a component. An appearing component passes through handleComponentDidAppear,
 * which moves it to the end of the trail, announces a new app state, and then reports the screen
 * view. The current screen is derived from the last trail entry, so removing a closed overlay is
 * enough to make the screen below current again. Bottom tabs, the side menu, prompts, the deferred
 * start callback and the video session are kept separately and don't affect the trail.
 */
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { buildDeviceMetadata } from '#/analytics/buildDeviceMetadata';
import { DynamicModules } from '#/analytics/DynamicModules';
import { MenuEvents, NavigationEvents } from '#/analytics/events';
import { createAction } from '#/base/createAction';
import { LoggerService } from '#/base/logging/LoggerService';
import { dispatch } from '#/base/store';
import { ReviewManager } from '#/chrome/review/ReviewManager';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { generateId } from '#/lib/generateId';
import type { Subscription } from '#/lib/Subscription';
import { dialog } from '#/platform/dialog';
import { navigation } from '#/platform/navigation';
import type { ButtonPressedEvent, ComponentEvent } from '#/platform/navigation/types';
import type { AppScreenState } from './AppScreenState';
import { ComponentIds } from './ComponentIds';
import { NavigationWrapper } from './NavigationWrapper';
import { Screens } from './Screens';
import { trackNavigationBarButtonClick } from './trackNavigationBarButtonClick';

/**
 * STACK_READY is raised by handleComponentDidAppear; APP_READY fires only when a caller passes it
 * to triggerEventListeners.
 */
export const NavigationStateListeners = {
  STACK_READY: 'stackReady',
  APP_READY: 'appReady',
} as const;
export type NavigationStateEvent =
  (typeof NavigationStateListeners)[keyof typeof NavigationStateListeners];

/**
 * A tab's position in the list is its index, so tabs must be registered in the order in which they
 * are shown.
 */
export interface BottomTabEntry {
  componentId: string;
  screen: string;
  type?: string;
}

/**
 * Every field is optional so that an empty object can stand for "no screen yet", which makes the
 * getters return undefined.
 */
interface ShownScreen {
  id?: string;
  name?: string;
  trackingName?: string;
  isOverlay?: boolean;
}

/** More than the number of layers that are ever stacked. */
const MAX_TRAIL_LENGTH = 10;

/** App chrome, which never becomes the current screen. */
const IGNORED = new Set<string>([
  Screens.MENU,
  Screens.NAVBAR_CENTER_LOGO,
  Screens.NAVBAR_LIVE_BUTTON,
  Screens.NAVBAR_CAST_DEVICE_BUTTON,
  Screens.NAVBAR_WATCHLIST_PLUS_BUTTON,
  Screens.SPLASH,
  Screens.NAVBAR_CUSTOM_BUTTON,
  Screens.NAVBAR_ICON_BUTTON,
  Screens.ACTION_SHEET,
  Screens.REVIEW_POPUP,
  Screens.TOAST,
]);

/**
 * Longer names are cut before they are sent to Firebase; the app's own analytics event keeps the
 * full name.
 */
const FIREBASE_SCREEN_NAME_LENGTH = 50;

/**
 * Runs for both opening and closing. The tracked event is the same in both cases and doesn't say
 * which one happened. A failed props update is logged, so it can't reject unhandled or hold up the
 * tracking.
 */
function trackSideMenu(isVisible: boolean): void {
  navigation
    .updateProps(ComponentIds.VIDEO_OVERLAY, { hideMiniBar: isVisible })
    .catch(error => LoggerService.logError({ message: 'NavigationState', payload: error }));
  AnalyticsManager.track(MenuEvents.MENU_TOGGLE, { menuType: 'SIDEBAR' });
}

/** Global state for the current screen, pending prompts and start-up events. */
export class NavigationState {
  /** The component from which the side menu opens its screens. */
  static menuComponentId = '';

  /** Components that appeared, deduplicated, newest last: several overlays can cover a screen. */
  private static trail: ShownScreen[] = [];
  /**
   * The screen that was current just before the latest one appeared. Closing an overlay doesn't
   * change it.
   */
  private static previous: ShownScreen = {};
  /**
   * The state last announced with STACK_READY, kept so that further screens in the same state
   * don't announce it again.
   */
  private static appScreenState: AppScreenState | undefined;
  private static activeTab: number | undefined;
  private static tabs: BottomTabEntry[] = [];
  private static sideMenuVisible = false;
  private static appStartCb: (() => void) | undefined;
  /**
   * Callbacks are stored per event under a numeric key, in the order in which they were added.
   */
  private static listeners = new Map<NavigationStateEvent, Map<number, () => void>>();
  private static nextListener = 0;
  /**
   * 0 means that no video session is current.
   */
  private static sessionId = 0;
  private static shouldShowAdobeProviderPrompt = false;
  private static shouldShowAppNotSupported = false;
  private static shouldShowUserProfileInit = false;
  private static shouldShowUserProfileSelect = false;

  private static get current(): ShownScreen {
    return NavigationState.trail.at(-1) ?? {};
  }

  static get componentId(): string | undefined {
    return NavigationState.current.id;
  }

  static get componentName(): string | undefined {
    return NavigationState.current.name;
  }

  static get componentTrackingName(): string | undefined {
    return NavigationState.current.trackingName;
  }

  static get prevComponentName(): string | undefined {
    return NavigationState.previous.name;
  }

  /** If `appScreenState` is omitted, the stored one is left unchanged. */
  static handleComponentDidAppear(event: ComponentEvent, appScreenState?: AppScreenState): void {
    // Must come before the ignored check: the menu is itself in that set, so its visibility would
    // otherwise never be recorded.
    if (event.componentName === Screens.MENU) {
      NavigationState.sideMenuVisible = true;
      trackSideMenu(true);
    }
    // Returning here also leaves the backwards flag, the review points and the app state
    // untouched, so a toast shown during a back navigation doesn't use up the flag meant for the
    // next real screen.
    if (IGNORED.has(event.componentName)) return;

    // Has to be read before the trail is replaced, because the current screen is computed from its
    // last entry.
    NavigationState.previous = NavigationState.current;
    const { componentId: id, componentName: name, passProps } = event;
    const section = passProps?.section;
    // A screen that serves several sections is tracked by its section: with the section 'fights'
    // the name becomes 'fights'. A missing, empty or non-string section falls back to the
    // component name.
    const trackingName = typeof section === 'string' && section ? section : name;
    const isOverlay = passProps?.navigationType === 'overlay';
    // Drops an older entry with the same id, then keeps the newest nine (1 - 10 = -9), so that the
    // trail holds at most ten once the new entry is added.
    const earlier = NavigationState.trail
      .filter(shown => shown.id !== id)
      .slice(1 - MAX_TRAIL_LENGTH);
    NavigationState.trail = [...earlier, { id, name, trackingName, isOverlay }];

    if (appScreenState && appScreenState !== NavigationState.appScreenState) {
      // Stored before the listeners run, so a screen that appears in the same state while they run
      // doesn't emit again. The trail is already updated too, so listeners can read the new
      // current screen.
      NavigationState.appScreenState = appScreenState;
      NavigationState.triggerEventListeners(NavigationStateListeners.STACK_READY);
    }
    ReviewManager.addPoint();
    const shortName = trackingName.slice(0, FIREBASE_SCREEN_NAME_LENGTH);
    // If the analytics module is absent, the optional chain skips the whole expression, including
    // the catch.
    DynamicModules.firebase()
      .analytics?.logScreenView({ screen_name: shortName, screen_class: shortName })
      .catch(() => {
        // A lost screen view isn't worth a report.
      });

    // The flag describes one screen change. It is read and then cleared, so the next screen counts
    // as forward navigation unless the flag is set again.
    const isBackwardsNavigation = NavigationWrapper.backwardsNavigation;
    if (isBackwardsNavigation) NavigationWrapper.clearBackwardsNavigation();
    AnalyticsManager.track(NavigationEvents.GENERAL, {
      ...buildDeviceMetadata(),
      previousView: NavigationState.previous.trackingName,
      currentView: trackingName,
      isBackwardsNavigation,
    });
  }

  static handleComponentDidDisappear({ componentId, componentName }: ComponentEvent): void {
    // The host removes an overlay that fails, without a dismiss call.
    const isOverlay = ({ id, isOverlay: isAbove }: ShownScreen) => isAbove && id === componentId;
    // Limited to overlays. A regular screen that disappears keeps its entry, so there is still a
    // current screen until the next one appears.
    if (NavigationState.trail.some(isOverlay)) NavigationState.resetComponentId(componentId);
    if (componentName !== Screens.MENU) return;
    NavigationState.sideMenuVisible = false;
    trackSideMenu(false);
  }

  static handleButtonPressed({ buttonId }: ButtonPressedEvent): void {
    trackNavigationBarButtonClick(buttonId);
  }

  /**
   * Called when an overlay closes: the screen below is current again, unless the user navigated
   * away.
   */
  static resetComponentId(goneId: string): void {
    // An id that isn't in the trail changes nothing, so a second call for the same overlay is
    // harmless. If a newer screen lies on top, that one stays current.
    NavigationState.trail = NavigationState.trail.filter(({ id }) => id !== goneId);
  }

  static get isSideMenuVisible(): boolean {
    return NavigationState.sideMenuVisible;
  }

  /**
   * Clears the flag without tracking a toggle or restoring the mini bar, unlike the disappearance
   * of the menu.
   */
  static resetSideMenuVisibility(): void {
    NavigationState.sideMenuVisible = false;
  }

  /** Called before a new app root registers its tabs. */
  static resetBottomTabs(): void {
    NavigationState.tabs = [];
  }

  static pushBottomTab(entry: BottomTabEntry): void {
    NavigationState.tabs.push(entry);
  }

  static getBottomTabField<Field extends keyof BottomTabEntry>(
    index: number,
    field: Field,
  ): BottomTabEntry[Field] | undefined {
    // An index outside the list, such as -1 or the number of tabs, gives undefined instead of
    // throwing.
    return NavigationState.tabs[index]?.[field];
  }

  static getBottomTabComponentId(index: number): string | undefined {
    return NavigationState.getBottomTabField(index, 'componentId');
  }

  static getBottomTabScreen(index: number): string | undefined {
    return NavigationState.getBottomTabField(index, 'screen');
  }

  static getBottomTabType(index: number): string | undefined {
    return NavigationState.getBottomTabField(index, 'type');
  }

  static isBottomTabComponentId(componentId: string): boolean {
    return NavigationState.tabs.some(tab => tab.componentId === componentId);
  }

  /** Whether the tab bar is shown, ignoring overlays. */
  static get isBottomTabShown(): boolean {
    // Searches from the newest entry back. With a tab's screen below a popup, the popup is skipped
    // and the result is still true.
    const screen = NavigationState.trail.findLast(({ isOverlay }) => !isOverlay);
    return screen?.id !== undefined && NavigationState.isBottomTabComponentId(screen.id);
  }

  static get activeBottomTabIndex(): number | undefined {
    return NavigationState.activeTab;
  }

  /**
   * Must match the ids given to the tab stacks: the tab at index 1 is 'BottomTabsStack_1'.
   */
  static get activeBottomTabStackId(): string {
    return `${ComponentIds.BOTTOM_TABS_STACK}_${NavigationState.activeTab}`;
  }

  static setActiveBottomTabIndex(index: number): void {
    // Assigned first because the id tracked below is built from it. The name and type come from
    // the registered tabs and are undefined if this index has none.
    NavigationState.activeTab = index;
    AnalyticsManager.track(MenuEvents.MENU_CLICK, {
      id: NavigationState.activeBottomTabStackId,
      itemName: NavigationState.getBottomTabScreen(index),
      menuType: 'BOTTOM',
      type: NavigationState.getBottomTabType(index),
    });
  }

  static setAppStartCb(callback: () => void): void {
    NavigationState.appStartCb = callback;
  }

  static getAppStartCb(): (() => void) | undefined {
    return NavigationState.appStartCb;
  }

  static resetAppStartCb(): void {
    NavigationState.appStartCb = undefined;
  }

  /** Runs the callback deferred until start-up or sign-in, once. */
  static handleAppStartCb(): void {
    // Taken out and cleared before it is called. If it registers a new callback while running,
    // that one is kept for the next call instead of being wiped.
    const callback = NavigationState.appStartCb;
    NavigationState.resetAppStartCb();
    callback?.();
  }

  // No reducer handles the four actions below: they only trigger store subscribers, which recompute
  // the state derived from these flags.

  static getShouldShowAdobeProviderPrompt(): boolean {
    return NavigationState.shouldShowAdobeProviderPrompt;
  }

  static setShouldShowAdobeProviderPrompt(flag: boolean): void {
    // The flag is set before the dispatch, so a subscriber that runs during it reads the new
    // value. The other three setters keep the same order.
    NavigationState.shouldShowAdobeProviderPrompt = flag;
    dispatch(createAction('[NavigationState] SHOULD_SHOW_ADOBE_PROVIDER_PROMPT'));
  }

  static getShouldShowAppNotSupported(): boolean {
    return NavigationState.shouldShowAppNotSupported;
  }

  static setShouldShowAppNotSupported(flag: boolean): void {
    NavigationState.shouldShowAppNotSupported = flag;
    // Setting the flag opens the alert on each call, even if it was already set. Clearing it only
    // notifies the subscribers.
    if (flag) {
      dialog.alert({
        message: getLabel(LABELS.applicationIsNoLongerSupported),
        buttons: [{ text: uppercase(getLabel(LABELS.ok)) }],
      });
    }
    dispatch(createAction('[NavigationState] SHOULD_SHOW_APP_NOT_SUPPORTED'));
  }

  static getShouldShowUserProfileInit(): boolean {
    return NavigationState.shouldShowUserProfileInit;
  }

  static setShouldShowUserProfileInit(flag: boolean): void {
    NavigationState.shouldShowUserProfileInit = flag;
    dispatch(createAction('[NavigationState] SHOULD_SHOW_USER_PROFILE_SETUP'));
  }

  static getShouldShowUserProfileSelect(): boolean {
    return NavigationState.shouldShowUserProfileSelect;
  }

  static setShouldShowUserProfileSelect(flag: boolean): void {
    NavigationState.shouldShowUserProfileSelect = flag;
    dispatch(createAction('[NavigationState] SHOULD_SHOW_USER_PROFILE_SELECT'));
  }

  static get currentVideoSessionId(): number {
    return NavigationState.sessionId;
  }

  static generateSessionId(): number {
    let id = generateId(9);
    // Draws again while the result equals the current id, so a new session can be told from the
    // one it replaces. Ids of earlier sessions aren't remembered and may recur.
    while (id === NavigationState.sessionId) id = generateId(9);
    NavigationState.sessionId = id;
    return id;
  }

  static setSessionId(id: number): void {
    NavigationState.sessionId = id;
  }

  static removeSessionId(id: number): void {
    // A player that closes late must not end the session of its successor: with 7 current,
    // removing 5 does nothing, and removing 7 resets the id to 0.
    if (NavigationState.sessionId === id) NavigationState.sessionId = 0;
  }

  static addEventListener(event: NavigationStateEvent, callback: () => void): Subscription {
    const listeners = NavigationState.listeners.get(event) ?? new Map<number, () => void>();
    NavigationState.listeners.set(event, listeners);
    // A fresh key for each registration lets the same callback be added twice, with each
    // subscription removing just its own entry. Removing it a second time has no effect.
    const key = NavigationState.nextListener;
    NavigationState.nextListener += 1;
    listeners.set(key, callback);
    return { remove: () => listeners.delete(key) };
  }

  static triggerEventListeners(event: NavigationStateEvent): void {
    // Iterates over a copy, so callbacks may add or remove listeners. Such a change takes effect
    // from the next event: one that is removed midway still runs in this round.
    for (const callback of [...(NavigationState.listeners.get(event)?.values() ?? [])]) callback();
  }
}
