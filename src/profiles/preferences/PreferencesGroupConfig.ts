import { appGroups } from './appGroups';
import { labGroups } from './labGroups';

/** The ready-made groups; a builder whose group doesn't apply gives nothing. */
export const PreferencesGroupConfig = { ...appGroups, ...labGroups };
