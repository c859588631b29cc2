import type { ReactNode } from 'react';

/**
 * Cuts a text at its placeholders and puts the tokens, which may be elements, in their places. A
 * placeholder without a token stays as text; empty pieces are left out.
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
