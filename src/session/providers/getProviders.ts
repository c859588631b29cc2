import { store } from '#/base/store';
import { AuthenticationProviderNames } from '#/realm/vocabulary';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import type { AuthenticationProvider, AuthenticationProviderField } from '#/session/types';

/** The identity providers as the web service lists them; until it has, those of the realm. */
export function getProviders(): AuthenticationProvider[] {
  return AuthenticationSelectors.getProviders(store.getState());
}

export function getProviderByName(name: string): AuthenticationProvider | undefined {
  return getProviders().find(provider => provider.name === name);
}

/** One field of a provider's sign-up form; an empty record when there is none. */
export function getProviderField(
  providerName: string,
  fieldName: string,
): AuthenticationProviderField {
  const fields = getProviderByName(providerName)?.fields;
  return fields?.find(field => field.fieldName === fieldName) ?? {};
}

/** The own identity service where the realm has it, whether or not this device may offer it. */
export function getPrimaryAuthProvider(): AuthenticationProvider | undefined {
  return getProviderByName(AuthenticationProviderNames.ID) ?? getProviders()[0];
}
