import type { ContentId, ProgrammeItem } from '#/content/types';

/** Times are in milliseconds. */
export type EPGProgrammeRecord = ProgrammeItem;

export interface EPGChannelRecord {
  channelId: ContentId;
  name?: string;
  logoUrl?: string;
  /** The live event that plays the channel. */
  eventId?: ContentId;
  accessLevel?: string;
  programmes?: EPGProgrammeRecord[];

  // Only on the channels of a content page's row.
  type?: string;
  id?: ContentId;
  categoryId?: ContentId;
  favourite?: boolean;
  secondaryLogoUrl?: string;
}

/** A pressed programme with its channel. */
export interface SelectedProgramme {
  id: ContentId;
  title?: string;
  description?: string;
  thumbnailUrl?: string;
  contentRating?: string;
  startDate: number;
  endDate: number;
  /** Whether it was running when it was pressed. */
  isLive: boolean;
  vodId?: ContentId;
  category?: string;
  categoryId?: ContentId;
  channelId: ContentId;
  channelLogoUrl?: string;
  channelName?: string;
  eventId?: ContentId;
}

/** COMPACT fits the side panel next to the video. */
export const EPGComponentType = { COMPACT: 'COMPACT' } as const;
export type EPGComponentType = (typeof EPGComponentType)[keyof typeof EPGComponentType];
