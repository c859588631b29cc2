import type { StorageProvider } from '../../storage/StorageProvider';
import { withHeader, withoutHeader } from '../headers';
import type { RequestMiddleware, RequestOptions } from '../types';
import { AUTH_TOKEN_KEY, HTTPHeaders } from '../vocabulary';

function authorise(options: RequestOptions, token: string | null): RequestOptions {
  // A retried request still has the header from its first attempt.
  const headers = token
    ? withHeader(options.headers, HTTPHeaders.AUTHORIZATION, `Bearer ${token}`)
    : withoutHeader(options.headers, HTTPHeaders.AUTHORIZATION);
  return { ...options, headers, sentToken: token ?? undefined };
}

/** Adds the stored token if `useAuth` is set, and reports the final options through `onSend`. */
export function applyAuthorizationHeader(storageProvider: StorageProvider): RequestMiddleware {
  return next => async (url, options) => {
    const sent = options.useAuth
      ? authorise(options, await storageProvider.get(AUTH_TOKEN_KEY))
      : options;
    options.onSend?.(sent);
    return next(url, sent);
  };
}
