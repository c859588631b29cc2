import type { Variables } from '../../../settings/settings';

/** The settings that this bundle was built with; the bundler writes them in here. */
export const builtSettings: Variables = JSON.parse(process.env.EXPO_PUBLIC_SETTINGS ?? '{}');
