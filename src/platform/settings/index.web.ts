import { readSettings, type Settings, type Variables } from '../../../settings/settings';
import { builtSettings } from './builtSettings';

function readPageSettings(): Variables {
  const element = document.getElementById('app-settings');
  return element?.textContent ? JSON.parse(element.textContent) : {};
}

/** The settings of this build; those that the page carries win, so that one built page serves them all. */
export const settings: Settings = readSettings({ ...builtSettings, ...readPageSettings() });
