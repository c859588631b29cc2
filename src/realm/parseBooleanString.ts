export function parseBooleanString(text: string): boolean {
  return text.toLowerCase() === 'true';
}
