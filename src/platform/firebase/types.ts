import type { Subscription } from '#/lib/Subscription';

export interface FirebaseAnalytics {
  logEvent(name: string, parameters?: Record<string, unknown>): Promise<void>;
  logScreenView(screen: { screen_name: string; screen_class: string }): Promise<void>;
  setUserId(id: string | null): Promise<void>;
  setUserProperty(name: string, value: string | null): Promise<void>;
  setAnalyticsCollectionEnabled(isEnabled: boolean): Promise<void>;
}

export interface PushMessage {
  messageId?: string;
  notification?: { title?: string; body?: string };
  data?: Record<string, unknown>;
}

export interface Messaging {
  getToken(): Promise<string | undefined>;
  /** Makes the current token invalid, for which it needs the network. The next one is another. */
  deleteToken(): Promise<void>;
  onTokenRefresh(listener: (token: string) => void): Subscription;
  /** The notification that launched the app. */
  getInitialNotification(): Promise<PushMessage | null>;
  onNotificationOpenedApp(listener: (message: PushMessage) => void): Subscription;
  /** Emits the messages that arrive in the foreground. */
  onMessage(listener: (message: PushMessage) => void): Subscription;
}

export type RemoteParameters = Record<
  string,
  { asBoolean(): boolean; asNumber(): number; asString(): string }
>;

export interface RemoteConfig {
  fetchAndActivate(): Promise<unknown>;
  getAll(): RemoteParameters;
}

export interface DynamicLink {
  /** The resolved URL. */
  url: string;
}

export interface DynamicLinks {
  onLink(listener: (link: DynamicLink) => void): unknown;
  getInitialLink(): Promise<DynamicLink | null>;
}

export interface FirebaseSdk {
  analytics?: FirebaseAnalytics;
  /** No adapter provides it: the vendor has discontinued the service. */
  links?: DynamicLinks;
  messaging?: Messaging;
  remoteConfig?: RemoteConfig;
}

/** Loads messaging, and the other modules on request. */
export type LoadFirebase = (modules: {
  analytics: boolean;
  remoteConfig: boolean;
}) => Promise<FirebaseSdk | undefined>;
