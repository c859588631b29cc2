/*
 * Turns the table of builders into the list of running services. All the isWanted checks run
 * before the first build, and consent is passed to both steps: some services are left out without
 * it, while others are built and told of it.
 */
import { LoggerService } from '#/base/logging/LoggerService';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { type AnalyticsService, AnalyticsServiceName, type ServiceBuilder } from '../types';
import { AmplitudeAnalyticsService } from './AmplitudeAnalyticsService';
import { MixpanelAnalyticsService } from './MixpanelAnalyticsService';
import { nativeServiceBuilders } from './nativeServiceBuilders';
import { SentryAnalyticsService } from './SentryAnalyticsService';

/** Services receive events in this order. */
const SERVICE_BUILDERS: ServiceBuilder[] = [
  {
    serviceName: AnalyticsServiceName.SENTRY,
    isWanted: () => true,
    build: () => new SentryAnalyticsService(),
  },
  ...nativeServiceBuilders,
  {
    serviceName: AnalyticsServiceName.MIXPANEL,
    isWanted: isTrackingAllowed => isTrackingAllowed && SupportedFeatures.dynamic.enableMixpanel,
    build: () => new MixpanelAnalyticsService(),
  },
  {
    serviceName: AnalyticsServiceName.AMPLITUDE,
    isWanted: () => SupportedFeatures.dynamic.enableAmplitude,
    build: isTrackingAllowed => new AmplitudeAnalyticsService(isTrackingAllowed),
  },
];

/**
 * Builds the services that the build, the realm and the user's consent allow. Skips any that
 * throws.
 */
export function buildServices(isTrackingAllowed: boolean): AnalyticsService[] {
  return SERVICE_BUILDERS.filter(({ isWanted }) => isWanted(isTrackingAllowed)).flatMap(
    ({ serviceName, build }) => {
      // One failed set-up must not cost the other services their events. The empty array adds
      // nothing to flatMap's result, whereas a built service adds itself. Failures that come
      // later, in a promise, don't reach this catch.
      try {
        return build(isTrackingAllowed);
      } catch (error) {
        LoggerService.logError({ message: `${serviceName}: Set-up failed`, payload: error });
        return [];
      }
    },
  );
}
