import { useEffectEvent, useLayoutEffect } from 'react';
import type { ContentId } from '#/content/types';
import { useRealm } from '#/theme/RealmContext';
import { themeStore } from '../engagement/themeStore';
import type { PluginTheme } from '../types';
import { useRequest } from '../useRequest';
import { buildLLTheme } from './buildLLTheme';
import { LiveLikeApi } from './LiveLikeApi';
import type { ProfileRequest } from './obtainProfile';
import { useLiveLike } from './useLiveLike';

export interface EngagementProps extends ProfileRequest {
  /** The programme's custom id. */
  customId?: ContentId;
  pluginTheme?: PluginTheme;
}

/** What the panel and the overlay both start with: the theme, the profile and the programme. */
export function useEngagement({
  clientId,
  customId = '',
  accessToken,
  apiAccessToken,
  displayUsernames,
  pluginTheme,
}: EngagementProps) {
  const theme = useRealm()?.theme;
  const setThemes = useEffectEvent(() => themeStore.setThemes(buildLLTheme(theme, pluginTheme)));
  useLayoutEffect(() => setThemes(), []);

  const user = useLiveLike(clientId, accessToken, apiAccessToken, displayUsernames);
  const program = useRequest(`${clientId}/${customId}`, () =>
    LiveLikeApi.getProgramByCustomId(clientId, String(customId)),
  );
  return {
    profile: user.profile,
    program: program.value,
    hasFailed: program.hasFailed,
    isLoading: !user.loaded || program.isLoading,
    retryProfile: user.retry,
    retry: () => {
      void user.retry();
      program.retry();
    },
  };
}
