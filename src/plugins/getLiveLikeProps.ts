import type { ContentId } from '#/content/types';
import type { NormalisedPlugin } from './types';

export const shouldDisplayUsernames = (value: unknown) => value === true || value === 'true';

/** The props that an engagement plugin's panel and overlay share. */
export function getLiveLikeProps(
  { configuration, payload = {} }: NormalisedPlugin,
  fallbackId?: ContentId,
) {
  return {
    apiAccessToken: payload.apiAccessToken,
    clientId: payload.clientId ?? '',
    customId: configuration?.customProgramId || fallbackId,
    displayUsernames: shouldDisplayUsernames(payload.displayUsernames),
    pluginTheme: payload.theme,
  };
}
