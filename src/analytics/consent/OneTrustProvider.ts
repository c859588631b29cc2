/*
 * Connects the OneTrust SDK to the set-up sequence of the base class. Starting the SDK and
 * changing its language are the same call, so startSdk validates the realm's configuration and
 * then goes through setLocale. The SDK's consent script serves twice: it is rewritten for web
 * views, and the ad strings are then read out of the rewritten text.
 */
import { isIos } from '#/base/deviceType';
import { isRecord } from '#/lib/isRecord';
import { OTDevicePermission } from '#/platform/consent/types';
import { tracking } from '#/platform/tracking';
import { DynamicModules } from '../DynamicModules';
import { ConsentManagerUtils } from './ConsentManagerUtils';
import { SdkConsentProvider, splitIds } from './SdkConsentProvider';
import { type AdConsentStrings, EMPTY_CONSENT_SCRIPT } from './types';

/**
 * The only status that counts as consent; any other value, undefined included, is a refusal.
 */
const CONSENT_GIVEN = 1;
/** How the SDK's script begins. */
const DECLARATION = 'var OTExternalConsent';

const sdk = () => DynamicModules.oneTrust();
const getConfig = () => ConsentManagerUtils.oneTrust.getConfig();
const getCategories = () => splitIds(getConfig()?.analyticsCategoryId);
const asString = (value: unknown) => (typeof value === 'string' ? value : undefined);

export class OneTrustProvider extends SdkConsentProvider {
  protected readonly name = 'OneTrust';

  /**
   * The SDK takes its language at the start, so a new language starts it again, with 'en' passed
   * as 'EN'.
   */
  async setLocale(languageCode: string): Promise<void> {
    const { sourceUrl, domainId } = getConfig() ?? {};
    if (!sourceUrl || !domainId) return;
    await sdk()?.startSDK(sourceUrl, domainId, languageCode.toUpperCase(), {}, false);
  }

  async showATTPrePrompt(): Promise<void> {
    // On iOS the explanation makes sense only while the system's prompt is still to come, that is,
    // while the permission is undetermined.
    if (isIos && (await tracking.getPermission()) !== 'undetermined') return;
    await sdk()?.showConsentUI(OTDevicePermission.IDFA);
  }

  /** A web view runs the script inside a function, where `var` wouldn't declare a global. */
  async getWebViewInjectableParams(): Promise<string> {
    const script = await sdk()?.getOTConsentJSForWebView();
    // Cuts off the declaration by its length and keeps the rest, so 'var OTExternalConsent = {…};'
    // becomes 'window.OTExternalConsent = {…};'. The script must therefore begin exactly with
    // DECLARATION.
    return script
      ? `window.OTExternalConsent${script.slice(DECLARATION.length)}`
      : EMPTY_CONSENT_SCRIPT;
  }

  async getConsentStringsForAds(): Promise<AdConsentStrings> {
    const script = await this.getWebViewInjectableParams();
    try {
      // Matches the text written by getWebViewInjectableParams, so the two must change together.
      // The match ends at the first closing brace, which suits a flat object only.
      const consent = JSON.parse(/window\.OTExternalConsent =(.*?\})/.exec(script)?.[1] ?? '');
      return { tcString: asString(consent.tcString), USPrivacy: asString(consent.USPrivacy) };
    } catch {
      // An empty object tells consentProviders that there are no strings here, and it goes on to
      // the next provider.
      return {};
    }
  }

  protected async startSdk(languageCode: string): Promise<boolean> {
    const config = getConfig();
    // Checks the analytics category too, which setLocale doesn't need but hasConsent does.
    if (!config || !ConsentManagerUtils.oneTrust.isValidProvider(config)) return false;
    await this.setLocale(languageCode);
    return true;
  }

  protected addListeners(onChange: () => void): void {
    // Changes are followed for the domain as well as for the categories. On iOS the SDK is given
    // the same ids first, so both steps share one list.
    const ids = [...getCategories(), ...splitIds(getConfig()?.domainId)];
    if (isIos) sdk()?.setBroadcastAllowedValues(ids);
    for (const id of ids) sdk()?.listenForConsentChanges(id, onChange);
  }

  protected async hasConsent(): Promise<boolean> {
    const statuses = await Promise.all(
      getCategories().map(id => sdk()?.getConsentStatusForCategory(id)),
    );
    // The length check keeps an empty category list from counting as consent.
    return statuses.length > 0 && statuses.every(status => status === CONSENT_GIVEN);
  }

  protected async showNoticeIfDue(): Promise<void> {
    if (await sdk()?.shouldShowBanner()) sdk()?.showBannerUI({});
  }

  protected async showPreferences(): Promise<void> {
    sdk()?.showPreferenceCenterUI({});
  }

  protected override isExpectedError(error: unknown): boolean {
    // An expected error isn't logged, but the set-up still remains incomplete and tracking denied.
    return isRecord(error) && String(error.code).toLowerCase().includes('error code: 6');
  }
}
