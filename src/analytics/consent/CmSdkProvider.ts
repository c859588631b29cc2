/*
 * Connects the consentmanager SDK to the set-up sequence of the base class, which calls startSdk,
 * then addListeners, and asks for consent or preferences only once both are done. The exported
 * consent string travels on to web views as a URL hash and to opened links as a query parameter.
 * The configuration is read from the realm on each use and not kept here.
 */
import { lateImports } from '#/base/lateImports';
import { LoggerService } from '#/base/logging/LoggerService';
import { openInAppBrowser } from '#/platform/inAppBrowser';
import { DependencyManager } from '#/realm/DependencyManager';
import { DynamicModules } from '../DynamicModules';
import { addQueryParams } from './addQueryParams';
import { ConsentManagerUtils } from './ConsentManagerUtils';
import { SdkConsentProvider } from './SdkConsentProvider';
import type { AdConsentStrings } from './types';

const IMPORT_PARAM = 'cmpimport';

/**
 * Looked up on each call and used with "?.", so a module that isn't available leads to empty
 * results instead of exceptions.
 */
const sdk = () => DynamicModules.cmSdk();
const exportConsent = async () => (await sdk()?.exportCMPInfo()) ?? '';
const report = (payload: unknown) => LoggerService.logError({ message: 'CmSdk:Error', payload });

/** Escapes whatever could end a single-quoted string literal. */
const escapeForScript = (text: string) =>
  text.replace(
    /['\\\n\r\u2028\u2029]/g,
    char => `\\u${char.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

async function openLink(url: string): Promise<void> {
  const consent = await exportConsent();
  // Without a consent string the map is empty and the URL stays as it is. Otherwise an old value
  // is replaced: with the consent 'NO=', a link ending in "?cmpimport=old" ends in
  // "?cmpimport=NO%3D".
  const params = new Map(consent ? [[IMPORT_PARAM, consent]] : []);
  await openInAppBrowser(
    addQueryParams(url, params),
    DependencyManager.getRealmData()?.theme.colors.background,
  );
}

/** The consentmanager platform. */
export class CmSdkProvider extends SdkConsentProvider {
  protected readonly name = 'CmSdk';

  /**
   * The language is part of the URL configuration, so a change of language sends the whole
   * configuration again, with 'en' as 'EN'.
   */
  async setLocale(languageCode: string): Promise<void> {
    const { id, domain, appName } = ConsentManagerUtils.cmSdk.getConfig() ?? {};
    if (!id || !domain) return;
    await sdk()?.setUrlConfig({ id, domain, language: languageCode.toUpperCase(), appName });
  }

  async getWebViewInjectableParams(): Promise<string> {
    return `window.location.hash='${IMPORT_PARAM}=${escapeForScript(await exportConsent())}';true;`;
  }

  async getQueryParamsForURLs(): Promise<[string, string]> {
    return [IMPORT_PARAM, await exportConsent()];
  }

  async getConsentStringsForAds(): Promise<AdConsentStrings> {
    return { tcString: (await sdk()?.getUserStatus())?.tcf };
  }

  protected async startSdk(languageCode: string): Promise<boolean> {
    const config = ConsentManagerUtils.cmSdk.getConfig();
    // Returning false makes the base class stop before it adds listeners, and tracking stays
    // denied.
    if (!config?.id || !config.domain) return false;
    await this.setLocale(languageCode);
    await sdk()?.setWebViewConfig({ respectsSafeArea: true, allowsOrientationChanges: true });
    return true;
  }

  protected addListeners(onChange: () => void): void {
    sdk()?.addConsentListener(onChange);
    // The SDK doesn't wait for the link to open, so a rejected promise has to be caught here.
    sdk()?.addClickLinkListener(url => void openLink(url).catch(report));
    sdk()?.addErrorListener(message => {
      lateImports.overlays.showToast({ message });
      report(message);
    });
  }

  protected async hasConsent(): Promise<boolean> {
    const ids = ConsentManagerUtils.cmSdk.getConfig()?.purposeIds;
    // Needed because every() is true for an empty list, which would count as consent.
    if (!ids?.length) return false;
    const status = await sdk()?.getUserStatus();
    // All configured purposes must be granted, in upper or lower case; a missing status or purpose
    // counts as a refusal.
    return ids.every(id => status?.purposes?.[id]?.toLowerCase() === 'granted');
  }

  protected async showNoticeIfDue(): Promise<void> {
    await sdk()?.checkAndOpen(false);
  }

  protected async showPreferences(): Promise<void> {
    await sdk()?.forceOpen(false);
  }
}
