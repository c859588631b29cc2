import { unbuilt } from '#/app/unbuilt';
import type { LabelTokens } from './getFormattedLabel';

/** The text of a key in the selected language, or the marked key when it has none. */
export function getLabel(_key: string | undefined, _tokens: LabelTokens = {}): string {
  return unbuilt('getLabel');
}

export function hasLabel(_key: string | undefined): boolean {
  return unbuilt('hasLabel');
}
