import type { RequestMiddleware, ResponseMiddleware } from '../types';

type UrlMatcher = (url: string) => boolean;

/** Skips a middleware for requests to third-party hosts. */
export function forOwnRequests(
  isOwn: UrlMatcher,
  middleware: RequestMiddleware,
): RequestMiddleware {
  return next => {
    const step = middleware(next);
    return (url, options) => (isOwn(url) ? step(url, options) : next(url, options));
  };
}

/** Skips a middleware for responses from third-party hosts, including after a redirect. */
export function forOwnResponses(
  isOwn: UrlMatcher,
  middleware: ResponseMiddleware,
): ResponseMiddleware {
  return next => {
    const handler = middleware(next);
    return (result, sent) =>
      isOwn(result.response.url) ? handler(result, sent) : next(result, sent);
  };
}
