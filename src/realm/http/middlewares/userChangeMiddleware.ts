import { UserChangedError } from '#/base/logging/errors';
import { store } from '#/base/store';
import type { RequestMiddleware } from '../types';

/** Undefined for guests, whose requests may outlive their sign-in. */
function getViewer(): string | undefined {
  const { user } = store.getState().authentication.session;
  return user && !user.gue ? `${user.sub}/${user.pro?.id}` : undefined;
}

/**
 * Rejects an authorised request that outlives its user or profile. Otherwise its response would
 * reach the next user, and a retry after a token refresh would be sent on their behalf.
 */
export const userChangeMiddleware: RequestMiddleware = next => async (url, options) => {
  const viewer = options.useAuth ? (options.viewer ?? getViewer()) : undefined;
  if (!viewer) return next(url, options);
  const assertSameViewer = () => {
    if (viewer !== getViewer()) throw new UserChangedError();
  };
  assertSameViewer();
  return next(url, { ...options, viewer }).finally(assertSameViewer);
};
