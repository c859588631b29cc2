import { getFightData } from '#/athletes/getFightData';
import { encodePathSegment } from '#/content/endpoints';
import type { ContentId } from '#/content/types';
import type { LiveStatEventList, LiveStatEventRecord } from './types';

export const LiveStatApi = {
  getAllEvents: (): Promise<LiveStatEventList> => getFightData('/stats/events'),
  getEventById: async (eventId: ContentId): Promise<LiveStatEventRecord> =>
    getFightData(`/stats/${encodePathSegment(eventId)}`),
};
