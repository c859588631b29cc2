import { buildConfig, Environment } from '#/base/buildConfig';
import { getEnvironment } from '#/base/environment';
import { pubnubChannels } from '#/live/pubnubChannels';
import { pubnubConfig } from '#/live/pubnubConfig';
import { settings } from '#/platform/settings';
import type { MatchEventsPluginConfig } from './types';

export function getMatchEventsPluginConfig(matchId: string): MatchEventsPluginConfig {
  const environment = getEnvironment();
  return {
    pubnubSubscribeKey: pubnubConfig.subscribeKey,
    pubnubChannelName: pubnubChannels.brelvaMatchEvents(matchId),
    apiHost:
      environment === Environment.E2E
        ? undefined
        : `${settings.matchEventsRoots[environment]}/${buildConfig.NORV_REALM}`,
  };
}
