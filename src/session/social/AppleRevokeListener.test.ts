import { lateImports } from '#/base/lateImports';
import { socialSignIn } from '#/platform/socialSignIn';
import { makeToken } from '#/testing/makeToken';
import { AppleRevokeListener } from './AppleRevokeListener';

it('signs out when the credential is revoked, and listens for one user at a time', () => {
  const listeners = new Set<() => void>();
  const onRevoked = (listener: () => void) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  };
  socialSignIn.apple = { signIn: jest.fn(), isAuthorized: jest.fn(), onRevoked };
  const logout = jest.fn();
  Object.assign(lateImports, { session: { logout } });

  AppleRevokeListener.setListener(makeToken({ apr: 'APPLE_ID' }));
  AppleRevokeListener.setListener(makeToken({ apr: 'APPLE_ID' }));
  expect(listeners.size).toBe(1);
  for (const listener of listeners) listener();
  expect(logout).toHaveBeenCalledWith('logout.third-party');

  AppleRevokeListener.setListener(makeToken({ apr: 'ID' }));
  expect(listeners.size).toBe(0);
});
