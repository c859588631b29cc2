import type { ServiceProgramme } from '#/content/types';
import { createSanitizer } from '#/lib/untrusted';
import type { EPGProgrammeRecord } from '../types';
import type { EPGNormalizedData, EPGResponse } from './types';

/** Identifies an airing: the same programme may be shown several times. */
export const getProgrammeId = ({ id, startDate }: EPGProgrammeRecord): string =>
  `${id}.${startDate}`;

const sanitize = createSanitizer({
  text: ['name', 'logoUrl', 'episode', 'description', 'thumbnailUrl', 'rating'],
  record: ['contentRating', 'pagingResponse', 'programmePagingResponse'],
  recordList: ['channels', 'programmes'],
});

const toTime = (date: string | number): number => new Date(date).getTime();

function normalizeProgramme(programme: ServiceProgramme): EPGProgrammeRecord {
  const startDate = toTime(programme.startDate);
  return {
    ...programme,
    id: programme.id ?? startDate,
    live: programme.live === 'LIVE',
    startDate,
    endDate: toTime(programme.endDate),
  };
}

/** Throws if the response lacks its paging, its window or a list. */
function normalizeData(response: EPGResponse): EPGNormalizedData {
  const { channels, pagingResponse, programmePagingResponse } = sanitize(response);
  const data: EPGNormalizedData['data'] = {};
  for (const channel of channels) {
    const programmes = channel.programmes
      .map(normalizeProgramme)
      .filter(({ startDate, endDate }) => endDate > startDate);
    data[channel.channelId] = { ...channel, programmes };
  }
  return {
    ids: [...new Set(channels.map(({ channelId }) => channelId))],
    data,
    canFetchMore: pagingResponse.moreDataAvailable === true,
    lastSeen: pagingResponse.lastSeen,
    from: toTime(programmePagingResponse.from),
    to: toTime(programmePagingResponse.to),
  };
}

export const EPGTransformers = { normalizeData };
