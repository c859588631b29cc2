/*
 * Fans each analytics call out to a fixed list of services and keeps the shared digital data in
 * step with the user and campaign. The specific methods update that data first and then go through
 * broadcast, which isolates failures and logs them. Event names are resolved by the base class
 * before track is called, not inside it.
 */
import { LoggerService } from '#/base/logging/LoggerService';
import { AnalyticsProviderCommon } from './AnalyticsProviderCommon';
import { type DigitalData, DigitalDataConstructor } from './DigitalDataConstructor';
import type {
  AnalyticsData,
  AnalyticsEventOverride,
  AnalyticsService,
  AnalyticsUser,
} from './types';

/**
 * Required turns optional operations into plain function types so Parameters can read their
 * arguments; the omitted members can't be broadcast.
 */
type Operations = Required<
  Omit<AnalyticsService, 'serviceName' | 'serviceUserId' | 'serviceModule'>
>;

/** Forwards each call to every service; one failing doesn't affect the others. */
export class AnalyticsProvider extends AnalyticsProviderCommon {
  readonly services: readonly AnalyticsService[];
  readonly digitalData: DigitalDataConstructor;

  constructor({
    services,
    digitalData = {},
    globalEvents,
  }: {
    services: AnalyticsService[];
    digitalData?: DigitalData;
    globalEvents?: AnalyticsEventOverride[] | null;
  }) {
    super(globalEvents);
    this.services = services;
    this.digitalData = new DigitalDataConstructor(digitalData);
  }

  track(event: string, data?: AnalyticsData): void {
    this.broadcast('track', event, data);
  }

  setUser(user: AnalyticsUser): void {
    this.digitalData.setUserProfile(!!user.id, user.id);
    this.digitalData.setPageAttributes({ country: user.country });
    this.broadcast('setUser', user);
  }

  unsetUser(): void {
    this.broadcast('unsetUser');
  }

  setInternalCampaign(impressionId: string): void {
    this.digitalData.setInternalCampaign(impressionId);
    this.broadcast('setInternalCampaign', impressionId);
  }

  /** Calls an operation on every service that implements it. */
  broadcast<Name extends keyof Operations>(
    operation: Name,
    ...values: Parameters<Operations[Name]>
  ): void {
    // Services are started in list order but not awaited, so broadcast returns while asynchronous
    // work may still be running.
    for (const service of this.services) {
      // Undefined when the service lacks the operation, which then counts as success. apply keeps
      // the service as this.
      const run = service[operation] as ((...values: unknown[]) => unknown) | undefined;
      // Wrapping in a promise catches both synchronous throws and rejections.
      new Promise(resolve => resolve(run?.apply(service, values))).catch((error: unknown) =>
        LoggerService.logError({
          message: `${service.serviceName}: ${operation} failed`,
          payload: error,
        }),
      );
    }
  }
}
