import englishLabels from './englishLabels.json';
import type { LabelBundle } from './language/types';

/** The texts of a first start and of a start without a connection, in the form of a label answer. */
export const defaultLabels: LabelBundle = {
  default_locale: 'en_US',
  selected_locale: 'en_US',
  translations: { en_US: englishLabels },
};
