import { settings } from '#/platform/settings';
import { createRealmDocument } from './createRealmDocument';

/** The settings document of this build's realm. */
export const builtInRealm = createRealmDocument(settings);
