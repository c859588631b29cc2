import { applyMiddleware, createStore } from 'redux';
import { thunk } from 'redux-thunk';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { rootReducer } from '#/app/store/rootReducer';
import { lateImports } from '#/base/lateImports';
import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { type AppStore, setStore, store } from '#/base/store';
import { reachability } from '#/platform/reachability';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { MemoryStorageProvider } from '#/realm/storage/MemoryStorageProvider';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { session } from '#/session/session';
import type { SessionTokens } from '#/session/types';

type TestResponse = unknown | ((body: unknown) => unknown);

/**
 * A test session: the real store, reducers and token manager over in-memory storage. API responses
 * are stubbed by path, and any other path fails with a network error. Screen calls are recorded.
 * The device counts as offline, so failed requests aren't repeated.
 */
export function setupTestSession(responses: Record<string, TestResponse> = {}) {
  const storage = new MemoryStorageProvider();
  const requests: { path: string; body?: unknown; options?: unknown }[] = [];
  const send = async (url: string, body?: unknown, options?: unknown) => {
    const path = url.replace('https://service.example', '');
    requests.push({ path, body, options });
    const key = Object.keys(responses).find(prefix => path.startsWith(prefix));
    if (!key) throw { response: { message: 'Network request failed' } };
    const response = responses[key];
    return { parsedData: typeof response === 'function' ? await response(body) : response };
  };
  const realm = { settings: {}, theme: {}, authenticationProviders: [{ name: 'ID' }] };
  const realmService = {
    data: realm as Record<string, unknown>,
    processRawData: jest.fn(async () => realm),
    fetch: jest.fn(async () => realm),
  };
  DependencyManager.instance = {
    storageService: storage,
    httpService: {
      baseUrl: 'https://service.example/v2',
      get: (url: string, options?: unknown) => send(url, undefined, options),
      post: send,
      put: send,
    },
    realmService,
    appSettings: { deepLinkUrlPrefix: 'club', id: 'example.club' },
    preferredDomain: 'club.example',
  } as unknown as DependencyManager;

  const network = { type: 'none', isConnected: false, isInternetReachable: false } as const;
  jest.spyOn(reachability, 'fetch').mockResolvedValue(network);
  setStore(createStore(rootReducer as never, applyMiddleware(thunk)) as unknown as AppStore);
  SupportedFeatures.updateConfig({ enableGuests: false, enableMyList: false });
  AuthenticationManager.hasShownLogOutAlert = false;

  const screens = {
    callErrorAlert: jest.fn((_error: unknown, _context: string) => 'text of the alert'),
    navigate: jest.fn(),
    coreNavigate: jest.fn(),
    setStackRoot: jest.fn(),
    showSplashScreen: jest.fn(async () => undefined),
  };
  const prompts = {
    getShouldShowUserProfileSelect: jest.fn(() => false),
    setShouldShowAdobeProviderPrompt: jest.fn(),
    setShouldShowAppNotSupported: jest.fn(),
    setShouldShowUserProfileInit: jest.fn(),
    setShouldShowUserProfileSelect: jest.fn(),
    resetAppStartCb: jest.fn(),
  };
  const language = {
    initialiseDefaultLanguage: jest.fn(() => async () => undefined),
    updateAppLanguage: jest.fn(() => async () => undefined),
  };
  Object.assign(lateImports, {
    alerts: { callErrorAlert: screens.callErrorAlert },
    AuthenticationManager,
    DownloadManager: { start: jest.fn() },
    LanguageThunks: language,
    navigate: { navigate: screens.navigate, coreNavigate: screens.coreNavigate },
    NavigationState: prompts,
    NavigationWrapper: { setStackRoot: screens.setStackRoot },
    overlays: { dismissUserOverlays: jest.fn(), showSplashScreen: screens.showSplashScreen },
    presets: { getShowModalAnimation: () => undefined },
    session,
    setDefaultNavigationOptions: jest.fn(),
  });

  return {
    answers: responses,
    language,
    logged: jest.spyOn(LoggerService, 'logError').mockReset(),
    prompts,
    realmService,
    requests,
    screens,
    storage,
    tracked: jest.spyOn(AnalyticsManager, 'track').mockReset(),
    async signIn(tokens: SessionTokens) {
      await AuthenticationManager.updateTokens(tokens);
    },
    async readPair() {
      return [
        await storage.get(StorageKeys.AUTH_TOKEN),
        await storage.get(StorageKeys.REFRESH_TOKEN),
      ];
    },
    getAppFlags: () => store.getState().data.app,
    getUser: () => store.getState().authentication.session.user,
  };
}
