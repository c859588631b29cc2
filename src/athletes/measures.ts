import type { Figure, Measures } from './types';

export function getHeightInFeetAndInchesPairForTTS(height?: number | null) {
  if (height === undefined || height === null) return undefined;
  // Rounded first, or 71.6 would be 5 feet 12 inches.
  const inches = Math.round(height);
  return { feet: Math.floor(inches / 12), inches: inches % 12 };
}

export function getHeightInFeet(height?: number | null): string {
  const pair = getHeightInFeetAndInchesPairForTTS(height);
  return pair ? `${pair.feet}' ${pair.inches}"` : '-';
}

export function pluralize(count: Figure | undefined, singular: string, plural: string): string {
  if (!count) return '';
  return count === 1 ? singular : plural;
}

const withUnit = (value: Figure | undefined, unit: string) => (Number(value) ? value + unit : '');

/** A missing or zero measure becomes an empty string. */
export function formatMeasures(raw: Partial<Measures<Figure>>): Measures<string> {
  const height = Number(raw.height);
  return {
    weight: withUnit(raw.weight, ' lbs'),
    weightMetric: withUnit(raw.weightMetric, ' kg'),
    height: height ? getHeightInFeet(height) : '',
    heightMetric: withUnit(raw.heightMetric, ' cm'),
    armReach: withUnit(raw.armReach, '"'),
    armReachMetric: withUnit(raw.armReachMetric, ' cm'),
  };
}
