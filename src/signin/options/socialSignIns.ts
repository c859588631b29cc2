import { DynamicModules } from '#/analytics/DynamicModules';
import { isIos } from '#/base/deviceType';
import type { ErrorContext } from '#/base/logging/ERROR_LABELS';
import { AUTH_USER_CANCELLED, transformFirebaseError } from '#/base/logging/errors';
import { callErrorAlert } from '#/components/alerts/alerts';
import { LABELS } from '#/labels/LABELS';
import { verifyConnectionState } from '#/navigation/verifyConnectionState';
import { createFlow, deleteFlow } from '#/session/authentication/createFlow';
import { session } from '#/session/session';
import { AuthApi } from '#/session/social/AuthApi';
import { FirebaseAuthApi } from '#/session/social/FirebaseAuthApi';
import type { AuthenticationProvider, SocialPayload } from '#/session/types';
import { FlowId } from '#/session/vocabulary';

export interface SocialSignIn {
  flowId: FlowId;
  label: string;
  icon: string;
  /** Runs when the option is first shown. */
  configure?(provider: AuthenticationProvider): void;
  signIn(provider: AuthenticationProvider): Promise<SocialPayload>;
  isCancellation(error: { code?: unknown; message?: unknown }): boolean;
  errorContext: ErrorContext;
  transformError?(error: unknown): unknown;
}

/** Apple reports a closed sheet as 1001, or as 1000 when the device has no account. */
const APPLE_CANCELLATION = /1000|1001|E_SIGNIN_CANCELLED_ERROR/;

const apple: SocialSignIn = {
  flowId: FlowId.APPLE_ID,
  label: LABELS.continueWithApple,
  icon: 'Apple',
  async signIn(provider) {
    const payload = await AuthApi.signInWithApple(provider);
    if (!payload.clientId || !payload.code) throw new Error('missingClientOrCode');
    return payload;
  },
  isCancellation: ({ message }) => APPLE_CANCELLATION.test(String(message)),
  errorContext: 'socialAuthentication',
};

const facebook: SocialSignIn = {
  flowId: FlowId.FACEBOOK,
  label: LABELS.continueWithFacebook,
  icon: 'Facebook',
  signIn: () => AuthApi.signInWithFacebook(),
  isCancellation: ({ message }) => message === AUTH_USER_CANCELLED,
  errorContext: 'socialAuthentication',
};

const google: SocialSignIn = {
  flowId: FlowId.GOOGLE,
  label: LABELS.continueWithGoogle,
  icon: 'Google',
  configure: ({ clientId }) =>
    DynamicModules.google()?.GoogleSignin.configure(
      isIos ? { iosClientId: clientId } : { webClientId: clientId },
    ),
  signIn: () => AuthApi.signInWithGoogle(),
  isCancellation: ({ code }) =>
    code !== undefined && code === DynamicModules.google()?.statusCodes.SIGN_IN_CANCELLED,
  errorContext: 'socialAuthentication',
};

/** By the name of the provider record. */
export const SOCIAL_SIGN_INS = {
  APPLE_ID: apple,
  FACEBOOK: facebook,
  GOOGLE: google,
  FIREBASE_APPLE: {
    ...apple,
    flowId: FlowId.FIREBASE_APPLE_ID,
    signIn: FirebaseAuthApi.signInWithApple,
    errorContext: 'firebase',
    transformError: transformFirebaseError,
  },
  FIREBASE_FACEBOOK: {
    ...facebook,
    flowId: FlowId.FIREBASE_FACEBOOK,
    signIn: FirebaseAuthApi.signInWithFacebook,
    errorContext: 'firebase',
  },
  FIREBASE_GOOGLE: {
    ...google,
    flowId: FlowId.FIREBASE_GOOGLE,
    signIn: FirebaseAuthApi.signInWithGoogle,
    errorContext: 'firebase',
  },
} satisfies Record<string, SocialSignIn>;

/** Runs the native sign-in and hands its credential to the session. Never rejects. */
export async function runSocialSignIn(
  { flowId, signIn, isCancellation, errorContext, transformError }: SocialSignIn,
  componentId: string,
  provider: AuthenticationProvider,
): Promise<void> {
  try {
    verifyConnectionState();
    const flowCreated = createFlow(provider, flowId);
    const socialPayload = await signIn(provider);
    // Without the flow's record, the session would skip account linking and consent.
    await flowCreated;
    await session.loginOrNavigateToLinking(componentId, { flowId, provider, socialPayload });
  } catch (error) {
    deleteFlow(flowId);
    if (!isCancellation(Object(error)))
      callErrorAlert(transformError?.(error) ?? error, errorContext);
  }
}
