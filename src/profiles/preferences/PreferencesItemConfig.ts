import { accountItems } from './accountItems';
import { deviceItems } from './deviceItems';
import { languageItems } from './languageItems';

/** The ready-made rows; a builder whose row doesn't apply now gives nothing. */
export const PreferencesItemConfig = { ...accountItems, ...languageItems, ...deviceItems };
