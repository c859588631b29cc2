import { type PreferencesItemReport, PreferencesItemType } from './types';

/** A row's value as display text. */
export function getDisplayText({ type, value, options }: PreferencesItemReport): string {
  const shown =
    type === PreferencesItemType.SELECTION
      ? options?.find(option => option.value === value)?.label
      : value;
  return shown === undefined || shown === null ? '' : String(shown);
}
