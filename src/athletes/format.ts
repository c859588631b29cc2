import { convertArrayToDate } from '#/labels/dates/appDates';
import { getLabel, hasLabel } from '#/labels/getLabel';
import { localizeDecimal } from '#/labels/localizeDecimal';
import { lookUp } from '#/lib/tables';
import { asTexts } from '#/lib/untrusted';
import type { FightRecord, Figure, Person, SpokenHeight } from './types';

export const MISSING = '-';

/** Many fight labels have no built-in text and exist only if the API provides them. */
export const getOptionalLabel = (key?: string): string => (hasLabel(key) ? getLabel(key) : '');

const UNIT_LABELS = { lbs: 'unitPounds', kg: 'unitKilograms', cm: 'unitCentimetres' };

/**
 * Writes a stored number or measure, such as "155.5 lbs", in the user's language; its unit only if the
 * API has a label for it.
 */
export function translateUnit(measure: Figure): string {
  const text = String(measure).replace(/^\d+\.\d+(?= |$)/, localizeDecimal);
  const [value = '', unit] = text.split(' ');
  const key = lookUp(UNIT_LABELS, unit);
  return key && hasLabel(key) ? getLabel(key, { value }) : text;
}

export const getFullName = (person?: Person | null): string =>
  [person?.firstName, person?.lastName].filter(Boolean).join(' ');

/** Wins, losses and draws, such as "10-2-0"; empty if none is known. */
export function formatRecord(record?: FightRecord | null): string {
  const counts = [record?.wins, record?.losses, record?.draws];
  const isKnown = counts.some(count => count !== undefined && count !== null);
  return isKnown ? counts.map(count => count ?? 0).join('-') : '';
}

/** Formats "YYYY-MM-DD" or [year, month, day] as a local date; empty if it is neither. */
export function formatCalendarDay(date?: string | readonly (string | number)[]): string {
  const parts = (typeof date === 'string' ? date.split(/[-T]/) : asTexts(date)).slice(0, 3);
  return parts.length === 3 && parts.every(part => Number(part) > 0)
    ? convertArrayToDate(parts)
    : '';
}

export function createAthleteHeightAccessibilityString(
  spoken: SpokenHeight | undefined,
  isImperial: boolean,
  heightMetric = '',
): string {
  if (!isImperial) return translateUnit(heightMetric);
  if (!spoken?.imperial) return '';
  const { feet, feetValue, inch, inchValue } = spoken.imperial;
  // The English unit words are also label keys.
  const format = (length: number, unit: string) =>
    hasLabel(unit) ? getLabel(unit, { length }) : `${length} ${unit}`;
  return format(feetValue, feet) + (inchValue ? ` ${format(inchValue, inch)}` : '');
}

export const formatNickname = (nickname: string): string => `"${nickname}"`;

export const formatRank = (rank: Figure): string => `#${rank}`;
