import { store } from '#/base/store';
import { AuthenticationProviderNames } from '#/realm/vocabulary';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import type { AuthenticationProvider, AuthenticationProviderField } from '#/session/types';

/** The identity providers from the API, or the realm's until those have loaded. */
export function getProviders(): AuthenticationProvider[] {
  return AuthenticationSelectors.getProviders(store.getState());
}

export function getProviderByName(name: string): AuthenticationProvider | undefined {
  return getProviders().find(provider => provider.name === name);
}

/** A field of a provider's sign-up form; an empty object if not found. */
export function getProviderField(
  providerName: string,
  fieldName: string,
): AuthenticationProviderField {
  const fields = getProviderByName(providerName)?.fields;
  return fields?.find(field => field.fieldName === fieldName) ?? {};
}

/** Prefers the first-party identity service, whether or not this device can offer it. */
export function getPrimaryAuthProvider(): AuthenticationProvider | undefined {
  return getProviderByName(AuthenticationProviderNames.ID) ?? getProviders()[0];
}
