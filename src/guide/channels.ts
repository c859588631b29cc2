import type { EPGChannelRecord } from './types';

/** Whether the channel comes from a content page's row rather than from the guide endpoint. */
export const isEPGWithinBucket = (channel: EPGChannelRecord): boolean => 'type' in channel;

export const getChannelLogoUrl = (channel: EPGChannelRecord): string | undefined =>
  channel.logoUrl || (isEPGWithinBucket(channel) ? channel.secondaryLogoUrl : undefined);

export const isFavouriteChannel = (channel: EPGChannelRecord): boolean =>
  isEPGWithinBucket(channel) && channel.favourite === true;
