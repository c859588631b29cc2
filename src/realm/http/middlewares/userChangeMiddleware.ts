import { UserChangedError } from '#/base/logging/errors';
import { getViewer, isViewersToken } from '#/session/viewer';
import type { RequestMiddleware, RequestOptions } from '../types';

/** Reports the options of a request about to be sent, unless its token is another user's. */
function withTokenCheck(options: RequestOptions): RequestOptions {
  const onSend = (sent: RequestOptions) => {
    options.onSend?.(sent);
    if (!isViewersToken(sent.sentToken)) throw new UserChangedError();
  };
  return { ...options, onSend };
}

/**
 * Rejects an authorised request that outlives its user or profile. Otherwise its response would
 * reach the next user, and a retry after a token refresh would be sent on their behalf. A guest's
 * requests may outlive their sign-in, but are never sent with the member's token.
 */
export const userChangeMiddleware: RequestMiddleware = next => async (url, options) => {
  if (!options.useAuth) return next(url, options);
  const checked = withTokenCheck(options);
  const viewer = options.viewer ?? getViewer();
  if (!viewer) return next(url, checked);
  const assertSameViewer = () => {
    if (viewer !== getViewer()) throw new UserChangedError();
  };
  assertSameViewer();
  return next(url, { ...checked, viewer }).finally(assertSameViewer);
};
