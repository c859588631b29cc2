import { createContext } from 'react';
import type { Translations } from './language/types';

export interface Labels {
  activeLocale: string;
  labels: Translations;
  updateActiveLocale?: (locale: string) => void;
}

/** A screen's translations, read when it is created; a language change recreates the screen. */
export const LabelsContext = createContext<Labels>({
  activeLocale: 'en_US',
  labels: {},
  updateActiveLocale: () => undefined,
});
