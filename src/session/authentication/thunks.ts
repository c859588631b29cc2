import type { AppThunk, RootState } from '#/base/store';
import type { SessionTokens, SocialPayload } from '#/session/types';
import { FlowId } from '#/session/vocabulary';
import { AuthenticationApi, type AuthorizationOptions } from './api';
import { AuthenticationSelectors } from './selectors';

export interface FlowSignInOptions extends AuthorizationOptions {
  /** The result of the native sign-in, for social flows. */
  socialPayload?: SocialPayload;
}

export const AuthenticationThunks = {
  /** Signs in or registers with a flow's data; undefined when the flow doesn't support it. */
  authenticateWithFlow:
    (
      flowId: FlowId,
      options: FlowSignInOptions = {},
    ): AppThunk<Promise<SessionTokens | undefined>> =>
    async (_dispatch, getState) => {
      const provider = AuthenticationSelectors.getFlowProvider(getState(), flowId);
      if (!provider) return undefined;
      const { socialPayload, ...authorization } = options;
      const body = getRequestBody(getState(), flowId, socialPayload);
      if (!body) return undefined;
      return AuthenticationApi.authenticateWithFlow(flowId, provider, body, authorization);
    },
};

function getRequestBody(state: RootState, flowId: FlowId, socialPayload?: SocialPayload) {
  switch (flowId) {
    case FlowId.CORVANE_ID_LOGIN:
    case FlowId.KELTO_ID_LOGIN:
      return AuthenticationSelectors.getIdLoginRequestParams(state, flowId);
    case FlowId.CORVANE_ID_REGISTER:
      return AuthenticationSelectors.getIdRegisterRequestParams(state, flowId);
    case FlowId.FIREBASE_ID_LOGIN:
      return AuthenticationSelectors.getFirebaseIdLoginRequestParams(state, flowId);
    case FlowId.FIREBASE_ID_REGISTER:
      return AuthenticationSelectors.getFirebaseIdRegisterRequestParams(state, flowId);
    case FlowId.APPLE_ID:
    case FlowId.FACEBOOK:
    case FlowId.GOOGLE:
    case FlowId.FIREBASE_APPLE_ID:
    case FlowId.FIREBASE_FACEBOOK:
    case FlowId.FIREBASE_GOOGLE:
      return { ...socialPayload };
    default:
      return undefined;
  }
}
