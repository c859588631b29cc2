import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { consentProviders } from './consent/consentProviders';
import { DynamicModules } from './DynamicModules';
import { LiveRampAtsManager } from './LiveRampAtsManager';

type Headers = Record<string, string>;

const getConsentHeaders = (isTrackingAllowed: boolean, tcString = '', USPrivacy = ''): Headers => ({
  'CM-DVC-DNT': isTrackingAllowed ? '0' : '1',
  'CM-CST-TCF': tcString,
  'CM-CST-USP': USPrivacy,
});

/** An id that can't be read is left out; a device without one says so. */
async function getDeviceHeaders(): Promise<Headers> {
  try {
    const device = await DynamicModules.advertisingId()?.getAdvertisingId();
    return {
      'CM-DVC-LAT': device?.isLimitAdTrackingEnabled ? '1' : '0',
      'CM-DVC-IFA': device?.advertisingId ?? '',
    };
  } catch {
    return {};
  }
}

/** What the player tells the ad server about the viewer's consent and the device. */
export class AdsMacroHeaders {
  /** Absent while the realm shows no ads. */
  static adsMacroHeaders: Headers | undefined;
  static #starts = 0;

  /** Starts anew from the consent as it is now. */
  static async init(): Promise<void> {
    if (!SupportedFeatures.dynamic.enableAds) return;
    AdsMacroHeaders.#starts += 1;
    const start = AdsMacroHeaders.#starts;
    try {
      const isTrackingAllowed = await consentProviders.isTrackingEnabled();
      const { tcString, USPrivacy } = await consentProviders.getConsentStringsForAds();
      // The answers of an earlier start may be older than a withdrawal.
      if (start !== AdsMacroHeaders.#starts) return;
      AdsMacroHeaders.adsMacroHeaders = getConsentHeaders(isTrackingAllowed, tcString, USPrivacy);
    } catch (error) {
      // An earlier consent must not speak for a viewer who may have withdrawn it.
      if (start === AdsMacroHeaders.#starts) {
        AdsMacroHeaders.adsMacroHeaders = getConsentHeaders(false);
      }
      throw error;
    }
  }

  /** Adds what is asked anew for each playback. */
  static async update(): Promise<void> {
    const consent = AdsMacroHeaders.adsMacroHeaders;
    if (!consent) return;
    const headers = { ...consent };
    const { enableAdvertisingId, enableLiveRampAts } = SupportedFeatures.dynamic;
    if (enableAdvertisingId) Object.assign(headers, await getDeviceHeaders());
    if (enableLiveRampAts) {
      const { 'CM-CST-TCF': tcString = '', 'CM-CST-USP': USPrivacy = '' } = headers;
      headers['CM-DVC-ATS'] = (await LiveRampAtsManager.getEnvelope(tcString, USPrivacy)) ?? '';
    }
    // Made for a consent that has changed meanwhile, the headers are worth nothing.
    if (AdsMacroHeaders.adsMacroHeaders !== consent) return AdsMacroHeaders.update();
    AdsMacroHeaders.adsMacroHeaders = headers;
  }
}
