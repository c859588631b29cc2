import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { BatchdotcomService } from '#/analytics/BatchdotcomService';
import { ConsentManager } from '#/analytics/ConsentManager';
import { DynamicModules } from '#/analytics/DynamicModules';
import { AppEvents } from '#/analytics/events';
import { eventBus } from '#/base/eventBus';
import { LoggerService } from '#/base/logging/LoggerService';
import { PerformanceMonitor } from '#/base/performance/PerformanceMonitor';
import { retryEvent } from '#/base/retryEvent';
import { AppActions } from '#/base/state/app/actions';
import { AppSelectors } from '#/base/state/app/selectors';
import { ConnectionStateActions } from '#/base/state/connection/actions';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { ThemeActions } from '#/base/state/theme/actions';
import type { RootState } from '#/base/store';
import { dispatch, store } from '#/base/store';
import { showMissingInformationPopUp, showPartitionsPopUp } from '#/chrome/startUpPopUps';
import { DownloadManager } from '#/downloads/DownloadManager';
import { dispatchFetchPromo } from '#/flows/dispatchFetch';
import { createSequence } from '#/lib/createSequence';
import type { Subscription } from '#/lib/Subscription';
import { WebSocketManager } from '#/live/WebSocketManager';
import { AppScreenState } from '#/navigation/AppScreenState';
import { DeepLinkManager } from '#/navigation/links/DeepLinkManager';
import { DynamicLinkManager } from '#/navigation/links/DynamicLinkManager';
import { NavigationState, NavigationStateListeners } from '#/navigation/NavigationState';
import { showPerformanceMonitorToolbar } from '#/navigation/overlays';
import { PushNotificationManager } from '#/navigation/push/PushNotificationManager';
import { Screens } from '#/navigation/Screens';
import { setDefaultNavigationOptions } from '#/navigation/setDefaultNavigationOptions';
import { appState, type DeviceAppState } from '#/platform/appState';
import { haptics } from '#/platform/haptics';
import { keyboard } from '#/platform/keyboard';
import { launchScreen } from '#/platform/launchScreen';
import { navigation } from '#/platform/navigation';
import { type NetworkState, reachability } from '#/platform/reachability';
import { ShareplayManager } from '#/player/sdk/ShareplayManager';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { ThemeSetupEvent } from '#/realm/theme/ThemeSetupManager';
import { AuthenticationSelectors, getSessionUser } from '#/session/authentication/selectors';
import { OTAManager } from '#/updates/OTAManager';
import { attempt, start } from './attempt';
import { getAppScreenState } from './getAppScreenState';
import { restartInNewTimezone } from './restartInNewTimezone';
import { startApp } from './startApp';
import { runStartUp } from './startUp';

/** States in which deep links, notifications and WebSocket messages are handled. */
const OPEN_STATES = new Set<AppScreenState>([
  AppScreenState.APP,
  AppScreenState.GUEST,
  AppScreenState.LOGIN,
]);

/** Whether the device is online. Unknown reachability counts as online. */
function isOnline({ isConnected, isInternetReachable }: NetworkState): boolean {
  return isConnected === true && isInternetReachable !== false;
}

const hasStartData = (state: RootState) => AppSelectors.getState(state).lastInitFetchedAt !== null;

/** True if the start-up data never loaded or the guest session is still missing. */
function isStartIncomplete(state: RootState): boolean {
  if (UserProfileSelector.getCurrentUserProfile(state)) return false;
  const lacksGuest = SupportedFeatures.dynamic.enableGuests && !getSessionUser(state);
  return lacksGuest || !hasStartData(state);
}

async function registerForPush(): Promise<void> {
  await PushNotificationManager.checkAndRequestPermissionBraze();
  await PushNotificationManager.requestInitialTokenRegistrationIfNeeded();
}

/**
 * Starts the app and keeps the navigation root in sync with the store, the network and the app
 * state.
 */
export class App {
  appScreenState: AppScreenState = AppScreenState.SPLASH_ROOT;
  private appState: DeviceAppState = 'active';
  private isFirstLaunch = true;
  private startUp: Promise<void> | undefined;
  private recovery: Promise<void> | undefined;
  /** The flags were computed from the built-in or cached realm, because start-up failed. */
  private areFeaturesProvisional = false;
  private isUpdateChecked = false;
  private areAuthProvidersFetched = false;
  private keyboardSubscription: Subscription | undefined;
  private appStateSubscription: Subscription | undefined;
  private readonly stateRuns = createSequence();
  private readonly networkRuns = createSequence();

  /** `restored` resolves when the persisted slices are restored. */
  constructor(readonly restored: Promise<void>) {
    launchScreen.keep();
    PerformanceMonitor.measurePreJSBootTime();
    if (SupportedFeatures.static.enableThemeSetup) {
      eventBus.on(ThemeSetupEvent.BEGIN, this.themeSetupBegin);
      eventBus.on(ThemeSetupEvent.SUCCESS, this.themeSetupSuccess);
    }
    this.listenToNavigation();
    retryEvent.on(() => start('retryStartUp', this.retryStartUp));
    NavigationState.addEventListener(NavigationStateListeners.STACK_READY, this.onStackReady);
    NavigationState.addEventListener(NavigationStateListeners.APP_READY, () =>
      start('appReady', this.onAppReady),
    );
  }

  private listenToNavigation(): void {
    navigation.onAppLaunched(() => start('launch', this.onAppLaunched));
    navigation.onActivityRestarted(() => start('activityRestart', this.onActivityRestarted));
    navigation.onTabSelected(({ selectedTabIndex }) => {
      haptics.selection();
      NavigationState.setActiveBottomTabIndex(selectedTabIndex);
    });
    navigation.onComponentWillAppear(({ componentName }) => {
      if (componentName !== Screens.MENU) return;
      keyboard.dismiss();
      this.keyboardSubscription?.remove();
      this.keyboardSubscription = keyboard.onShow(() => {
        if (NavigationState.isSideMenuVisible) keyboard.dismiss();
      });
    });
    navigation.onComponentDidAppear(event => {
      if (event.componentName === Screens.VIDEO_OVERLAY) return;
      NavigationState.handleComponentDidAppear(event, this.appScreenState);
    });
    navigation.onComponentDidDisappear(event => {
      if (event.componentName === Screens.MENU) {
        this.keyboardSubscription?.remove();
        this.keyboardSubscription = undefined;
      }
      NavigationState.handleComponentDidDisappear(event);
    });
    navigation.onButtonPressed(event => NavigationState.handleButtonPressed(event));
    navigation.onScreenFailure(({ componentName, error }) =>
      LoggerService.logError({ message: `App:screen:${componentName}`, payload: error }),
    );
  }

  /** The launch event can fire again, even while the first start-up is still running. */
  private onAppLaunched = async (): Promise<void> => {
    this.startUp ??= runStartUp(this);
    await this.startUp;
    if (this.isFirstLaunch) this.areFeaturesProvisional = !hasStartData(store.getState());
    this.isFirstLaunch = false;
    showPerformanceMonitorToolbar();
    startApp(this.appScreenState, false);
  };

  private onStackReady = (): void => {
    if (!OPEN_STATES.has(this.appScreenState)) return;
    this.appStateSubscription ??= appState.addListener(this.handleAppStateChange);
    ShareplayManager.onNewShareplayGroupSession();
    PushNotificationManager.createListeners();
    DeepLinkManager.createListener();
  };

  /** React Native reports neither to an app that is running already. */
  private onActivityRestarted = async (): Promise<void> => {
    // Waits for the activity, which the notification doesn't.
    await DeepLinkManager.handleRestartUrl();
    await PushNotificationManager.handleRestartNotification();
  };

  private isIn(...states: AppScreenState[]): boolean {
    return states.includes(this.appScreenState);
  }

  /** Rechecks the state at each step: the user may sign out while a prompt is showing. */
  private onAppReady = async (): Promise<void> => {
    const { APP, GUEST } = AppScreenState;
    start('startAnalyticsTracking', () => ConsentManager.startAnalyticsTracking());
    start('askForConsent', () => ConsentManager.askForConsent());
    if (!this.isUpdateChecked) {
      this.isUpdateChecked = true;
      start('checkUpdate', () => OTAManager.checkUpdate());
    }
    await this.startEngagementPlatform();
    if (SupportedFeatures.dynamic.enableMParticle) AnalyticsManager.track(AppEvents.SESSION_START);

    start('pushToken', () => PushNotificationManager.releaseToken());
    if (this.isIn(APP, GUEST)) await attempt('pushRegistration', registerForPush);
    if (this.isIn(APP)) {
      await showMissingInformationPopUp();
      start('showPartitionsPopUp', showPartitionsPopUp);
      dispatchFetchPromo();
    }
    if (!OPEN_STATES.has(this.appScreenState)) return;
    if (NavigationState.getAppStartCb()) NavigationState.handleAppStartCb();
    else await this.handleInitialIntent();
  };

  private async startEngagementPlatform(): Promise<void> {
    if (!SupportedFeatures.dynamic.enableBatchdotcom || !DynamicModules.batchdotcom()) return;
    try {
      await BatchdotcomService.init(await ConsentManager.isTrackingEnabled());
    } catch (error) {
      LoggerService.logError({
        message: 'Batchdotcom: Session identification failed',
        payload: error,
      });
    }
  }

  /** Opens the link or notification that launched the app. Each handler does so only once. */
  private async handleInitialIntent(): Promise<void> {
    await attempt('handleInitialUrl', () => DeepLinkManager.handleInitialUrl());
    start('handleInitialLink', () => DynamicLinkManager.handleInitialLink());
    start('handleInitialNotification', () => PushNotificationManager.handleInitialNotification());
  }

  private handleAppStateChange = (next: DeviceAppState): void => {
    // An iPhone is "inactive" behind a system prompt or Control Centre, with the app still in view.
    if (this.isFirstLaunch || next === 'inactive' || next === this.appState) return;
    this.appState = next;
    if (next !== 'active') {
      WebSocketManager.disconnect();
      return;
    }
    WebSocketManager.reconnect();
    start('newTimezone', restartInNewTimezone);
    if (SupportedFeatures.dynamic.enableMParticle) AnalyticsManager.track(AppEvents.SESSION_START);
  };

  notifyDependencyManagerLoadingState = (isLoading: boolean): void => {
    dispatch(AppActions.update({ dependencyManagerIsLoading: isLoading }));
  };

  /** Stores the network state, and retries an offline start-up when the connection returns. */
  handleConnectivityChange = async (given?: NetworkState): Promise<void> => {
    const run = this.networkRuns.start();
    const network = given ?? (await reachability.fetch());
    if (!DependencyManager.getInstance()?.storageService) return;
    const state = store.getState();
    const isBack = ConnectionStateSelector.getIsOffline(state) && isOnline(network);
    if (isBack) start('pushToken', () => PushNotificationManager.releaseToken());
    if (isBack && this.appState === 'active') WebSocketManager.reconnect();
    // The downloads may be open over the profile choice, with the last viewer's session.
    const isChoosingProfile = this.isIn(AppScreenState.USER_PROFILE_SELECT);
    if (isBack && (isChoosingProfile || isStartIncomplete(state))) await this.restartSession();
    if (this.networkRuns.apply(run)) dispatch(ConnectionStateActions.updateNetwork(network));
  };

  /** While offline, the tabs stay: the connectivity handler retries when the network is back. */
  private retryStartUp = async (): Promise<void> => {
    const state = store.getState();
    const canComplete = isStartIncomplete(state) && !ConnectionStateSelector.getIsOffline(state);
    if (!canComplete && !this.isIn(AppScreenState.OFFLINE)) return;
    await this.restartSession();
  };

  /** Reconnecting fires several events; they share one re-init. It also brings the translations. */
  private restartSession(): Promise<void> {
    const options = { shouldShowUserProfilesSelector: true, shouldUpdateLanguageAlignment: true };
    this.recovery ??= dispatch(AppActions.reinit(options)).finally(() => {
      this.recovery = undefined;
    });
    return this.recovery;
  }

  /** The start-up data arrives behind the splash, so the next root is built with the new flags. */
  private settleFeatures(): void {
    if (!this.areFeaturesProvisional || !hasStartData(store.getState())) return;
    this.areFeaturesProvisional = false;
    SupportedFeatures.setup();
    DownloadManager.start();
  }

  handleStoreUpdate = async (): Promise<void> => {
    if (this.isFirstLaunch) return;
    this.settleFeatures();
    if (!this.areAuthProvidersFetched) {
      const providers = AuthenticationSelectors.getState(store.getState()).providers.data;
      this.areAuthProvidersFetched = providers.length > 0;
    }
    const run = this.stateRuns.start();
    const next = await getAppScreenState(this.areAuthProvidersFetched);
    if (!this.stateRuns.apply(run) || next === this.appScreenState) return;
    this.appScreenState = next;
    startApp(next, true);
  };

  private themeSetupBegin = (): void => {
    dispatch(ThemeActions.setupRequest());
  };

  private themeSetupSuccess = (): void => {
    setDefaultNavigationOptions(DependencyManager.getRealmData()?.theme);
    dispatch(ThemeActions.setupSuccess());
  };
}
