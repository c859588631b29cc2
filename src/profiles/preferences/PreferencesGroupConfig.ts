import { appGroups } from './appGroups';
import { labGroups } from './labGroups';

/** Builders for the predefined groups; a builder returns nothing if its group doesn't apply. */
export const PreferencesGroupConfig = { ...appGroups, ...labGroups };
