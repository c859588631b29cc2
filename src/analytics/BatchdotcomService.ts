import { LoggerService } from '#/base/logging/LoggerService';
import type { ContentId } from '#/content/types';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { DynamicModules } from './DynamicModules';

const getBatchdotcomModule = () =>
  SupportedFeatures.dynamic.enableBatchdotcom ? DynamicModules.batchdotcom() : undefined;

/** Manages the signed-in user's profile on the engagement platform; a no-op without its SDK. */
export class BatchdotcomService {
  static async init(isTrackingAllowed: boolean): Promise<void> {
    await BatchdotcomService.updateConsent(isTrackingAllowed);
  }

  static async updateConsent(isTrackingAllowed: boolean): Promise<void> {
    const sdk = getBatchdotcomModule();
    if (!sdk) return;
    await (isTrackingAllowed ? sdk.Batch.optIn() : sdk.Batch.optOut());
    if (isTrackingAllowed) await BatchdotcomService.identify();
  }

  static async identify(): Promise<void> {
    const sdk = getBatchdotcomModule();
    if (!sdk || (await sdk.Batch.isOptedOut())) return;
    const { isGuest, isLoggedIn, tokens } = await AuthenticationManager.getState();
    const id = tokens.decodedAuthToken?.sub;
    if (isLoggedIn && !isGuest && id) sdk.BatchProfile.identify(id);
  }

  static async trackVideoStart(videoId: ContentId, title: string, type: string): Promise<void> {
    try {
      const sdk = getBatchdotcomModule();
      if (!sdk || (await sdk.Batch.isOptedOut())) return;
      const attributes = new sdk.BatchEventAttributes();
      attributes.put('$label', title);
      attributes.put('content_type', type);
      attributes.put('video_id', String(videoId));
      sdk.BatchProfile.trackEvent('video_start', attributes);
    } catch (payload) {
      const message = 'Batchdotcom: Failed to track video start event';
      LoggerService.logError({ message, payload });
    }
  }

  static unidentify(): void {
    getBatchdotcomModule()?.BatchProfile.identify(null);
  }
}
