import type { ReactNode } from 'react';

/**
 * Splits a string at its placeholders and inserts the tokens, which may be React elements.
 * Placeholders without a token stay as text; empty parts are dropped.
 */
export function renderTemplate(
  text: string,
  tokens: Readonly<Record<string, ReactNode>>,
): ReactNode[] {
  return text
    .split(/(\{\{[^{}]+\}\})/)
    .map(piece => {
      const name = piece.startsWith('{{') ? piece.slice(2, -2) : '';
      return Object.hasOwn(tokens, name) ? tokens[name] : piece;
    })
    .filter(piece => piece !== '');
}
