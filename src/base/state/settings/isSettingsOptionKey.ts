import { SettingsOptionKey } from './types';

const keys: string[] = Object.values(SettingsOptionKey);

export function isSettingsOptionKey(text: string): text is SettingsOptionKey {
  return keys.includes(text);
}
