import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { encodePathSegment } from '#/content/endpoints';
import { LanguageSelectors } from '#/labels/language/selectors';
import { isRecord } from '#/lib/isRecord';
import { transport } from '#/platform/transport';
import { subscribeToChannel } from '../subscribeToChannel';
import type { MatchEventsPluginConfig } from '../types';
import { useRequest } from '../useRequest';
import { readMatch } from './readMatch';

export interface MatchSource {
  matchId: string;
  config: MatchEventsPluginConfig;
  /** Live updates are on unless this is false. */
  isLive?: boolean;
}

const TIMEOUT = 15_000;

async function fetchFeed(apiHost: string | undefined, matchId: string): Promise<unknown> {
  if (!apiHost) return undefined;
  const response = await transport(`${apiHost}/${encodePathSegment(matchId)}`, {
    timeout: TIMEOUT,
  });
  if (response.status === 404) return undefined;
  if (!response.ok) throw new Error(`The match feed responded with ${response.status}`);
  return response.json();
}

const getRevision = (record: unknown) => (isRecord(record) && Number(record['revision'])) || 0;

/** The match from its feed, then from its live channel. */
export function useMatch({ matchId, config, isLive }: MatchSource) {
  const { apiHost, pubnubChannelName: channel } = config;
  const language = useSelector(LanguageSelectors.getLanguagePrefix);
  const { value: feed, ...request } = useRequest(matchId, () => fetchFeed(apiHost, matchId));
  const [update, setUpdate] = useState<{ channel: string; record: unknown }>();

  useEffect(() => {
    if (isLive === false) return undefined;
    const subscription = subscribeToChannel(channel, record => {
      if (readMatch(record, 'en')) setUpdate({ channel, record });
    });
    return () => subscription.remove();
  }, [channel, isLive]);

  // A new subscription may replay messages that are older than the feed.
  const isNewer = update?.channel === channel && getRevision(update.record) >= getRevision(feed);
  return { ...request, match: readMatch(isNewer ? update.record : feed, language) };
}
