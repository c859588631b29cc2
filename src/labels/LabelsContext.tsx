import { createContext } from 'react';
import type { Translations } from './language/types';

export interface Labels {
  activeLocale: string;
  labels: Translations;
  updateActiveLocale?: (locale: string) => void;
}

/** The texts of a screen, read when the screen is built; a switch of language builds it anew. */
export const LabelsContext = createContext<Labels>({
  activeLocale: 'en_US',
  labels: {},
  updateActiveLocale: () => undefined,
});
