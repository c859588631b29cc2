import type { RequestMiddleware, ResponseMiddleware } from '../types';

type AddressTest = (url: string) => boolean;

/** Leaves a step out for requests to outside services. */
export function forOwnRequests(
  isOwn: AddressTest,
  middleware: RequestMiddleware,
): RequestMiddleware {
  return next => {
    const step = middleware(next);
    return (url, options) => (isOwn(url) ? step(url, options) : next(url, options));
  };
}

/** Leaves a step out for answers of outside services, also of those that a redirection led to. */
export function forOwnResponses(
  isOwn: AddressTest,
  middleware: ResponseMiddleware,
): ResponseMiddleware {
  return next => {
    const handler = middleware(next);
    return (result, sent) =>
      isOwn(result.response.url) ? handler(result, sent) : next(result, sent);
  };
}
