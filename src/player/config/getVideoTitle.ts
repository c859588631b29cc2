import { parseContentContext } from '#/content/parseContentContext';
import type { ContentItem } from '#/content/types';
import { isContentVod, OriginalBucketType } from '#/content/vocabulary';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';

/** A video's card title; in continue watching it includes the episode. */
export function getVideoTitleFallback(content: ContentItem, bucketType?: string): string {
  const { episodeInformation, title = '' } = content;
  if (bucketType !== OriginalBucketType.VOD_RESUME || !episodeInformation) return title;

  const { episodeNumber, seasonNumber, seriesInformation } = episodeInformation;
  const isNumbered = episodeNumber !== undefined && seasonNumber !== undefined;
  const numbers = isNumbered
    ? getLabel(LABELS.seasonAndEpisodeNumber, {
        seasonNumber: String(seasonNumber),
        episodeNumber: String(episodeNumber),
      })
    : '';
  const parts = [seriesInformation?.title, numbers.trim() && numbers].filter(Boolean);
  return [...parts, title].join(' | ');
}

/** A video's card title, including the collection it is watched in. */
export function getVideoTitle(content: ContentItem, bucketType?: string): string {
  const context = isContentVod(content) ? parseContentContext(content) : null;
  return context
    ? getLabel(context.key, context.tokens)
    : getVideoTitleFallback(content, bucketType);
}
