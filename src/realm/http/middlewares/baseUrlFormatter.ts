import { isAbsolute } from '../createOwnUrlTest';
import type { RequestMiddleware } from '../types';

export function baseUrlFormatter(baseUrl: string): RequestMiddleware {
  return next => (url, options) => next(isAbsolute(url) ? url : `${baseUrl}${url}`, options);
}
