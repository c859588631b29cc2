import type { StorageProvider } from '../../storage/StorageProvider';
import { withHeader, withoutHeader } from '../headers';
import type { RequestMiddleware, RequestOptions } from '../types';
import { AUTH_TOKEN_KEY, HTTPHeaders } from '../vocabulary';

function authorise(options: RequestOptions, token: string | null): RequestOptions {
  // A repeated request still holds the header of its first time.
  const headers = token
    ? withHeader(options.headers, HTTPHeaders.AUTHORIZATION, `Bearer ${token}`)
    : withoutHeader(options.headers, HTTPHeaders.AUTHORIZATION);
  return { ...options, headers, sentToken: token ?? undefined };
}

/** Sends the stored token where the request asks for it, and tells the request's sender. */
export function applyAuthorizationHeader(storageProvider: StorageProvider): RequestMiddleware {
  return next => async (url, options) => {
    const sent = options.useAuth
      ? authorise(options, await storageProvider.get(AUTH_TOKEN_KEY))
      : options;
    options.onSend?.(sent);
    return next(url, sent);
  };
}
