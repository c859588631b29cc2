import { LABELS } from './LABELS';

/** The form of a counted label. The values are the columns of the tables of counted labels. */
export const LabelNumberAgreement = {
  SINGULAR: 'singular',
  PLURAL: 'plural',
  DUAL: 'dual',
} as const;
export type LabelNumberAgreement = (typeof LabelNumberAgreement)[keyof typeof LabelNumberAgreement];

/** The keys of the counted texts by kind of list; the first two kinds are playlist types. */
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
