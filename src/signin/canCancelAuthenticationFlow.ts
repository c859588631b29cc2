import { store } from '#/base/store';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationSelectors } from '#/session/authentication/selectors';

/** Whether there is an app to go back to without signing in. */
export function canCancelAuthenticationFlow(): boolean {
  return (
    AuthenticationSelectors.getIsGuest(store.getState()) === false ||
    SupportedFeatures.dynamic.enableGuests
  );
}
