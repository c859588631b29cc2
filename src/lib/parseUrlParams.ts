type UrlParams = Record<string, string>;

/**
 * Parses a URL's query into an object without a prototype, so keys such as `__proto__` are safe.
 */
export function parseUrlParams(url: string): UrlParams | undefined;
export function parseUrlParams(
  url: string,
  withBaseUrl: true,
): { urlWithoutParams: string; params: UrlParams } | undefined;
export function parseUrlParams(url: string, withBaseUrl = false) {
  const [urlWithoutParams, query] = url.split('?');
  if (query === undefined) return undefined;
  const params: UrlParams = Object.create(null);
  for (const [key, value] of new URLSearchParams(query)) params[key] = value;
  return withBaseUrl ? { urlWithoutParams, params } : params;
}
