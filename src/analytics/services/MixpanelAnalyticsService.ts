/*
 * Sends events to Mixpanel with a fixed set of super properties that describe the app.
 * Construction starts the client without waiting for it, so a late failure is logged and the
 * service stays in use.
 */
import { buildConfig } from '#/base/buildConfig';
import { DeviceInfo } from '#/base/DeviceInfo';
import { LoggerService } from '#/base/logging/LoggerService';
import { mixpanel } from '#/platform/mixpanel';
import { MarketingProviderTypes } from '#/realm/vocabulary';
import { getMarketingProviders } from '../providerGuards';
import {
  type AnalyticsData,
  type AnalyticsService,
  AnalyticsServiceName,
  type AnalyticsUser,
} from '../types';

const registerSuperProperties = () =>
  mixpanel.registerOnce({
    realm: buildConfig.NORV_REALM,
    env: buildConfig.NORV_ENVIRONMENT,
    version: DeviceInfo.appVersion,
    device: 'mobile',
  });

export class MixpanelAnalyticsService implements AnalyticsService {
  readonly serviceName = AnalyticsServiceName.MIXPANEL;
  readonly serviceModule = mixpanel;
  serviceUserId: string | undefined;

  constructor() {
    const token = getMarketingProviders().find(
      ({ provider }) => provider === MarketingProviderTypes.MIXPANEL,
    )?.settings?.token;
    // Thrown synchronously, so buildServices logs it and leaves this service out.
    if (!token) throw new Error(`Mixpanel token is ${token}`);
    Promise.all([mixpanel.start(token), registerSuperProperties()]).catch(payload =>
      LoggerService.logError({ message: `${this.serviceName}: Set-up failed`, payload }),
    );
  }

  track(event: string, data?: AnalyticsData): Promise<void> {
    return mixpanel.track(event, data);
  }

  /**
   * A user without an ID changes nothing: the earlier identity stays until unsetUser.
   */
  async setUser({ id }: AnalyticsUser): Promise<void> {
    if (id) this.serviceUserId = await mixpanel.identify(id);
  }

  async unsetUser(): Promise<void> {
    // The reset also clears the super properties, so they are registered again, and in this order.
    await Promise.all([mixpanel.reset(), registerSuperProperties()]);
    this.serviceUserId = undefined;
  }

  /**
   * A close while tracking is still allowed leaves the client opted in.
   */
  async close(isTrackingAllowed: boolean): Promise<void> {
    if (!isTrackingAllowed) await mixpanel.optOut();
  }
}
