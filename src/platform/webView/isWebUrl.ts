/** A page may run no address that carries its own content or script. */
export function isWebUrl(url: string): boolean {
  return /^https?:\/\/[^/]/i.test(url);
}
