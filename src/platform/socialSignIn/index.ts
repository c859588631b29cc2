import { Platform } from 'react-native';
import { settings } from '#/platform/settings';
import type { AppleSignIn, AppleWebSignIn, SocialSignIn } from './types';

const loadSdk = () => import('@invertase/react-native-apple-authentication');

const apple: AppleSignIn = {
  async signIn() {
    const { appleAuth } = await loadSdk();
    const { user, authorizationCode, identityToken, nonce } = await appleAuth.performRequest({
      requestedOperation: appleAuth.Operation.LOGIN,
      // The name is only returned if its scope comes first.
      requestedScopes: [appleAuth.Scope.FULL_NAME, appleAuth.Scope.EMAIL],
    });
    return {
      user,
      nonce,
      code: authorizationCode ?? undefined,
      identityToken: identityToken ?? undefined,
    };
  },

  async isAuthorized(user) {
    const { appleAuth } = await loadSdk();
    return (await appleAuth.getCredentialStateForUser(user)) === appleAuth.State.AUTHORIZED;
  },

  onRevoked(listener) {
    const subscribed = loadSdk()
      .then(({ appleAuth }) => appleAuth.onCredentialRevoked(listener))
      // Throws where Sign in with Apple is unsupported, and then there is nothing to revoke.
      .catch(() => undefined);
    return { remove: () => void subscribed.then(unsubscribe => unsubscribe?.()) };
  },
};

const appleWeb: AppleWebSignIn = {
  async signIn({ clientId, redirectUrl, nonce, state }) {
    const { appleAuthAndroid } = await loadSdk();
    if (!appleAuthAndroid.isSupported || !clientId || !redirectUrl) {
      throw new Error('featureNotSupported');
    }
    appleAuthAndroid.configure({
      clientId,
      redirectUri: redirectUrl,
      nonce,
      state,
      responseType: appleAuthAndroid.ResponseType.ALL,
      scope: appleAuthAndroid.Scope.ALL,
    });
    const response = await appleAuthAndroid.signIn();
    return {
      code: response.code,
      identityToken: response.id_token,
      nonce: response.nonce,
      state: response.state,
    };
  },
};

function createSocialSignIn(): SocialSignIn {
  if (!settings.switches.APPLE_LOGIN_ENABLED) return {};
  return Platform.OS === 'ios' ? { apple } : { appleWeb };
}

export const socialSignIn = createSocialSignIn();
