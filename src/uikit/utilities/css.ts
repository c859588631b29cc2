/** Joins style fragments with spaces, dropping everything but non-blank strings. */
export function css(...parts: unknown[]): string {
  return parts.filter(part => typeof part === 'string' && part.trim()).join(' ');
}
