import { LABELS } from './LABELS';

/** Plural form of a count label. The values are the keys of the count label maps. */
export const LabelNumberAgreement = {
  SINGULAR: 'singular',
  PLURAL: 'plural',
  DUAL: 'dual',
} as const;
export type LabelNumberAgreement = (typeof LabelNumberAgreement)[keyof typeof LabelNumberAgreement];

/** Count label keys by list type; the first two are playlist types. */
export const MAPPED_COUNT_LABELS = {
  BASIC: {
    singular: LABELS.videoCount,
    plural: LABELS.videoCountPlural,
    dual: LABELS.videoCountDual,
  },
  SEASON: {
    singular: LABELS.episodeCount,
    plural: LABELS.episodeCountPlural,
    dual: LABELS.episodeCountDual,
  },
  SERIES: {
    singular: LABELS.seasonCount,
    plural: LABELS.seasonCountPlural,
    dual: LABELS.seasonCountDual,
  },
} as const;

export function getLanguageNumberAgreement(count: number, isArabic: boolean): LabelNumberAgreement {
  if (!isArabic) {
    return count === 1 ? LabelNumberAgreement.SINGULAR : LabelNumberAgreement.PLURAL;
  }
  if (count === 2) return LabelNumberAgreement.DUAL;
  return count === 1 || count > 10 ? LabelNumberAgreement.SINGULAR : LabelNumberAgreement.PLURAL;
}
