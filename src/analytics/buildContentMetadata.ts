/*
 * Flattens a video or live event into content fields, filling gaps with -1 for numbers and 'none'
 * for text. The title fields are added in a second step, unless the realm hides them.
 */
import { buildConfig } from '#/base/buildConfig';
import type { ContentItem } from '#/content/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { DisplayMode } from '#/realm/vocabulary';

/**
 * Nothing is converted: the string '3', NaN and Infinity all give the fallback.
 */
export function safeNumber(value: unknown, fallback = -1): number {
  return typeof value === 'number' && Number.isFinite(value) ? value : fallback;
}

/** Analytics metadata for a video or live event. */
export function buildContentMetadata(
  item?: Partial<ContentItem & { externalAssetId: string }> | null,
) {
  const episode = item?.episodeInformation;
  const metadata = {
    content_episode: safeNumber(episode?.episodeNumber),
    content_season: safeNumber(episode?.seasonNumber),
    content_id: item?.id ?? 'none',
    content_external_id: item?.externalAssetId ?? 'none',
    content_network_of_record_id: buildConfig.NORV_REALM.split('.')[1],
  };
  const contentTitles = DependencyManager.getRealmData()?.settings.contentTitles;
  // Leaves the title keys out altogether instead of sending 'none'; a realm that isn't loaded or
  // has no setting doesn't stop here.
  if (contentTitles === DisplayMode.HIDE) return metadata;
  return {
    ...metadata,
    content_show: episode?.seriesInformation?.title ?? episode?.seasonTitle ?? 'none',
    content_title: item?.title ?? 'none',
  };
}
