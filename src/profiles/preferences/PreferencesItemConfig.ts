import { accountItems } from './accountItems';
import { deviceItems } from './deviceItems';
import { languageItems } from './languageItems';

/**
 * Builders for the predefined rows; a builder returns undefined if its row doesn't currently apply.
 */
export const PreferencesItemConfig = { ...accountItems, ...languageItems, ...deviceItems };
