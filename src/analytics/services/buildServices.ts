import { LoggerService } from '#/base/logging/LoggerService';
import { type AnalyticsService, AnalyticsServiceName } from '../types';
import { SentryAnalyticsService } from './SentryAnalyticsService';

interface ServiceBuilder {
  serviceName: AnalyticsServiceName;
  isWanted(isTrackingAllowed: boolean): boolean;
  build(isTrackingAllowed: boolean): AnalyticsService;
}

/** Services receive events in this order. */
const SERVICE_BUILDERS: ServiceBuilder[] = [
  {
    serviceName: AnalyticsServiceName.SENTRY,
    isWanted: () => true,
    build: () => new SentryAnalyticsService(),
  },
];

/**
 * Builds the services that the build, the realm and the user's consent allow. Skips any that
 * throws.
 */
export function buildServices(isTrackingAllowed: boolean): AnalyticsService[] {
  return SERVICE_BUILDERS.filter(({ isWanted }) => isWanted(isTrackingAllowed)).flatMap(
    ({ serviceName, build }) => {
      try {
        return build(isTrackingAllowed);
      } catch (error) {
        LoggerService.logError({ message: `${serviceName}: Set-up failed`, payload: error });
        return [];
      }
    },
  );
}
