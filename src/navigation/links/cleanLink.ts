/** Browsers ignore control characters and leading whitespace, which could hide a scheme. */
export function cleanLink(link = ''): string {
  return link.replace(/\p{Cc}/gu, '').trim();
}

const RUNNING_OR_READING = /^(?:javascript|data|vbscript|blob|file):/i;

/**
 * False for links that would execute code or read local data. Expects the output of `cleanLink`.
 */
export function isHarmlessLink(link: string): boolean {
  return !RUNNING_OR_READING.test(link);
}
