import { settings } from '#/platform/settings';

/** API base URLs by environment. End-to-end builds use the development one. */
export const baseUrls: { url: Record<string, string | undefined> } = {
  url: { ...settings.apiRoots, e2e: settings.apiRoots.development },
};
