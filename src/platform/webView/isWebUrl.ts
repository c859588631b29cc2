/** Only http(s): URLs that embed their own content or script must not be loaded. */
export function isWebUrl(url: string): boolean {
  return /^https?:\/\/[^/]/i.test(url);
}
