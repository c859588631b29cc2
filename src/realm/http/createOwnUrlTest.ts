const ABSOLUTE = /^[a-z][a-z\d+.-]*:\/\//i;

export function isAbsolute(url: string): boolean {
  return ABSOLUTE.test(url);
}

/**
 * Tells the web service's own addresses from those of outside services, which must neither get the
 * user's token nor be able to replace it. A path alone goes to the service.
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
