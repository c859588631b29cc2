import { isE2E } from '#/base/environment';
import { LoggerService } from '#/base/logging/LoggerService';
import { AppActions } from '#/base/state/app/actions';
import { dispatch } from '#/base/store';
import { device } from '#/platform/device';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AdsMacroHeaders } from './AdsMacroHeaders';
import { AnalyticsManager } from './AnalyticsManager';
import { BatchdotcomService } from './BatchdotcomService';
import { AppTrackingTransparencyProvider } from './consent/AppTrackingTransparencyProvider';
import { addQueryParams } from './consent/addQueryParams';
import { consentProviders } from './consent/consentProviders';
import { type AdConsentStrings, ConsentChangeSource, type ConsentProvider } from './consent/types';
import { LiveRampAtsManager } from './LiveRampAtsManager';

const report = (message: string) => (payload: unknown) =>
  LoggerService.logError({ message, payload });

/**
 * Combines all tracking consent providers and propagates changes to the services that depend on
 * them.
 */
export class ConsentManager {
  static #changes = 0;

  static get services(): ConsentProvider[] {
    return consentProviders.list;
  }

  /** Runs once, after the realm's feature flags and the third-party SDKs have loaded. */
  static async init(): Promise<void> {
    if (ConsentManager.services.length) return;
    const services = consentProviders.build();
    consentProviders.ready = Promise.all(
      services.map(service => service.init?.(ConsentManager.onConsentValueChange)),
    );
    await consentProviders.ready;
    ConsentManager.setPrivacySettingsMenuItem();
  }

  static isTrackingEnabled(): Promise<boolean> {
    return consentProviders.isTrackingEnabled();
  }

  static async startAnalyticsTracking(): Promise<void> {
    const change = ConsentManager.#changes;
    const isAllowed = await ConsentManager.#isTrackingSurelyEnabled();
    // A consent change in the meantime restarts analytics itself, and this result may be stale.
    if (change === ConsentManager.#changes) await AnalyticsManager.init(isAllowed);
  }

  /** Treats unreadable consent as denied. */
  static async #isTrackingSurelyEnabled(): Promise<boolean> {
    try {
      return await ConsentManager.isTrackingEnabled();
    } catch (error) {
      report('ConsentManager: could not read the consent')(error);
      return false;
    }
  }

  static async askForConsent(): Promise<void> {
    if (isE2E()) return;
    await consentProviders.ready;
    if (SupportedFeatures.dynamic.enableATTPrePrompt) {
      await Promise.all(ConsentManager.services.map(service => service.showATTPrePrompt?.()));
    }
    const system = ConsentManager.services.find(
      service => service instanceof AppTrackingTransparencyProvider,
    );
    if (system && !(await system.isTrackingEnabled())) {
      // The other providers prompt once the system permission is granted: that emits a change,
      // which calls this again.
      await system.askForConsent?.();
      return;
    }
    ConsentManager.#broadcast(service => service.askForConsent?.());
  }

  /** Applies a change to every service that needs consent; one failing doesn't block the others. */
  static onConsentValueChange = async (source?: ConsentChangeSource): Promise<void> => {
    ConsentManager.#changes += 1;
    const change = ConsentManager.#changes;
    if (source === ConsentChangeSource.APP_TRACKING_TRANSPARENCY) {
      ConsentManager.askForConsent().catch(report('ConsentManager: could not ask for consent'));
    }
    const isAllowed = await ConsentManager.#isTrackingSurelyEnabled();
    // A stale result must not overwrite a newer change.
    if (change !== ConsentManager.#changes) return;

    AnalyticsManager.init(isAllowed).catch(report('ConsentManager: could not restart analytics'));
    await BatchdotcomService.updateConsent(isAllowed).catch(
      report('Batchdotcom: Failed to update consent'),
    );
    ConsentManager.setPrivacySettingsMenuItem();
    await LiveRampAtsManager.forgetEnvelope().catch(report('LiveRamp: Failed to forget envelope'));
    await AdsMacroHeaders.init().catch(report('ConsentManager: could not refresh the ad headers'));
  };

  /** The SDKs are native only, so a browser has no settings to show. */
  static setPrivacySettingsMenuItem(): void {
    const hasPrivacySettingsMenuItem =
      !device.isBrowser && ConsentManager.services.some(service => service.showPrivacySettings);
    dispatch(AppActions.update({ hasPrivacySettingsMenuItem }));
  }

  static showPrivacySettings(): void {
    ConsentManager.#broadcast(service => service.showPrivacySettings?.());
  }

  static async setLocale(locale: string): Promise<void> {
    const language = locale.slice(0, 2);
    try {
      await Promise.all(ConsentManager.services.map(service => service.setLocale?.(language)));
    } catch (error) {
      LoggerService.addBreadcrumb({
        message: 'ConsentManager: could not set locale',
        data: { locale, error },
      });
    }
  }

  /** Whether a web view must wait for the consent script before it loads. */
  static shouldWaitForWebViewInjectableParams(): boolean {
    return ConsentManager.services.some(service => service.getWebViewInjectableParams);
  }

  static async getWebViewInjectableParams(): Promise<string> {
    await consentProviders.ready;
    const scripts = await Promise.all(
      ConsentManager.services.map(service => service.getWebViewInjectableParams?.()),
    );
    return scripts.reduce<string>((all, script) => (script ? `${all}\n${script}` : all), '');
  }

  /** Adds the consent to a sign-in URL as query parameters. */
  static async transformUrlWithConsent(url: string): Promise<string> {
    await consentProviders.ready;
    const pairs = await Promise.all(
      ConsentManager.services.map(service => service.getQueryParamsForURLs?.()),
    );
    const params = new Map<string, string>();
    for (const [key, value] of pairs.map(pair => pair ?? [])) {
      if (key && value) params.set(key, value);
    }
    return addQueryParams(url, params);
  }

  static getConsentStringsForAds(): Promise<AdConsentStrings> {
    return consentProviders.getConsentStringsForAds();
  }

  /** Calls every provider without awaiting the results. */
  static #broadcast(start: (service: ConsentProvider) => unknown): void {
    for (const service of ConsentManager.services) {
      new Promise(resolve => resolve(start(service))).catch(
        report('ConsentManager: a source failed'),
      );
    }
  }
}
