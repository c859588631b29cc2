import { Screens } from '#/navigation/Screens';
import { AuthenticationProviderNames } from '#/realm/vocabulary';
import { getProviderByName } from '#/session/providers/getProviders';
import type { AuthenticationProvider } from '#/session/types';
import { FlowId } from '#/session/vocabulary';

/** Where the link between login and registration leads from each flow. */
export const COUNTERPARTS: Partial<Record<FlowId, { screen: string; flowId: FlowId }>> = {
  [FlowId.CORVANE_ID_LOGIN]: { screen: Screens.REGISTER, flowId: FlowId.CORVANE_ID_REGISTER },
  [FlowId.CORVANE_ID_REGISTER]: { screen: Screens.LOGIN, flowId: FlowId.CORVANE_ID_LOGIN },
  [FlowId.FIREBASE_ID_LOGIN]: { screen: Screens.REGISTER, flowId: FlowId.FIREBASE_ID_REGISTER },
  [FlowId.FIREBASE_ID_REGISTER]: { screen: Screens.LOGIN, flowId: FlowId.FIREBASE_ID_LOGIN },
  [FlowId.GIGYA_REGISTER]: { screen: Screens.LOGIN_GIGYA, flowId: FlowId.GIGYA_LOGIN },
  [FlowId.GENERIC_OAUTH_REGISTER]: {
    screen: Screens.LOGIN_GENERIC_OAUTH,
    flowId: FlowId.GENERIC_OAUTH_LOGIN,
  },
  [FlowId.OPEN_ID_CONNECT_REGISTER]: {
    screen: Screens.LOGIN_OPEN_ID,
    flowId: FlowId.OPEN_ID_CONNECT_LOGIN,
  },
};

/** The reset flow and provider behind "Forgot password?". */
export function getPasswordResetTarget(
  flowId: FlowId,
  provider: AuthenticationProvider | undefined,
): { flowId?: FlowId; provider?: AuthenticationProvider } {
  switch (flowId) {
    case FlowId.APPLE_ID:
    case FlowId.FACEBOOK:
    case FlowId.GOOGLE:
    case FlowId.CORVANE_ID_LOGIN:
    case FlowId.CORVANE_ID_REGISTER:
      return {
        flowId: FlowId.CORVANE_ID_PASSWORD_RESET,
        provider: getProviderByName(AuthenticationProviderNames.ID) ?? provider,
      };
    case FlowId.FIREBASE_ID_LOGIN:
    case FlowId.FIREBASE_ID_REGISTER:
      return { flowId: FlowId.FIREBASE_ID_PASSWORD_RESET, provider };
    default:
      return { provider };
  }
}
