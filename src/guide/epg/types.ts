import type { ContentId, ServiceProgramme } from '#/content/types';
import type { Period } from '../timeline/types';
import type { EPGChannelRecord } from '../types';

/** Times are in milliseconds. */
export interface EPGQuery {
  from?: number;
  to?: number;
  /** Channels per page. */
  rpp?: number;
  lastSeen?: ContentId;
  channel?: ContentId[];
}

export interface EPGRequest extends EPGQuery {
  onFailure?: () => void;
}

export interface EPGResponse {
  channels: (Omit<EPGChannelRecord, 'programmes'> & { programmes: ServiceProgramme[] })[];
  pagingResponse: { moreDataAvailable?: boolean; lastSeen?: ContentId };
  /** ISO dates. */
  programmePagingResponse: { from: string; to: string };
}

export interface EPGNormalizedData {
  ids: ContentId[];
  data: Record<ContentId, EPGChannelRecord>;
  canFetchMore: boolean;
  lastSeen?: ContentId;
  from: number;
  to: number;
}

/** What the `epg` and `epgPlayer` slices have in common. */
export interface ChannelsState {
  isFetching: boolean;
  error: boolean;
  ids: ContentId[];
  data: Record<ContentId, EPGChannelRecord>;
  channelMetadata: { canFetchMore: boolean; lastSeen?: ContentId };
  /** The outer bounds of `loaded`. */
  programmeMetadata: { from?: number; to?: number };
  /** The windows whose programmes have been fetched; those that touch are merged. */
  loaded: Period[];
}

export interface EPGState extends ChannelsState {
  isFetchingNextProgrammes: boolean;
}
