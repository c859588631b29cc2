import englishLabels from './englishLabels.json';
import type { LabelBundle } from './language/types';
import ownLabels from './ownLabels.json';

/**
 * Built-in translations for the first launch and offline launches, shaped like a label response.
 */
export const defaultLabels: LabelBundle = {
  default_locale: 'en_US',
  selected_locale: 'en_US',
  translations: { en_US: { ...englishLabels, ...ownLabels } },
};
