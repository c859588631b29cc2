import { AdsMacroHeaders } from '#/analytics/AdsMacroHeaders';
import { ConsentManager } from '#/analytics/ConsentManager';
import { DynamicModules } from '#/analytics/DynamicModules';
import { MedalliaDigitalService } from '#/analytics/MedalliaDigitalService';
import { fetchRemoteConfig } from '#/analytics/RemoteConfigContext';
import { DeviceInfo } from '#/base/DeviceInfo';
import { getEnvironment, isE2E } from '#/base/environment';
import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { dispatch, store } from '#/base/store';
import { prefetchSection, waitForPrefetch } from '#/browse/sections/firstPage';
import { ContentSection } from '#/content/vocabulary';
import { DownloadManager } from '#/downloads/DownloadManager';
import { dispatchFetchLiveEvents } from '#/flows/dispatchFetch';
import { LiveEventSelectors } from '#/flows/liveEvent/selectors';
import { loadDateLocale } from '#/labels/dates/dateLibrary';
import { LanguageSelectors } from '#/labels/language/selectors';
import { LanguageThunks } from '#/labels/language/thunks';
import { sleep } from '#/lib/sleep';
import { pubnubChannels } from '#/live/pubnubChannels';
import { pubnubConfig } from '#/live/pubnubConfig';
import { WebSocketManager } from '#/live/WebSocketManager';
import { AppScreenState } from '#/navigation/AppScreenState';
import { getBottomTabs } from '#/navigation/bottomTabs';
import { DeepLinkManager } from '#/navigation/links/DeepLinkManager';
import { DynamicLinkManager } from '#/navigation/links/DynamicLinkManager';
import { NavigationState } from '#/navigation/NavigationState';
import { PushNotificationManager } from '#/navigation/push/PushNotificationManager';
import { Screens } from '#/navigation/Screens';
import { StoreListeners } from '#/navigation/StoreListeners';
import { setAppOrientation } from '#/navigation/setAppOrientation';
import { setDefaultNavigationOptions } from '#/navigation/setDefaultNavigationOptions';
import { protectedStore } from '#/platform/protectedStore';
import { reachability } from '#/platform/reachability';
import { DependencyManager, DependencyManagerEvents } from '#/realm/DependencyManager';
import { requestSent } from '#/realm/http/defaultDriver';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { ThemeSetupManager } from '#/realm/theme/ThemeSetupManager';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { restartOnUserChange } from '#/session/restartOnUserChange';
import { session } from '#/session/session';
import { Images } from '#/theme/images/Images';
import { loadBuiltInFonts } from '#/theme/loadBuiltInFonts';
import type { App } from './App';
import { attempt, start } from './attempt';
import { ignoreEarlierLinks } from './restartInNewTimezone';
import { setRoot } from './startApp';

type Step = [name: string, run: (app: App) => unknown];

/**
 * If the first page arrives in time, the tabs render once with it, not first with a skeleton. They
 * wait for the menu anyway, so on a slower connection this costs nothing.
 */
const FIRST_PAGE_TIMEOUT = 100;

/** Replayed messages change the number of live events, so the list is fetched after them. */
const REPLAY_TIME = 2000;

/** Maximum wait for the first live connection before the live events are fetched without it. */
const CONNECTION_TIMEOUT = 5000;

/** Maximum wait for the init request to be sent, for example while another browser tab sends one. */
const SPLASH_DELAY = 100;

async function refreshTheme(): Promise<void> {
  if (!SupportedFeatures.static.enableThemeSetup) return;
  const { isConnected } = await reachability.fetch();
  if (isConnected !== true) return;
  ThemeSetupManager.loggerService = LoggerService;
  await ThemeSetupManager.setup(Images);
}

/** Prefetches the first tab's content while the tabs are being built. */
async function prefetchFirstPage(): Promise<void> {
  const [first] = getBottomTabs(store.getState());
  const { tokens } = await AuthenticationManager.getState();
  const isNext = tokens.authorisationToken && !NavigationState.getShouldShowUserProfileSelect();
  if (first?.screen === Screens.HOME && isNext) prefetchSection(ContentSection.HOME);
}

/**
 * Secrets are slow to read the first time, so this runs beside the other reads. If the tokens were
 * first read after the splash root is set, the init request would wait for the splash to render.
 */
async function preloadTokens(): Promise<void> {
  const keys = [StorageKeys.AUTH_TOKEN, StorageKeys.REFRESH_TOKEN];
  // The session reads them again, and handles a failure.
  await Promise.allSettled(keys.map(protectedStore.get));
}

/** Rendering the splash would delay the init request, so the request is sent first. */
async function initSessionBehindSplash(): Promise<void> {
  const sent = new Promise<void>(resolve => {
    const subscription = requestSent.on(() => {
      subscription.remove();
      resolve();
    });
  });
  const initialised = session.init({
    shouldUpdateLanguageAlignment: true,
    shouldShowUserProfilesSelector: true,
  });
  await Promise.race([sent, initialised, sleep(SPLASH_DELAY)]);
  setRoot(Screens.SPLASH);
  await initialised;
}

function subscribeToLiveEvents(app: App): void {
  if (isE2E()) return;
  WebSocketManager.subscribeToChannels(pubnubChannels.liveWithHandlers());
  // Events that start or end without a connection are missed: only recent messages are replayed.
  let timer: ReturnType<typeof setTimeout> | undefined;
  const hasTabs = () =>
    app.appScreenState === AppScreenState.APP || app.appScreenState === AppScreenState.GUEST;
  let isOpening = true;
  const connected = new Promise<void>(resolve => WebSocketManager.connected.on(resolve));
  WebSocketManager.opened = Promise.race([connected, sleep(CONNECTION_TIMEOUT)]).then(() => {
    isOpening = false;
  });
  WebSocketManager.connected.on(() => {
    // The tabs request the list after the first connection, so it lacks no event.
    const isListAhead = isOpening || !hasTabs();
    clearTimeout(timer);
    timer = setTimeout(() => {
      if (isListAhead && !LiveEventSelectors.getState(store.getState()).error) return;
      if (hasTabs()) dispatchFetchLiveEvents();
    }, REPLAY_TIME);
  });
}

const STEPS: Step[] = [
  [
    'saved state',
    app =>
      Promise.all([app.restored, preloadTokens(), attempt('earlierLinks', ignoreEarlierLinks)]),
  ],
  ['device facts', () => DeviceInfo.init()],
  ['logging tags', () => LoggerService.setAsyncTags()],
  ['orientation', () => setAppOrientation()],
  ['default screen options', () => setDefaultNavigationOptions()],
  [
    'loading listener',
    app =>
      DependencyManager.addEventListener(
        DependencyManagerEvents.LOADING,
        app.notifyDependencyManagerLoadingState,
      ),
  ],
  [
    'reachability',
    app =>
      reachability.addListener(network =>
        start('networkChange', () => app.handleConnectivityChange(network)),
      ),
  ],
  ['services', () => DependencyManager.setup(getEnvironment())],
  [
    'first language',
    () => {
      const language = LanguageSelectors.getState(store.getState());
      if (!language.canInitialiseLanguageOnFirstLaunch) return;
      start('defaultLanguage', () => dispatch(LanguageThunks.initialiseDefaultLanguage()));
    },
  ],
  ['session and splash', initSessionBehindSplash],
  ['other tabs', restartOnUserChange],
  ['date locale', () => loadDateLocale(LanguageSelectors.getLanguage(store.getState()))],
  ['first page', prefetchFirstPage],
  ['theme', refreshTheme],
  ['features', () => SupportedFeatures.setup()],
  ['outside SDKs', () => DynamicModules.init()],
  ['remote config', () => start('remoteConfig', fetchRemoteConfig)],
  ['feedback', () => MedalliaDigitalService.init()],
  ['live messages', () => WebSocketManager.setup({ pubnubConfig, dispatch })],
  ['live channels', subscribeToLiveEvents],
  ['connection', app => start('networkState', () => app.handleConnectivityChange())],
  ['downloads', () => DownloadManager.start()],
  ['store', app => store.subscribe(() => start('storeUpdate', app.handleStoreUpdate))],
  ['premieres', () => StoreListeners.premiereVodStateChange()],
  ['deep links', () => DeepLinkManager.init()],
  ['dynamic links', () => DynamicLinkManager.init()],
  ['push', () => PushNotificationManager.init()],
  ['consent', () => start('consent', () => ConsentManager.init())],
  ['ad-consent headers', () => start('adHeaders', () => AdsMacroHeaders.init())],
];

/**
 * Runs the steps from launch to the first root. A failed step is logged and skipped, so that a
 * missing browser feature or a native failure never leaves the user stuck on the splash.
 */
export async function runStartUp(app: App): Promise<void> {
  // The splash has no text, so fonts can load in parallel with the other steps.
  const fonts = attempt('startUp:fonts', loadBuiltInFonts);
  for (const [name, run] of STEPS) await attempt(`startUp:${name}`, () => run(app));
  await fonts;
  await waitForPrefetch(FIRST_PAGE_TIMEOUT);
}
