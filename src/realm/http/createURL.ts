export const defaultApiVersion = 'v2';

const FULL_URL = new RegExp(
  '^(https?://)?' +
    '(([a-z\\d]([a-z\\d-]*[a-z\\d])?\\.)+[a-z]{2,}|(\\d{1,3}\\.){3}\\d{1,3})' +
    '(:\\d+)?(/[-a-z\\d%_.~+]*)*' +
    '(\\?[;&a-z\\d%_.~+=-]*)?' +
    '(#[-a-z\\d_]*)?$',
  'i',
);

export function createURL(
  baseUrls: { url: Record<string, string | undefined> },
  environment: string,
  version: string,
  path: string,
  query?: Record<string, string>,
): string {
  const url = FULL_URL.test(path) ? path : `${baseUrls.url[environment]}/${version}${path}`;
  if (!query) return url;
  const pairs = Object.entries(query).map(
    ([name, value]) => `${encodeURIComponent(name)}=${value}`,
  );
  return `${url}?${pairs.join('&')}`;
}
