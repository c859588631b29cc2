/*
 * Keeps the engagement SDK's profile in line with consent and the session. Consent is applied
 * first; if it is given, identify either clears the identity of a guest or signed-out user, or
 * writes identity, email and attributes and then reports the session. The data comes from the
 * account and preferences in the store, the tokens and the device store. Whether anything may be
 * sent is asked of the SDK each time, so no copy of the consent is kept here.
 */
import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { store } from '#/base/store';
import type { ContentId } from '#/content/types';
import { LanguageSelectors } from '#/labels/language/selectors';
import type { BatchLocation } from '#/platform/batch/types';
import { permissions } from '#/platform/permissions';
import { AccountSelectors } from '#/profiles/account/selectors';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { deviceStore } from '#/session/deviceStore';
import { BatchdotcomConsentProvider } from './batchdotcom/BatchdotcomConsentProvider';
import { BatchdotcomProfileService } from './batchdotcom/BatchdotcomProfileService';
import { getBatchdotcomModule } from './batchdotcom/getBatchdotcomModule';

export const EVENT_TYPES = {
  OpenSessionLogged: 'open_session_logged',
  VideoStart: 'video_start',
} as const;

function getBatchdotcomLanguageAndRegion(locale?: string): { language?: string; region?: string } {
  // Accepts both separators: 'pt-BR' gives pt and BR, 'es_MX' gives es and MX. A bare 'en' has no
  // region, and without a locale both are undefined.
  const [language, region] = locale ? locale.split(/[-_]/) : [];
  return { language, region };
}

async function isOptedIn(): Promise<boolean> {
  const sdk = getBatchdotcomModule();
  // A missing SDK counts as not opted in.
  return !!sdk && !(await sdk.Batch.isOptedOut());
}

const getAccount = () => AccountSelectors.getAccountInformationState(store.getState())?.data;
const getPreferences = () => AccountSelectors.getUserOrProfilePreferences(store.getState());

/** Manages the signed-in user's profile on the engagement platform; a no-op without its SDK. */
export class BatchdotcomService {
  static async init(isTrackingAllowed: boolean): Promise<void> {
    await BatchdotcomService.updateConsent(isTrackingAllowed);
  }

  static async updateConsent(isTrackingAllowed: boolean): Promise<void> {
    await BatchdotcomConsentProvider.updateConsent(isTrackingAllowed);
    // Has to wait for the update above, since identify checks the SDK's opt-out state and would
    // otherwise see the old one.
    if (isTrackingAllowed) await BatchdotcomService.identify();
  }

  static async identify(): Promise<void> {
    if (!(await isOptedIn())) return;
    const { isGuest, isLoggedIn } = await AuthenticationManager.getState();
    if (!isLoggedIn || isGuest) {
      // A session that ended while the app was closed leaves its user's identity in the SDK.
      BatchdotcomService.unidentify();
      return;
    }
    // The identity goes first so that the attributes and the event that follow belong to this
    // user.
    await BatchdotcomProfileService.syncIdentity();
    await BatchdotcomService.syncEmailAttributes();
    await BatchdotcomService.syncUserAttributes();
    await BatchdotcomService.trackEvent(EVENT_TYPES.OpenSessionLogged);
  }

  static unidentify(): void {
    BatchdotcomProfileService.unidentify();
  }

  static async syncEmailAttributes(): Promise<void> {
    // The account's contact address takes precedence; the token's email claim is the fallback when
    // the account is not loaded or has none.
    const email =
      getAccount()?.contactEmail ||
      (await AuthenticationManager.getTokens())?.decodedAuthToken?.email;
    if (!email) return;
    // An unknown newsletter preference is passed on as not subscribed.
    await BatchdotcomProfileService.syncEmailAttributes(
      getPreferences().newsletterSubscription === true,
      email,
    );
  }

  static async syncUserAttributes(): Promise<void> {
    // The user's or profile's own choice comes before the language of the app.
    const locale = getPreferences().language || LanguageSelectors.getLanguage(store.getState());
    // Account data that has not been loaded leaves signupDate undefined.
    BatchdotcomProfileService.syncUserAttributes({
      ...getBatchdotcomLanguageAndRegion(locale),
      signupDate: getAccount()?.createdDate,
      lastAppEngagementDate: await deviceStore().get(StorageKeys.LAST_APP_ENGAGEMENT_DATE),
    });
  }

  static async trackVideoStart(videoId: ContentId, title: string, type: string): Promise<void> {
    try {
      // Inside the try, so a failing consent check is logged too and doesn't reject to the caller.
      if (!(await isOptedIn())) return;
      // Numeric and string ids are sent alike: 12 becomes '12'.
      await BatchdotcomService.trackEvent(EVENT_TYPES.VideoStart, {
        $label: title,
        content_type: type,
        video_id: String(videoId),
      });
      // Reached only when the event was handed over without an error, so a failed event doesn't
      // move the engagement date.
      await BatchdotcomProfileService.setLastAppEngagementDate();
    } catch (payload) {
      const message = 'Batchdotcom: Failed to track video start event';
      LoggerService.logError({ message, payload });
    }
  }

  static async trackEvent(
    name: string,
    attributes?: Record<string, string | number | boolean>,
  ): Promise<void> {
    // Checks only that the SDK is there; callers are expected to have checked the opt-in.
    const sdk = getBatchdotcomModule();
    if (!sdk) return;
    // Stays undefined without attributes, so the event is sent without a data object.
    const data = attributes && new sdk.BatchEventAttributes();
    for (const [key, value] of Object.entries(attributes ?? {})) data?.put(key, value);
    await sdk.BatchProfile.trackEvent(name, data);
  }

  static async trackLocation(location: BatchLocation): Promise<void> {
    // Consent is checked first, so location access isn't looked up for a user who opted out.
    if ((await isOptedIn()) && (await permissions.hasLocationAccess())) {
      getBatchdotcomModule()?.BatchProfile.trackLocation(location);
    }
  }
}
