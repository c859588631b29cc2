import { isAndroid } from '#/base/deviceType';
import { socialSignIn } from '#/platform/socialSignIn';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import {
  FirebaseSocialProviderNames,
  AuthenticationProviderNames as Names,
} from '#/realm/vocabulary';
import type { AuthenticationProvider } from '#/session/types';
import { getPrimaryAuthProvider, getProviders } from './getProviders';
import {
  LocalFirebaseProviderOptions as FirebaseOptions,
  transformAppleProvider,
  transformFacebookProvider,
  transformFirebaseIdProvider,
  transformGoogleProvider,
} from './providerOptions';

/** Display order of the sign-in options, regardless of the realm's order. */
const OFFERED: string[] = [
  Names.ID,
  Names.KELTO,
  Names.GIGYA,
  Names.FIREBASE,
  Names.APPLE,
  Names.FACEBOOK,
  Names.GOOGLE,
  Names.OPEN_ID,
  Names.GENERIC_OAUTH,
];

/** The providers available on this device, transformed into sign-in options. */
export function getValidProviders(): AuthenticationProvider[] {
  return getProviders()
    .filter(provider => OFFERED.includes(provider.name))
    .sort((one, other) => OFFERED.indexOf(one.name) - OFFERED.indexOf(other.name))
    .flatMap(provider => toOption(provider) ?? []);
}

function toOption(provider: AuthenticationProvider): AuthenticationProvider | undefined {
  const { enableAppleLogin, enableFacebookLogin, enableGoogleLogin } = SupportedFeatures.dynamic;
  switch (provider.name) {
    case Names.APPLE:
      return enableAppleLogin && isAppleSignInSupported()
        ? transformAppleProvider(provider)
        : undefined;
    case Names.FACEBOOK:
      return enableFacebookLogin ? transformFacebookProvider(provider) : undefined;
    case Names.GOOGLE:
      return enableGoogleLogin ? transformGoogleProvider(provider) : undefined;
    case Names.FIREBASE:
      return SupportedFeatures.static.enableFirebase ? provider : undefined;
    default:
      return provider;
  }
}

function isAppleSignInSupported(): boolean {
  return Boolean(isAndroid ? socialSignIn.appleWeb : socialSignIn.apple);
}

export interface ProvidersInfo {
  multipleProviders: boolean;
  primaryProvider: AuthenticationProvider | undefined;
  providers: AuthenticationProvider[];
}

export function getProvidersInfo(): ProvidersInfo {
  const providers = getValidProviders();
  return {
    multipleProviders: providers.length > 1,
    primaryProvider: getPrimaryAuthProvider(),
    providers,
  };
}

/** The options inside a Firebase group: e-mail first, then the social ones in the group's order. */
export function getTransformedFirebaseProviders(
  provider: AuthenticationProvider,
): AuthenticationProvider[] {
  const social = (provider.providers ?? []).flatMap(name => toFirebaseOption(provider, name) ?? []);
  return [transformFirebaseIdProvider(provider, FirebaseOptions.FIREBASE_ID), ...social];
}

function toFirebaseOption(
  provider: AuthenticationProvider,
  socialName: string,
): AuthenticationProvider | undefined {
  if (!SupportedFeatures.static.enableFirebase) return undefined;
  const { enableAppleLogin, enableFacebookLogin, enableGoogleLogin } = SupportedFeatures.dynamic;
  if (socialName === FirebaseSocialProviderNames.APPLE && enableAppleLogin) {
    return transformAppleProvider(provider, FirebaseOptions.FIREBASE_APPLE);
  }
  if (socialName === FirebaseSocialProviderNames.FACEBOOK && enableFacebookLogin) {
    return transformFacebookProvider(provider, FirebaseOptions.FIREBASE_FACEBOOK);
  }
  if (socialName === FirebaseSocialProviderNames.GOOGLE && enableGoogleLogin) {
    return transformGoogleProvider(provider, FirebaseOptions.FIREBASE_GOOGLE);
  }
  return undefined;
}
