import { type PreferencesItemReport, PreferencesItemType } from './types';

/** A row's value as display text. */
export function getDisplayText({ type, value, options }: PreferencesItemReport): string {
  const isChoice = type === PreferencesItemType.SELECTION || type === PreferencesItemType.RADIO;
  const shown = isChoice ? options?.find(option => option.value === value)?.label : value;
  return shown === undefined || shown === null ? '' : String(shown);
}
