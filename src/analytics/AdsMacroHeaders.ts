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

/** Omits the headers if the id can't be read; a device without an id sends an empty one. */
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

/** The consent and device headers that the player sends to the ad server. */
export class AdsMacroHeaders {
  /** Undefined when the realm has ads disabled. */
  static adsMacroHeaders: Headers | undefined;
  static #starts = 0;
  /** Counts changes of consent and of user, which make an update in flight stale. */
  static #resets = 0;

  /** Resets the headers from the current consent. */
  static async init(): Promise<void> {
    if (!SupportedFeatures.dynamic.enableAds) return;
    // A video may start before the consent is known.
    AdsMacroHeaders.adsMacroHeaders ??= getConsentHeaders(false);
    AdsMacroHeaders.#starts += 1;
    const start = AdsMacroHeaders.#starts;
    try {
      const isTrackingAllowed = await consentProviders.isTrackingEnabled();
      const { tcString, USPrivacy } = await consentProviders.getConsentStringsForAds();
      // A superseded call may have read the consent before it was withdrawn.
      if (start !== AdsMacroHeaders.#starts) return;
      AdsMacroHeaders.#reset(getConsentHeaders(isTrackingAllowed, tcString, USPrivacy));
    } catch (error) {
      // Don't keep an earlier consent: the user may have withdrawn it.
      if (start === AdsMacroHeaders.#starts) {
        AdsMacroHeaders.#reset(getConsentHeaders(false));
      }
      throw error;
    }
  }

  /** The envelope identifies the user, so it must not outlive their session. */
  static async forgetEnvelope(): Promise<void> {
    const removal = LiveRampAtsManager.forgetEnvelope();
    if (AdsMacroHeaders.adsMacroHeaders) {
      const { 'CM-DVC-ATS': _envelope, ...headers } = AdsMacroHeaders.adsMacroHeaders;
      AdsMacroHeaders.#reset(headers);
    }
    await removal;
  }

  static #reset(headers: Headers): void {
    AdsMacroHeaders.#resets += 1;
    AdsMacroHeaders.adsMacroHeaders = headers;
  }

  /** Adds the headers that are refreshed for each playback. */
  static async update(): Promise<void> {
    const consent = AdsMacroHeaders.adsMacroHeaders;
    if (!consent) return;
    const resets = AdsMacroHeaders.#resets;
    const headers = { ...consent };
    const { enableAdvertisingId, enableLiveRampAts } = SupportedFeatures.dynamic;
    if (enableAdvertisingId) Object.assign(headers, await getDeviceHeaders());
    if (enableLiveRampAts) {
      const { 'CM-CST-TCF': tcString = '', 'CM-CST-USP': USPrivacy = '' } = headers;
      headers['CM-DVC-ATS'] = (await LiveRampAtsManager.getEnvelope(tcString, USPrivacy)) ?? '';
    }
    if (resets !== AdsMacroHeaders.#resets) return AdsMacroHeaders.update();
    AdsMacroHeaders.adsMacroHeaders = headers;
  }
}
