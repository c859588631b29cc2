export type LabelTokens = Readonly<Record<string, string | number | undefined>>;

/**
 * Replaces the first occurrence of each placeholder, in token order. A token's value may contain
 * the placeholder of a later token.
 */
export function getFormattedLabel(text: string, tokens: LabelTokens): string {
  let filled = text;
  for (const [name, value] of Object.entries(tokens)) {
    // Use a replacer function, because titles may contain replacement patterns such as "$&".
    filled = filled.replace(`{{${name}}}`, () => String(value));
  }
  return filled;
}
