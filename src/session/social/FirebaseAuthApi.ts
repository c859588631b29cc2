import type { AuthenticationProvider, FirebaseSocialPayload } from '#/session/types';
import { AuthApi } from './AuthApi';

/** The native social sign-ins, with their credentials in the form that Firebase expects. */
export const FirebaseAuthApi = {
  async signInWithApple(provider: AuthenticationProvider): Promise<FirebaseSocialPayload> {
    const { identityToken = '', nonce = '' } = await AuthApi.signInWithApple(provider);
    return { providerId: 'apple.com', token: identityToken, secret: nonce };
  },

  async signInWithFacebook(): Promise<FirebaseSocialPayload> {
    const { code = '' } = await AuthApi.signInWithFacebook();
    return { providerId: 'facebook.com', token: code, secret: '' };
  },

  async signInWithGoogle(): Promise<FirebaseSocialPayload> {
    const { idToken = '' } = await AuthApi.signInWithGoogle();
    return { providerId: 'google.com', token: idToken, secret: '' };
  },
};
