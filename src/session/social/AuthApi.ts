import { DynamicModules } from '#/analytics/DynamicModules';
import { isAndroid } from '#/base/deviceType';
import { AUTH_USER_CANCELLED } from '#/base/logging/errors';
import { crypto } from '#/platform/crypto';
import { socialSignIn } from '#/platform/socialSignIn';
import type { AppleCredential } from '#/platform/socialSignIn/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { AuthenticationProviderNames } from '#/realm/vocabulary';
import { decode } from '#/session/decode';
import type { AuthenticationProvider, SocialPayload, TokenClaims } from '#/session/types';

/**
 * Signs in through the native social SDKs. Errors carry their reason as the message; SDK errors
 * propagate unchanged, so that callers can detect a cancellation.
 */
export const AuthApi = {
  signInWithApple(provider: AuthenticationProvider): Promise<SocialPayload> {
    return isAndroid ? signInWithAppleOnTheWeb(provider) : signInWithAppleOnIos(provider);
  },

  async signInWithGoogle(): Promise<SocialPayload> {
    const google = DynamicModules.google();
    if (!google) throw new Error('featureNotSupported');
    const hasPlayServices = await google.GoogleSignin.hasPlayServices().catch(() => false);
    if (!hasPlayServices) throw new Error('playServicesUnavailable');
    // Without a regular sign-out, the SDK would sign in whoever used it last.
    await google.GoogleSignin.signOut().catch(() => undefined);
    const { idToken, user } = await google.GoogleSignin.signIn();
    if (!idToken) throw new Error('missingToken');
    return { idToken, userId: user?.id ?? '' };
  },

  async signInWithFacebook(): Promise<SocialPayload> {
    const { LoginManager, AccessToken } = DynamicModules.facebook();
    LoginManager?.logOut();
    const result = await LoginManager?.logInWithPermissions(['email']);
    if (!result || result.isCancelled) throw new Error(AUTH_USER_CANCELLED);
    const token = await AccessToken?.getCurrentAccessToken();
    if (!token) throw new Error('missingToken');
    return { code: token.accessToken, userId: token.userID };
  },
};

async function signInWithAppleOnTheWeb(provider: AuthenticationProvider): Promise<SocialPayload> {
  if (!socialSignIn.appleWeb) throw new Error('featureNotSupported');
  const nonce = randomNumber(10_000_000_000_000_000n);
  const state = randomNumber(100_000_000_000_000n);
  const credential = await socialSignIn.appleWeb.signIn({
    clientId: provider.clientId,
    redirectUrl: provider.callbackUri,
    nonce,
    state,
  });
  const { claims, payload } = readCredential(credential, provider);
  const isOurs = credential.state === undefined || credential.state === state;
  const isFresh = claims.nonce === nonce || claims.nonce === (await crypto.sha256(nonce));
  if (!isOurs || !isFresh) throw new Error('notAuthorized');
  return { clientId: provider.clientId, ...payload };
}

async function signInWithAppleOnIos(provider: AuthenticationProvider): Promise<SocialPayload> {
  if (!socialSignIn.apple) throw new Error('featureNotSupported');
  const credential = await socialSignIn.apple.signIn();
  if (!(await socialSignIn.apple.isAuthorized(credential.user))) throw new Error('notAuthorized');
  const clientId = DependencyManager.getInstance()?.appSettings.id;
  return { clientId, ...readCredential(credential, provider).payload };
}

/** Our backend checks the token's nonce; Firebase checks the raw nonce sent with the request. */
function readCredential(
  { code, identityToken, nonce: sentNonce }: AppleCredential,
  provider: AuthenticationProvider,
): { claims: TokenClaims; payload: SocialPayload } {
  if (!code) throw new Error('missingCode');
  const claims = decode(identityToken);
  if (!claims) throw new Error('missingIdToken');
  const nonce = provider.name === AuthenticationProviderNames.APPLE ? claims.nonce : sentNonce;
  if (!nonce) throw new Error('missingNonce');
  return { claims, payload: { code, identityToken, nonce, userId: claims.sub } };
}

function randomNumber(limit: bigint): string {
  const random = BigInt(`0x${crypto.randomId().replaceAll('-', '')}`);
  return String(random % limit);
}
