import { parseWebUrl } from '#/platform/webView/parseWebUrl';

const LOOPBACK = ['localhost', '127.0.0.1', '[::1]'];

/** Appends the profile's token to the query, unless it would travel unencrypted. */
export function getAddOnUrl(url: string, accessToken?: string): string {
  const page = parseWebUrl(url);
  const isSecure = page && (page.protocol === 'https:' || LOOPBACK.includes(page.hostname));
  if (!accessToken || !isSecure) return url;
  const [start = ''] = url.split('#');
  const separator = start.includes('?') ? '&' : '?';
  const parameter = `accessToken=${encodeURIComponent(accessToken)}`;
  return `${start}${separator}${parameter}${url.slice(start.length)}`;
}
