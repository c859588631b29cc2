import { type PreferencesItemReport, PreferencesItemType } from './types';

/** The value of a row in words. */
export function getDisplayText({ type, value, options }: PreferencesItemReport): string {
  const shown =
    type === PreferencesItemType.SELECTION
      ? options?.find(option => option.value === value)?.label
      : value;
  return shown === undefined || shown === null ? '' : String(shown);
}
