import { weakMapMemoize } from 'reselect';
import type { GuideCategory } from '#/content/types';
import { AccessTypes } from '#/content/vocabulary';
import { asText } from '#/lib/untrusted';
import { getChannelLogoUrl, isFavouriteChannel } from '../channels';
import type { EPGChannelRecord, SelectedProgramme } from '../types';
import type { EPGGridItem, EPGGridSection } from './types';

const toGridItems = weakMapMemoize(
  ({ channelId, programmes = [] }: EPGChannelRecord): EPGGridItem[] =>
    programmes.map(programme => ({
      id: programme.id,
      sectionId: channelId,
      start: programme.startDate / 1000,
      end: programme.endDate / 1000,
      title: asText(programme.episode),
      description: programme.description,
      thumbnailUrl: programme.thumbnailUrl,
      rating: asText(programme.contentRating?.rating),
      vodId: programme.vodId ?? undefined,
      live: programme.live,
      placeholder: programme.placeholder ?? false,
    })),
);

/** Memoised, so that a change to one channel doesn't re-render the other rows. */
export const toGridSection = weakMapMemoize(
  (channel: EPGChannelRecord): EPGGridSection => ({
    id: channel.channelId,
    name: channel.name,
    eventId: channel.eventId,
    categoryId: channel.categoryId,
    imageUrl: getChannelLogoUrl(channel),
    isFavourite: isFavouriteChannel(channel),
    isLocked: channel.accessLevel !== AccessTypes.GRANTED,
    end: (channel.programmes?.at(-1)?.endDate ?? 0) / 1000,
    // Converted on demand, because most channels are never scrolled into view.
    get items() {
      return toGridItems(channel);
    },
  }),
);

export function transformToSelectedProgramme(
  item: EPGGridItem,
  channel: EPGChannelRecord,
  category?: GuideCategory,
): SelectedProgramme {
  const [startDate, endDate] = [Math.round(item.start * 1000), Math.round(item.end * 1000)];
  const now = Date.now();
  return {
    id: item.id,
    title: item.title,
    description: item.description,
    thumbnailUrl: item.thumbnailUrl,
    contentRating: item.rating,
    startDate,
    endDate,
    isLive: now > startDate && now < endDate,
    vodId: item.vodId,
    category: category?.title,
    categoryId: channel.categoryId,
    channelId: item.sectionId,
    channelLogoUrl: channel.logoUrl,
    channelName: channel.name,
    eventId: channel.eventId,
  };
}
