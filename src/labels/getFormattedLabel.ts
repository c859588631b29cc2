export type LabelTokens = Readonly<Record<string, string | number | undefined>>;

/**
 * Fills the placeholders of a text in the order of the tokens, each at its first occurrence. A
 * token's value may hold the placeholder of a later one.
 */
export function getFormattedLabel(text: string, tokens: LabelTokens): string {
  let filled = text;
  for (const [name, value] of Object.entries(tokens)) {
    // A function, because titles may hold what a replacement text reads as a pattern, such as "$&".
    filled = filled.replace(`{{${name}}}`, () => String(value));
  }
  return filled;
}
