/*
 * Passes analytics events and the current user to error reporting, so that a report shows what led
 * up to it. It has no consent check of its own, and buildServices includes it even without
 * consent.
 */
import { LoggerService } from '#/base/logging/LoggerService';
import { errorReporting } from '#/platform/errorReporting';
import {
  type AnalyticsData,
  type AnalyticsService,
  AnalyticsServiceName,
  type AnalyticsUser,
} from '../types';

/** Records every event as a breadcrumb and sets the user on error reports. */
export class SentryAnalyticsService implements AnalyticsService {
  readonly serviceName = AnalyticsServiceName.SENTRY;
  readonly serviceModule = errorReporting;
  serviceUserId: string | undefined;

  track(event: string, data?: AnalyticsData): void {
    LoggerService.addBreadcrumb({ category: 'analytics', message: `Analytics: [${event}]`, data });
  }

  setUser(user: AnalyticsUser): void {
    this.serviceUserId = user.id;
    errorReporting.setUser({ ...user });
  }

  unsetUser(): void {
    this.serviceUserId = undefined;
    // Null clears the user, so later reports carry none.
    errorReporting.setUser(null);
  }
}
