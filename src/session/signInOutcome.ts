import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { buildDeviceMetadata } from '#/analytics/buildDeviceMetadata';
import { LoginEvents } from '#/analytics/events';
import { lateImports } from '#/base/lateImports';
import type { ErrorContext } from '#/base/logging/ERROR_LABELS';
import { getAnalyticsErrorType, isUserChanged } from '#/base/logging/errors';
import { getErrorLabel } from '#/labels/getErrorLabel';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import type { SessionTokens } from './types';
import type { FlowId } from './vocabulary';

/** Analytics fields of a sign-in, in addition to the device metadata. */
export interface SignInFields {
  provider?: string;
  flowId?: FlowId;
  loginType?: 'direct' | 'otp';
}

export function trackLoginSuccess(fields: SignInFields): void {
  AnalyticsManager.track(LoginEvents.SUCCESS, { ...fields, ...buildDeviceMetadata() });
}

/**
 * Shows the context's error message for a failed sign-in and tracks it in analytics. A late failure
 * is no news to whoever has signed in since.
 */
export function reportLoginError(
  error: unknown,
  context: ErrorContext,
  fields: SignInFields = {},
): void {
  if (isUserChanged(error)) return;
  lateImports.alerts.callErrorAlert(error, context);
  AnalyticsManager.track(LoginEvents.ERROR, {
    ...buildDeviceMetadata(),
    ...fields,
    errorType: getAnalyticsErrorType(error),
    errorLabel: getErrorLabel(error, context),
  });
}

/** Swallows the error in a realm with guests; rethrows it otherwise. */
export function onLoginFailed(error: unknown): void {
  if (!SupportedFeatures.dynamic.enableGuests) throw error;
}

/** A response without a token is a failed sign-in, whatever its status. */
export function requireTokens(tokens: SessionTokens | undefined, reason: string): SessionTokens {
  if (!tokens?.authorisationToken) throw new Error(reason);
  return tokens;
}
