/*
 * Connects the Didomi SDK to the set-up sequence of the base class: startSdk passes on the realm's
 * key and notice, then addListeners subscribes to changes. Consent is given only if all purposes
 * listed in the realm are enabled. The SDK supplies the consent as a script, a query string and a
 * plain string, and this class fits each to what web views, URLs and ads take.
 */
import { DynamicModules } from '../DynamicModules';
import { ConsentManagerUtils } from './ConsentManagerUtils';
import { SdkConsentProvider, splitIds } from './SdkConsentProvider';
import { type AdConsentStrings, EMPTY_CONSENT_SCRIPT } from './types';

const sdk = () => DynamicModules.didomi()?.module;
/**
 * The setting is one comma-separated string: 'C1, C2' gives ['C1', 'C2'], and a missing one gives
 * an empty list.
 */
const getPurposes = () => splitIds(ConsentManagerUtils.didomi.getConfig()?.purposeIds);

export class DidomiProvider extends SdkConsentProvider {
  protected readonly name = 'Didomi';

  async setLocale(languageCode: string): Promise<void> {
    await sdk()?.updateSelectedLanguage(languageCode.toLowerCase());
  }

  async getWebViewInjectableParams(): Promise<string> {
    // Replaces an empty script as well as a missing one, since a web view stays blank without a
    // script.
    return (await sdk()?.getJavaScriptForWebView()) || EMPTY_CONSENT_SCRIPT;
  }

  async getQueryParamsForURLs(): Promise<[string, string] | []> {
    const query = (await sdk()?.getQueryStringForWebView()) ?? '';
    // Only the first "=" separates: a consent string may end in padding.
    const at = query.indexOf('=');
    // 'didomi=YES=' is cut at index 6 into 'didomi' and 'YES='; a query without "=" gives an empty
    // array.
    return at < 0 ? [] : [query.slice(0, at), query.slice(at + 1)];
  }

  async getConsentStringsForAds(): Promise<AdConsentStrings> {
    return { tcString: (await sdk()?.getCurrentUserStatus())?.consent_string };
  }

  protected async startSdk(language: string): Promise<boolean> {
    const { apiKey, noticeId } = ConsentManagerUtils.didomi.getConfig() ?? {};
    if (!apiKey || !noticeId) return false;
    await sdk()?.initializeWithParameters({
      apiKey,
      noticeId,
      languageCode: language.toLowerCase(),
    });
    return true;
  }

  protected addListeners(onChange: () => void): void {
    const type = DynamicModules.didomi()?.EventType.CONSENT_CHANGED;
    // The event type comes from the module, so it is missing when the module is. Without purposes
    // there is nothing to listen for, because hasConsent then answers false whatever the user
    // chooses.
    if (type && getPurposes().length) sdk()?.addEventListener(type, onChange);
  }

  protected async hasConsent(): Promise<boolean> {
    const ids = getPurposes();
    // An empty list would pass every() and count as consent.
    if (!ids.length) return false;
    const status = await sdk()?.getCurrentUserStatus();
    return ids.every(id => status?.purposes?.[id]?.enabled);
  }

  protected async showNoticeIfDue(): Promise<void> {
    // The notice is set up only while the SDK still needs an answer, so a user who has chosen
    // isn't asked again.
    if (await sdk()?.shouldUserStatusBeCollected()) await sdk()?.setupUI();
  }

  protected async showPreferences(): Promise<void> {
    await sdk()?.showPreferences();
  }
}
