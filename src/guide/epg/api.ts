import { replaceApiVersion } from '#/content/endpoints';
import { getRecord } from '#/content/getRecord';
import { convertUnixToISO } from '#/content/scheduleTimes';
import { http } from '#/realm/DependencyManager';
import type { EPGQuery, EPGResponse } from './types';

export const EPGApi = {
  get: ({ from, to, rpp, lastSeen, channel }: EPGQuery) =>
    getRecord<EPGResponse>(`${replaceApiVersion(http().baseUrl, 'v4')}/epg`, {
      ...(from && { from: convertUnixToISO(from) }),
      ...(to && { to: convertUnixToISO(to) }),
      ...(rpp && { rpp: String(rpp) }),
      ...(lastSeen && { lastSeen: String(lastSeen) }),
      ...(channel && { channel: channel.map(String) }),
    }),
};
