import type { Variables } from '../../../settings/settings';

/** Build-time settings, inlined by the bundler. */
export const builtSettings: Variables = JSON.parse(process.env.EXPO_PUBLIC_SETTINGS ?? '{}');
