import { getVodRelease } from '#/content/releases';
import type { ContentId, ContentItem } from '#/content/types';
import type { Time } from '#/labels/dates/dateLibrary';

/** The programme data that the sheet shows; times are milliseconds or date strings. */
export interface SheetProgramme {
  id?: ContentId | null;
  episode?: string;
  description?: string;
  startDate: Time;
  endDate: Time;
  /** Milliseconds. */
  duration?: number;
  programme?: string;
  genre?: string;
  thumbnailUrl?: string;
}

export interface LiveActionSheetData {
  id?: ContentId;
  title?: string;
  live?: boolean;
  programmingInfo?: {
    channelName?: string;
    channelLogoUrl?: string;
    currentProgramme?: SheetProgramme | null;
  };
}

/** Sheet data for one programme of a guide channel; undefined if the channel no longer has it. */
export function transformEPGToLive(
  channel: ContentItem,
  programmeId: ContentId,
): LiveActionSheetData | undefined {
  const currentProgramme = channel.programmes?.find(({ id }) => id === programmeId);
  if (!currentProgramme) return undefined;
  const { name, eventId, logoUrl } = channel;
  return {
    id: eventId,
    title: name,
    programmingInfo: { channelName: name, channelLogoUrl: logoUrl, currentProgramme },
  };
}

/** Maps a premiere to a currently airing programme. */
export function transformContentDataToVodLive(video: ContentItem): LiveActionSheetData | undefined {
  const scheduledAt = getVodRelease(video)?.scheduledAt;
  if (!scheduledAt || !video.duration) return undefined;
  const duration = 1000 * video.duration;
  const startDate = new Date(scheduledAt).getTime();
  const currentProgramme = {
    id: video.id,
    episode: '',
    genre: '',
    programme: video.type,
    description: video.description ?? '',
    thumbnailUrl: video.thumbnailUrl,
    duration,
    startDate,
    endDate: startDate + duration,
  };
  return {
    id: Number(video.id),
    title: video.title,
    live: true,
    programmingInfo: { currentProgramme },
  };
}
