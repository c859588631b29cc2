import { StorageKeys } from '#/base/StorageKeys';
import { toTimestamp } from '#/labels/dates/appDates';
import type { BatchEditor, BatchEmailSubscriptionState } from '#/platform/batch/types';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { deviceStore } from '#/session/deviceStore';
import { getBatchdotcomModule } from './getBatchdotcomModule';

type DateValue = Date | number | string;

interface UserAttributes {
  language?: string;
  region?: string;
  signupDate?: DateValue | null;
  lastAppEngagementDate?: DateValue | null;
}

// The SDK's own enum isn't importable in a build without the SDK.
export const BATCH_EMAIL_SUBSCRIPTION_STATE = {
  Subscribed: 'SUBSCRIBED' as BatchEmailSubscriptionState,
  Unsubscribed: 'UNSUBSCRIBED' as BatchEmailSubscriptionState,
} as const;

const LAST_ENGAGEMENT_ATTRIBUTE = 'last_app_engagement_date';

const openEditor = () => getBatchdotcomModule()?.BatchProfile.editor();

function setDate(editor: BatchEditor, key: string, date?: DateValue | null): void {
  const time = date ? toTimestamp(date) : Number.NaN;
  if (Number.isFinite(time)) editor.setDateAttribute(key, time);
}

/** Writes the user's identity and attributes into the SDK's profile. */
export class BatchdotcomProfileService {
  static async syncIdentity(): Promise<void> {
    const id = (await AuthenticationManager.getTokens())?.decodedAuthToken?.sub;
    if (id) BatchdotcomProfileService.identify(id);
  }

  static async syncEmailAttributes(isSubscribed: boolean, email: string): Promise<void> {
    const isOptedOut = await getBatchdotcomModule()?.Batch.isOptedOut();
    const { Subscribed, Unsubscribed } = BATCH_EMAIL_SUBSCRIPTION_STATE;
    openEditor()
      ?.setEmailAddress(isOptedOut ? null : email)
      .setEmailMarketingSubscription(isSubscribed ? Subscribed : Unsubscribed)
      .save();
  }

  static syncUserAttributes(attributes: UserAttributes): void {
    const editor = openEditor();
    if (!editor) return;
    if (attributes.language) editor.setLanguage(attributes.language);
    if (attributes.region) editor.setRegion(attributes.region);
    setDate(editor, 'signup_date', attributes.signupDate);
    setDate(editor, LAST_ENGAGEMENT_ATTRIBUTE, attributes.lastAppEngagementDate);
    editor.save();
  }

  static identify(id: string): void {
    getBatchdotcomModule()?.BatchProfile.identify(id);
  }

  static unidentify(): void {
    getBatchdotcomModule()?.BatchProfile.identify(null);
  }

  static async setLastAppEngagementDate(date: DateValue = new Date()): Promise<void> {
    if (!getBatchdotcomModule() || !Number.isFinite(toTimestamp(date))) return;
    const text = date instanceof Date ? date.toISOString() : String(date);
    await deviceStore().set(StorageKeys.LAST_APP_ENGAGEMENT_DATE, text);
    const editor = openEditor();
    if (!editor) return;
    setDate(editor, LAST_ENGAGEMENT_ATTRIBUTE, date);
    editor.save();
  }
}
