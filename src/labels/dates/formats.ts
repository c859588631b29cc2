import { LabelNumberAgreement } from '../countLabels';

export const DATE_FORMATS = {
  US_DATE: 'MM/DD/YYYY',
  US_TIME: 'h:mm A',
  US_TIME_DATE: 'h:mm A, MM/DD/YY',
  EU_DATE: 'DD/MM/YYYY',
  EU_TIME: 'HH:mm',
  EU_TIME_DATE: 'HH:mm, DD/MM/YY',
  RU_DATE: 'DD.MM.YYYY',
  RU_TIME: 'HH:mm',
  RU_TIME_DATE: 'HH:mm, DD.MM.YY',
  JP_DATE: 'LL',
  JP_TIME: 'LT',
  JP_TIME_DATE: 'llll',
  AR_DATE: 'DD/MM/YYYY',
  AR_TIME: 'h:mm A',
  AR_TIME_DATE: 'h:mm A, DD/MM/YY',
  TIME_DATE_LONG: 'LLLL',
  /** Schedule day titles, with overrides for languages that use a different order. */
  scheduleTitleFormat: {
    default: 'dddd Do MMMM',
    en_US: 'dddd MMMM Do',
    tr_TR: 'DD MMMM dddd',
  },
} as const;

export const TIME_FORMATS = {
  default: 'HH:mm:ss',
  withCharacters: 'HH[h] mm[m] ss[s]',
} as const;

/** Label keys of time units by plural form. */
export const TIME_UNIT_LABEL_MAP = {
  hours: {
    [LabelNumberAgreement.SINGULAR]: 'hour',
    [LabelNumberAgreement.PLURAL]: 'hours',
    [LabelNumberAgreement.DUAL]: 'hoursDual',
  },
  minutes: {
    [LabelNumberAgreement.SINGULAR]: 'minute',
    [LabelNumberAgreement.PLURAL]: 'minutes',
    [LabelNumberAgreement.DUAL]: 'minutesDual',
  },
  seconds: {
    [LabelNumberAgreement.SINGULAR]: 'second',
    [LabelNumberAgreement.PLURAL]: 'seconds',
    [LabelNumberAgreement.DUAL]: 'secondsDual',
  },
} as const;

/** Format families, matched by the region in a language code; the default is EU. */
const FAMILIES = ['US', 'RU', 'JP', 'AR'] as const;

export interface LocaleFormats {
  formatDate: string;
  formatTime: string;
  formatDateTime: string;
}

export function getDateFormat(languageCode: string): LocaleFormats {
  const family = FAMILIES.find(name => languageCode.includes(name)) ?? 'EU';
  return {
    formatDate: DATE_FORMATS[`${family}_DATE`],
    formatTime: DATE_FORMATS[`${family}_TIME`],
    formatDateTime: DATE_FORMATS[`${family}_TIME_DATE`],
  };
}
