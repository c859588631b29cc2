/*
 * Turns tokens into a lookup by key, in which the last of duplicate keys wins.
 */
import type { Token } from '#/uikit/elements/types';

export const transformLabelTokens = (tokens: readonly Token[] = []): Record<string, string> =>
  Object.fromEntries(tokens.map(({ key, value }) => [key, value]));
