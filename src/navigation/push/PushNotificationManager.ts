import { DynamicModules } from '#/analytics/DynamicModules';
import { getMParticleMarketingProvider } from '#/analytics/providerGuards';
import { isE2E } from '#/base/environment';
import { NOTIFICATIONS_ARE_NOT_ALLOWED, SERVICE_NOT_AVAILABLE } from '#/base/logging/errors';
import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import type { Subscription } from '#/lib/Subscription';
import { e2eBridge } from '#/platform/e2eBridge';
import type { Messaging, PushMessage } from '#/platform/firebase/types';
import { notifications } from '#/platform/notifications';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { DeepLinkManager } from '../links/DeepLinkManager';
import { registerDevice } from './registerDevice';

/** One for all messages: Android lists every channel in the app's notification settings. */
const CHANNEL = 'default_notification_channel';

const RequestStatus = { SUCCESS: 'success', FAILED: 'failed' } as const;

const errorMatches = (error: unknown, text: string) =>
  error instanceof Error && error.message.includes(text);

function logFailure(step: string) {
  return (payload: unknown) =>
    LoggerService.logError({ message: `PushnotificationManager:${step}`, payload });
}

const storage = () => DependencyManager.getInstance()?.storageService;

async function isRegistered(): Promise<boolean> {
  const status = await storage()?.get(StorageKeys.FIREBASE_TOKEN_REQUEST_STATUS);
  return status === RequestStatus.SUCCESS;
}

async function storeRegistration(token: string, status: string): Promise<void> {
  await storage()?.set(StorageKeys.FIREBASE_TOKEN, token);
  await storage()?.set(StorageKeys.FIREBASE_TOKEN_REQUEST_STATUS, status);
}

/** Whether a user who is gone has registered the token: a purge removes only its status. */
async function isTokenOfFormerUser(): Promise<boolean> {
  if (!(await storage()?.get(StorageKeys.FIREBASE_TOKEN))) return false;
  if (!(await storage()?.get(StorageKeys.FIREBASE_TOKEN_REQUEST_STATUS))) return true;
  return !(await AuthenticationManager.getState()).tokens.authorisationToken;
}

/** Prompts if permission is undetermined; a permanent denial is not an error. */
async function ensurePermission(): Promise<boolean> {
  try {
    return (await notifications.isPermitted()) || (await notifications.requestPermission());
  } catch (error) {
    if (!errorMatches(error, NOTIFICATIONS_ARE_NOT_ALLOWED)) logFailure('requestPermission')(error);
    return false;
  }
}

async function getToken(module: Messaging): Promise<string | undefined> {
  await PushNotificationManager.releaseToken();
  try {
    return await module.getToken();
  } catch (payload) {
    if (!errorMatches(payload, SERVICE_NOT_AVAILABLE)) {
      LoggerService.logMessage({ message: 'PushnotificationManager:getToken:Error', payload });
    }
    return undefined;
  }
}

/** Returns false if mParticle isn't available. */
function registerWithMParticle(token: string): boolean {
  const mParticle = DynamicModules.mParticle();
  if (!mParticle) return false;
  mParticle.logPushRegistration(token, getMParticleMarketingProvider()?.settings?.senderId);
  return true;
}

function openLinkOf(data: PushMessage['data']): boolean {
  const url = data?.url;
  if (typeof url !== 'string') return false;
  DeepLinkManager.handleLink(url);
  return true;
}

/**
 * Registers the device for push notifications with the backend or mParticle, depending on the
 * realm, and opens notification links.
 */
export class PushNotificationManager {
  static module: Messaging | undefined;
  static isInitialNotificationConsumed = false;
  static listenersCreated = false;
  static messageListener: Subscription | undefined;
  private static openedId: string | undefined;
  private static releasing: Promise<void> | undefined;

  static init(): void {
    PushNotificationManager.clearBadgeCount();
    PushNotificationManager.module ??= DynamicModules.firebase().messaging;
  }

  static clearBadgeCount(): void {
    notifications.setBadgeCount(0).catch(() => {
      // A stale badge count is harmless.
    });
  }

  static createListeners(): void {
    const { module, listenersCreated } = PushNotificationManager;
    if (listenersCreated) return;
    if (isE2E()) {
      e2eBridge.open('openNotification', ({ data }: PushMessage) => openLinkOf(data));
    }
    if (!module) return;
    PushNotificationManager.listenersCreated = true;
    module.onNotificationOpenedApp(({ data, messageId }) => {
      PushNotificationManager.openedId = messageId;
      // Android also returns it as the one that launched the app, and would open it again later.
      if (openLinkOf(data)) PushNotificationManager.isInitialNotificationConsumed = true;
    });
    PushNotificationManager.messageListener = module.onMessage(message => {
      PushNotificationManager.handleDisplayNotification(message).catch(logFailure('display'));
    });
    notifications.onPressed(openLinkOf);
  }

  /** The OS doesn't display notifications that arrive while the app is in the foreground. */
  static async handleDisplayNotification({ notification, data }: PushMessage): Promise<void> {
    if (!PushNotificationManager.module || (await isTokenOfFormerUser())) return;
    await notifications.createChannel(CHANNEL, CHANNEL);
    await notifications.show({
      title: notification?.title,
      body: notification?.body,
      data,
      channelId: CHANNEL,
    });
  }

  /** Opens the link of the notification that launched the app, once per process. */
  static async handleInitialNotification(): Promise<void> {
    const message = await PushNotificationManager.module?.getInitialNotification();
    if (!message || PushNotificationManager.isInitialNotificationConsumed) return;
    PushNotificationManager.isInitialNotificationConsumed = openLinkOf(message.data);
  }

  /** Opens the link of the notification that started a new activity; the SDK returns each one once. */
  static async handleRestartNotification(): Promise<void> {
    const { listenersCreated, module } = PushNotificationManager;
    if (!module || !listenersCreated) return;
    // The SDK may return the last one that the listener received, from the activity and its memory.
    for (let attempt = 0; attempt < 3; attempt += 1) {
      const message = await module.getInitialNotification();
      if (message?.messageId && message.messageId === PushNotificationManager.openedId) continue;
      openLinkOf(message?.data);
      return;
    }
  }

  // The end of a registration

  /** Called when another user takes over. */
  static async forgetUser(): Promise<void> {
    await storage()?.remove(StorageKeys.FIREBASE_TOKEN_REQUEST_STATUS);
    // Not awaited: it needs the network.
    void PushNotificationManager.releaseToken();
    await notifications.dismissAll();
  }

  /**
   * Invalidates the token of a user who is gone, whose messages would arrive until someone else
   * registers: the API can't end a registration. Never rejects; the next launch, connection or
   * registration repeats a failed attempt.
   */
  static releaseToken(): Promise<void> {
    PushNotificationManager.releasing ??= PushNotificationManager.deleteFormerToken()
      .catch(() => {
        // Usually offline.
      })
      .finally(() => {
        PushNotificationManager.releasing = undefined;
      });
    return PushNotificationManager.releasing;
  }

  private static async deleteFormerToken(): Promise<void> {
    const { module } = PushNotificationManager;
    if (!module || !(await isTokenOfFormerUser())) return;
    await module.deleteToken();
    await storage()?.remove(StorageKeys.FIREBASE_TOKEN);
    await storage()?.remove(StorageKeys.FIREBASE_TOKEN_REQUEST_STATUS);
  }

  // Registration with the backend

  /** Retries on every launch until it succeeds once. */
  static async requestInitialTokenRegistrationIfNeeded(): Promise<void> {
    if (SupportedFeatures.dynamic.enableMParticleBraze || !PushNotificationManager.module) return;
    if (await isRegistered()) return;
    PushNotificationManager.checkAndRequestPermission().catch(logFailure('registration'));
  }

  static async checkAndRequestPermission(): Promise<void> {
    const { enableMParticleBraze, enablePushNotifications } = SupportedFeatures.dynamic;
    const { module } = PushNotificationManager;
    if (enableMParticleBraze || !module || !enablePushNotifications) return;
    if (!(await ensurePermission())) return;
    const token = await getToken(module);
    if (token) await PushNotificationManager.saveToken(token);
  }

  /** Stores nothing for a signed-out user, so the next launch retries. */
  static async saveToken(token: string): Promise<void> {
    const state = await AuthenticationManager.getState().catch(() => undefined);
    if (state && !state.tokens.authorisationToken) return;
    // First, because the backend may accept a request whose response never arrives.
    await storeRegistration(token, RequestStatus.FAILED);
    if (!state) return;
    try {
      await registerDevice(token, state);
    } catch {
      // Fails silently: the next launch retries.
      return;
    }
    // A purge has removed it if the user has changed since.
    const status = await storage()?.get(StorageKeys.FIREBASE_TOKEN_REQUEST_STATUS);
    if (status) await storeRegistration(token, RequestStatus.SUCCESS);
  }

  // Registration with mParticle

  static async checkAndRequestPermissionBraze(): Promise<void> {
    if (!SupportedFeatures.dynamic.enableMParticleBraze) return;
    const { enableFirebaseMessaging } = SupportedFeatures.static;
    if (enableFirebaseMessaging && (await isRegistered())) return;
    await ensurePermission();
    const { module } = PushNotificationManager;
    if (!enableFirebaseMessaging || !module) return;
    const token = await getToken(module);
    if (token && registerWithMParticle(token)) {
      await storeRegistration(token, RequestStatus.SUCCESS);
    }
  }
}
