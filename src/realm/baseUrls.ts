import { settings } from '#/platform/settings';

/** Where the web service stands, by environment. An end-to-end build tests the one in development. */
export const baseUrls: { url: Record<string, string | undefined> } = {
  url: { ...settings.apiRoots, e2e: settings.apiRoots.development },
};
