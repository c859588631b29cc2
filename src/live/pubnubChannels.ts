import { buildConfig } from '#/base/buildConfig';
import { getEnvironment } from '#/base/environment';
import { createEPGMessageHandler, createLiveMessageHandler } from './handlers';
import type { ChannelMap } from './WebSocketManager';

export const WebSocketManagerTopic = {
  BASKETBALL_LIVE_STATS: 'basketball_live_stats',
  EPG_NOW_PLAYING: 'epg_now_playing',
  EVENTS_LIVE: 'events_live',
  EVENTS_NOT_LIVE: 'events_not_live',
  GOLF_LIVE_STATS: 'golf_live_stats',
  LIVE_STATS: 'live_stats',
  MMA_LIVE_STATS: 'mma_live_stats',
  PIN_LOGIN: 'pinLogin',
  VCID: 'vcid',
  BRELVA_MATCH_EVENTS: 'brelva-match-events',
} as const;
export type WebSocketManagerTopic =
  (typeof WebSocketManagerTopic)[keyof typeof WebSocketManagerTopic];

const ENVIRONMENT_CODES: Record<string, string> = {
  production: 'prod',
  staging: 'stag',
  development: 'dev',
};

export function getPubnubChannelName(
  { realm, environment }: { realm: string; environment?: string },
  topic: WebSocketManagerTopic,
  suffix?: string | number,
): string {
  const code = ENVIRONMENT_CODES[environment ?? ''] ?? ENVIRONMENT_CODES.production;
  const name = [realm, code, topic].join('_');
  return suffix ? `${name}_${suffix}` : name;
}

const nameOf = (topic: WebSocketManagerTopic, suffix?: string | number) =>
  getPubnubChannelName(
    { realm: buildConfig.NORV_REALM, environment: getEnvironment() },
    topic,
    suffix,
  );

/** The channels of this build. */
export const pubnubChannels = {
  epg: () => nameOf(WebSocketManagerTopic.EPG_NOW_PLAYING),
  epgWithHandlers: (): ChannelMap => ({
    [pubnubChannels.epg()]: { handler: createEPGMessageHandler() },
  }),
  liveStat: () => nameOf(WebSocketManagerTopic.LIVE_STATS),
  liveWithHandlers: (): ChannelMap => ({
    [nameOf(WebSocketManagerTopic.EVENTS_LIVE)]: { handler: createLiveMessageHandler() },
    [nameOf(WebSocketManagerTopic.EVENTS_NOT_LIVE)]: { handler: createLiveMessageHandler() },
  }),
  mmaLiveStat: () => nameOf(WebSocketManagerTopic.MMA_LIVE_STATS),
  brelvaMatchEvents: (matchId: string | number) =>
    nameOf(WebSocketManagerTopic.BRELVA_MATCH_EVENTS, matchId),
  vcid: () => nameOf(WebSocketManagerTopic.VCID),
};
