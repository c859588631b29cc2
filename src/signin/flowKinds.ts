import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { LoginEvents, SignupEvents } from '#/analytics/events';
import { FlowId } from '#/session/vocabulary';

const REGISTRATION_FLOWS: ReadonlySet<FlowId | undefined> = new Set([
  FlowId.CORVANE_ID_REGISTER,
  FlowId.FIREBASE_ID_REGISTER,
  FlowId.OPEN_ID_CONNECT_REGISTER,
]);

export const isRegistrationFlow = (flowId: FlowId | undefined): boolean =>
  REGISTRATION_FLOWS.has(flowId);

export const isPasswordResetFlow = (flowId: FlowId | undefined): boolean =>
  flowId === FlowId.CORVANE_ID_PASSWORD_RESET || flowId === FlowId.FIREBASE_ID_PASSWORD_RESET;

/** Registration flows report "signup." events, all others "login." events. */
export const getFlowEvents = (flowId: FlowId | undefined) =>
  isRegistrationFlow(flowId) ? SignupEvents : LoginEvents;

export function trackFieldFocusEvent(
  flowId: FlowId | undefined,
  data: { fieldName: string },
): void {
  if (!flowId) return;
  const isSignUp = flowId === FlowId.CORVANE_ID_REGISTER;
  AnalyticsManager.track(isSignUp ? SignupEvents.FIELD_FOCUSED : `${flowId}.field.focus`, data);
}
