import { upstairs } from '#/app/upstairs';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { DynamicModules } from './DynamicModules';

const getBatchdotcomModule = () =>
  SupportedFeatures.dynamic.enableBatchdotcom ? DynamicModules.batchdotcom() : undefined;

/** The profile of the signed-in user at the engagement platform; without its SDK nothing happens. */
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
    const { isGuest, isLoggedIn, tokens } = await upstairs.AuthenticationManager.getState();
    const id = tokens.decodedAuthToken?.sub;
    if (isLoggedIn && !isGuest && id) sdk.BatchProfile.identify(id);
  }

  static unidentify(): void {
    getBatchdotcomModule()?.BatchProfile.identify(undefined);
  }
}
