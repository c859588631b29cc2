import type { AuthenticationProvider } from '#/session/types';
import type { FlowId } from '#/session/vocabulary';

/** Passed from a sign-in screen through the reset form to its confirmation. */
export interface PasswordResetProps {
  /** The screen that the confirmation's button returns to. */
  componentIdToPopTo?: string;
  /** The label key of that button. */
  passwordResetConfirmButtonLabel?: string;
}

export interface FlowScreenProps {
  componentId: string;
  flowId?: FlowId;
  provider?: AuthenticationProvider;
}
