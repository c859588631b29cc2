import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { buildDeviceMetadata } from '#/analytics/buildDeviceMetadata';
import { LoginEvents } from '#/analytics/events';
import { lateImports } from '#/base/lateImports';
import type { ErrorContext } from '#/base/logging/ERROR_LABELS';
import { getAnalyticsErrorType } from '#/base/logging/errors';
import { getErrorLabel } from '#/labels/getErrorLabel';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import type { SessionTokens } from './types';
import type { FlowId } from './vocabulary';

/** What analytics learns of a sign-in besides the device it was made on. */
export interface SignInFields {
  provider?: string;
  flowId?: FlowId;
  loginType?: 'direct' | 'otp';
}

export function trackLoginSuccess(fields: SignInFields): void {
  AnalyticsManager.track(LoginEvents.SUCCESS, { ...fields, ...buildDeviceMetadata() });
}

/** Tells the user, in the words of the context, and analytics that a sign-in failed. */
export function reportLoginError(
  error: unknown,
  context: ErrorContext,
  fields: SignInFields = {},
): void {
  lateImports.alerts.callErrorAlert(error, context);
  AnalyticsManager.track(LoginEvents.ERROR, {
    ...buildDeviceMetadata(),
    ...fields,
    errorType: getAnalyticsErrorType(error),
    errorLabel: getErrorLabel(error, context),
  });
}

/** A realm with guests goes on without the sign-in; in any other the caller fails with it. */
export function onLoginFailed(error: unknown): void {
  if (!SupportedFeatures.dynamic.enableGuests) throw error;
}

/** An answer without a token signs nobody in, whatever its status said. */
export function requireTokens(tokens: SessionTokens | undefined, reason: string): SessionTokens {
  if (!tokens?.authorisationToken) throw new Error(reason);
  return tokens;
}
