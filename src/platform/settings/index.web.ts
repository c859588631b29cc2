import { readSettings, type Settings, type Variables } from '../../../settings/settings';
import { builtSettings } from './builtSettings';

function readPageSettings(): Variables {
  const element = document.getElementById('app-settings');
  return element?.textContent ? JSON.parse(element.textContent) : {};
}

/**
 * Build settings, overridden by those embedded in the page so that one web build serves every
 * configuration.
 */
export const settings: Settings = readSettings({ ...builtSettings, ...readPageSettings() });
