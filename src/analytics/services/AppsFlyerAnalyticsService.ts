/*
 * Runs the AppsFlyer SDK for one realm: the constructor lifts an earlier stop, sets link domains,
 * listens for deep links and then initialises. Once initialisation succeeds, its callback
 * registers the uninstall token and sends the first-open event. These steps finish at unknown
 * times, so they consult `#isClosed` before acting. `close` sets that flag and removes the
 * subscriptions collected on the way.
 */
import { isIos } from '#/base/deviceType';
import { lateImports } from '#/base/lateImports';
import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { createSerialQueue } from '#/lib/createSerialQueue';
import type { Subscription } from '#/lib/Subscription';
import type { AppsFlyerSdk } from '#/platform/appsFlyer/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { deviceStore } from '#/session/deviceStore';
import { DynamicModules } from '../DynamicModules';
import {
  type AnalyticsData,
  type AnalyticsService,
  AnalyticsServiceName,
  type AnalyticsUser,
} from '../types';

/** The SDK resolves links on its own domain without being configured for it. */
const ONE_LINK_SUFFIX = '.onelink.me';
/**
 * The longest the SDK waits for the user's answer to the iOS tracking prompt.
 */
const ATT_TIMEOUT_SECONDS = 10;

/** Shared by all instances: two consent changes in a row must not both send the first open. */
const enqueueFirstOpen = createSerialQueue();

export class AppsFlyerAnalyticsService implements AnalyticsService {
  readonly serviceName = AnalyticsServiceName.APPSFLYER;
  readonly serviceModule = DynamicModules.appsFlyer();
  serviceUserId: string | undefined;
  readonly #subscriptions: Subscription[] = [];
  /**
   * Set by `close` and never cleared, so a closed instance is not reusable; tracking starts again
   * with a new one.
   */
  #isClosed = false;

  constructor() {
    const sdk = this.serviceModule;
    const services = DependencyManager.getInstance();
    const devKey = services?.appSettings.appsFlyerDevKey;
    // The store id is required on iOS alone.
    if (!sdk || !devKey || (isIos && !services.appStoreId)) return;
    // Undoes the `stop(true)` with which an earlier instance may have been closed.
    sdk.stop(false);
    this.#setupCustomDomains(sdk, services.appSettings.appsFlyerCustomDomains);
    // Registered before `initSdk`, so that the link which launched the app finds a listener.
    this.#registerDeepLinkListener(sdk);
    this.#initializeSdk(sdk, devKey, services.appStoreId);
  }

  /**
   * A rejected SDK call reaches the caller, who has to handle it.
   */
  async track(event: string, data: AnalyticsData = {}): Promise<void> {
    await this.serviceModule?.logEvent(event, data);
  }

  setUser({ id }: AnalyticsUser): void {
    // An empty id clears it.
    this.serviceModule?.setCustomerUserId(id ?? '');
    this.serviceUserId = id;
  }

  unsetUser(): void {
    this.setUser({});
  }

  close(isTrackingAllowed: boolean): void {
    this.#isClosed = true;
    // `splice(0)` empties the list, so closing twice removes each subscription once.
    for (const subscription of this.#subscriptions.splice(0)) subscription.remove();
    if (!isTrackingAllowed) this.serviceModule?.stop(true);
  }

  #setupCustomDomains(sdk: AppsFlyerSdk, list = ''): void {
    // The setting is a comma-separated list in which spaces and empty items are tolerated: `'x,
    // y.onelink.me,,'` gives `['x']`.
    const customDomains = list
      .split(',')
      .map(domain => domain.trim())
      .filter(domain => domain && !domain.endsWith(ONE_LINK_SUFFIX));
    if (!customDomains.length) return;
    const prefix = 'AppsFlyer:setOneLinkCustomDomains:';
    sdk.setOneLinkCustomDomains(
      customDomains,
      () => LoggerService.addBreadcrumb({ message: `${prefix}success`, data: { customDomains } }),
      error => LoggerService.logError({ message: `${prefix}${error}`, payload: { customDomains } }),
    );
  }

  #registerDeepLinkListener(sdk: AppsFlyerSdk): void {
    // The SDK returns a bare unsubscribe function, wrapped below to fit `Subscription`.
    const remove = sdk.onDeepLink(({ deepLinkStatus, data, ...result }) => {
      if (deepLinkStatus === 'FOUND') {
        // The value comes from outside the app, so it is handed on only if it is a non-empty
        // string.
        const link: unknown = data?.deep_link_value;
        if (link && typeof link === 'string') lateImports.DeepLinkManager.handleLink(link);
      } else if (deepLinkStatus !== 'NOT_FOUND') {
        // Without `data`: a link may carry sign-in parameters.
        const message = `AppsFlyer:onDeepLink:unhandledStatus:${deepLinkStatus}`;
        LoggerService.addBreadcrumb({ message, data: result });
      }
    });
    this.#subscriptions.push({ remove });
  }

  #initializeSdk(sdk: AppsFlyerSdk, devKey: string, appId: string): void {
    // Kept apart from `devKey` because both callbacks below log this object; the key is added for
    // the SDK call alone.
    const options = {
      isDebug: false,
      appId,
      onInstallConversionDataListener: true,
      onDeepLinkListener: true,
      timeToWaitForATTUserAuthorization: ATT_TIMEOUT_SECONDS,
    };
    sdk.initSdk(
      { ...options, devKey },
      result => {
        LoggerService.addBreadcrumb({ message: `AppsFlyer:initSdk:${result}`, data: options });
        // Initialisation may finish after `close`; going on would add a subscription that nobody
        // removes.
        if (this.#isClosed) return;
        // The two tasks run independently, each with its own error log, so a failing token does
        // not hold back the first-open event.
        this.#registerUninstallToken(sdk).catch(payload =>
          LoggerService.logError({ message: 'AppsFlyer:registerUninstallToken:getToken', payload }),
        );
        enqueueFirstOpen(() => this.#sendFirstOpenEvent(sdk)).catch(payload =>
          LoggerService.logError({ message: 'AppsFlyer:sendFirstOpenEvent', payload }),
        );
      },
      error => LoggerService.logError({ message: `AppsFlyer:initSdk:${error}`, payload: options }),
    );
  }

  async #registerUninstallToken(sdk: AppsFlyerSdk): Promise<void> {
    const { messaging } = DynamicModules.firebase();
    if (!messaging) return;
    const send = (token?: string) => {
      // Checked on delivery, as the instance may be closed while `getToken` is pending.
      if (token && !this.#isClosed) sdk.updateServerUninstallToken(token);
    };
    // Subscribed before the first `await`, so a refresh during `getToken` is not missed and
    // `close` already finds the subscription.
    this.#subscriptions.push(messaging.onTokenRefresh(send));
    send(await messaging.getToken());
  }

  async #sendFirstOpenEvent(sdk: AppsFlyerSdk): Promise<void> {
    const key = StorageKeys.APPSFLYER_FIRST_OPEN_SENT;
    // The flag is checked after the read, since `close` may have run meanwhile.
    if ((await deviceStore().get(key)) || this.#isClosed) return;
    await sdk.logEvent('first_open', {});
    // Stored after the event succeeded, so a failed send is tried again at the next
    // initialisation. A queued second run reads the flag after this write and stops.
    await deviceStore().set(key, 'true');
  }
}
