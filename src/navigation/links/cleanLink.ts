/** A browser skips control characters and leading blanks, so a scheme could hide behind them. */
export function cleanLink(link = ''): string {
  return link.replace(/\p{Cc}/gu, '').trim();
}

const RUNNING_OR_READING = /^(?:javascript|data|vbscript|blob|file):/i;

/** False for a link whose opening would run it, or read the device; it expects a clean link. */
export function isHarmlessLink(link: string): boolean {
  return !RUNNING_OR_READING.test(link);
}
