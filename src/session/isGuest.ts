import { store } from '#/base/store';
import { AuthenticationSelectors } from './authentication/selectors';

export function isGuest(): boolean {
  return Boolean(AuthenticationSelectors.getIsGuest(store.getState()));
}
