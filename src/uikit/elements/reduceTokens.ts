import type { Token } from './types';

/** The values for the placeholders of a label, in the form in which labels are asked for. */
export function reduceTokens(
  label: string | undefined,
  tokens: readonly Token[] | undefined,
): Record<string, Record<string, string>> {
  if (!label || !tokens?.length) return {};
  return { [label]: Object.fromEntries(tokens.map(({ key, value }) => [key, value])) };
}
