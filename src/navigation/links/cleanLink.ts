/** Browsers ignore control characters and leading whitespace, which could hide a scheme. */
export function cleanLink(link = ''): string {
  return link.replace(/\p{Cc}/gu, '').trim();
}

const UNSAFE_SCHEME = /^(?:javascript|data|vbscript|blob|file):/i;

/**
 * False for links that would execute code or read local data. Expects the output of `cleanLink`.
 */
export function isSafeLink(link: string): boolean {
  return !UNSAFE_SCHEME.test(link);
}
