import type { FirebaseAnalytics, LoadFirebase, Messaging, RemoteConfig } from './types';

async function loadAnalytics(): Promise<FirebaseAnalytics> {
  const sdk = await import('@react-native-firebase/analytics');
  const analytics = sdk.getAnalytics();
  // The SDK validates its arguments synchronously; `async` turns that error into a rejection.
  return {
    logEvent: async (name, parameters) => sdk.logEvent(analytics, name, parameters),
    logScreenView: async screen => sdk.logScreenView(analytics, screen),
    setUserId: async id => sdk.setUserId(analytics, id),
    setUserProperty: async (name, value) => sdk.setUserProperty(analytics, name, value),
    setAnalyticsCollectionEnabled: async isEnabled =>
      sdk.setAnalyticsCollectionEnabled(analytics, isEnabled),
  };
}

async function loadMessaging(): Promise<Messaging> {
  const sdk = await import('@react-native-firebase/messaging');
  const messaging = sdk.getMessaging();
  return {
    getToken: () => sdk.getToken(messaging),
    deleteToken: () => sdk.deleteToken(messaging),
    onTokenRefresh: listener => ({ remove: sdk.onTokenRefresh(messaging, listener) }),
    getInitialNotification: () => sdk.getInitialNotification(messaging),
    onNotificationOpenedApp: listener => ({
      remove: sdk.onNotificationOpenedApp(messaging, listener),
    }),
    onMessage: listener => ({ remove: sdk.onMessage(messaging, listener) }),
  };
}

async function loadRemoteConfig(): Promise<RemoteConfig> {
  const sdk = await import('@react-native-firebase/remote-config');
  const remoteConfig = sdk.getRemoteConfig();
  return {
    fetchAndActivate: () => sdk.fetchAndActivate(remoteConfig),
    getAll: () => sdk.getAll(remoteConfig),
  };
}

export const loadFirebase: LoadFirebase = async ({ analytics, remoteConfig }) => ({
  messaging: await loadMessaging(),
  ...(analytics && { analytics: await loadAnalytics() }),
  ...(remoteConfig && { remoteConfig: await loadRemoteConfig() }),
});
