import type { RequestMiddleware, RequestOptions } from '../types';

function formatQuery(params: NonNullable<RequestOptions['queryParams']>): string {
  return Object.entries(params)
    .flatMap(([name, value]) => [value].flat().map(entry => [name, entry] as const))
    .filter(([, entry]) => entry !== null && entry !== undefined)
    .map(([name, entry]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(entry))}`)
    .join('&');
}

export function queryStringFormatter(): RequestMiddleware {
  return next => (url, options) => {
    const query = formatQuery(options.queryParams ?? {});
    if (!query) return next(url, options);
    return next(`${url}${url.includes('?') ? '&' : '?'}${query}`, options);
  };
}
