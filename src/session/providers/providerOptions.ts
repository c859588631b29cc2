import { isAndroid } from '#/base/deviceType';
import { DependencyManager } from '#/realm/DependencyManager';
import type { AppSettings } from '#/realm/types';
import type { AuthenticationProvider } from '#/session/types';

/** The names of the options inside a Firebase group. */
export const LocalFirebaseProviderOptions = {
  FIREBASE_APPLE: 'FIREBASE_APPLE',
  FIREBASE_FACEBOOK: 'FIREBASE_FACEBOOK',
  FIREBASE_GOOGLE: 'FIREBASE_GOOGLE',
  FIREBASE_ID: 'FIREBASE_ID',
} as const;
export type LocalFirebaseProviderOptions =
  (typeof LocalFirebaseProviderOptions)[keyof typeof LocalFirebaseProviderOptions];

type Transform = (provider: AuthenticationProvider, name?: string) => AuthenticationProvider;

function appSettings(): AppSettings {
  return DependencyManager.getInstance()?.appSettings ?? {};
}

/**
 * Apple's client id is the app id for native sign-in, and a service id derived from it for web
 * sign-in.
 */
export const transformAppleProvider: Transform = (provider, name = provider.name) => {
  const { id, appleLoginRedirectUrl } = appSettings();
  const ownClientId = isAndroid ? `${id}.signinwithapple` : id;
  return {
    ...provider,
    name,
    callbackUri: appleLoginRedirectUrl,
    clientId: id ? ownClientId : provider.clientId,
  };
};

export const transformFacebookProvider: Transform = (provider, name = provider.name) => ({
  ...provider,
  name,
  appId: appSettings().facebookId || provider.appId,
});

export const transformGoogleProvider: Transform = (provider, name = provider.name) => ({
  ...provider,
  name,
  clientId: appSettings().googleLoginClientId || provider.clientId,
});

export const transformFirebaseIdProvider: Transform = (provider, name = provider.name) => ({
  ...provider,
  name,
});
