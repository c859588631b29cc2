import type { Token } from './types';

/** A label's placeholder values, in the shape that `useLabels` expects. */
export function reduceTokens(
  label: string | undefined,
  tokens: readonly Token[] | undefined,
): Record<string, Record<string, string>> {
  if (!label || !tokens?.length) return {};
  return { [label]: Object.fromEntries(tokens.map(({ key, value }) => [key, value])) };
}
