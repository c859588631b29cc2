import type { Clipboard } from './types';

export const clipboard: Clipboard = {
  setText: async text => navigator.clipboard.writeText(text),
};
