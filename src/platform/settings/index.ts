import { readSettings, type Settings } from '../../../settings/settings';
import { builtSettings } from './builtSettings';

/** The settings of this build. */
export const settings: Settings = readSettings(builtSettings);
