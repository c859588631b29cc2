/*
 * Rewrites the text of a filter's language options into language codes and hands the transformers
 * on as they came.
 */
import { getLanguageCode } from '#/uikit/elements/getLanguageCode';
import { getAttributes, withAttributes } from '../engine/elements';
import type { ElementTransformer } from '../engine/types';

const LANGUAGE_FORMATS: readonly unknown[] = ['subtitles', 'audioTrack'];

/** Shows the options that are locales as language codes. */
export const makeFilterOptionTransformer: ElementTransformer = (element, transformers) => {
  const { options } = getAttributes<{ options: { format?: string; text?: string }[] }>(element);
  // Options in another format, or with an empty text, are kept as the same objects; without
  // options `shown` is undefined.
  const shown = options?.map(option =>
    LANGUAGE_FORMATS.includes(option.format) && option.text
      ? { ...option, text: getLanguageCode(option.text) }
      : option,
  );
  return { element: withAttributes(element, { options: shown }), transformers };
};
