import { getBatchdotcomModule } from './getBatchdotcomModule';

export const BatchdotcomConsentProvider = {
  async updateConsent(isTrackingAllowed: boolean): Promise<void> {
    const batch = getBatchdotcomModule()?.Batch;
    await (isTrackingAllowed ? batch?.optIn() : batch?.optOut());
  },
};
