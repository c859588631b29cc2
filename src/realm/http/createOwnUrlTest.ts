const ABSOLUTE = /^[a-z][a-z\d+.-]*:\/\//i;

export function isAbsolute(url: string): boolean {
  return ABSOLUTE.test(url);
}

/**
 * Distinguishes the API's own URLs from third-party ones, which must neither receive the user's
 * token nor be able to replace it. A relative URL counts as the API's.
 */
export function createOwnUrlTest(
  baseUrl: string,
  trustedHosts: readonly string[] = [],
): (url: string) => boolean {
  const own = new URL(baseUrl);
  const hosts = new Set([own.host, ...trustedHosts]);
  return url => {
    if (!isAbsolute(url)) return true;
    const { host, protocol } = new URL(url);
    return protocol === own.protocol && hosts.has(host);
  };
}
