import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { DownloadEvents } from '#/analytics/events';
import { navigate } from '#/navigation/navigate';
import { Screens } from '#/navigation/Screens';
import { DownloadManager } from '../DownloadManager';
import { playDownload } from '../playDownload';
import { getSeasonKey } from '../transformers';
import type { DownloadListEntry } from '../types';

/** Plays a video's card, and opens a series' or a season's. */
export function navigateFromDownloads(
  componentId: string,
  entry: DownloadListEntry,
  isDownloadable?: boolean,
): void {
  if (!entry.isGroupHeader) {
    playDownload(entry, componentId);
    return;
  }
  const { episodeCount, seasonCount } = entry;
  const { season, seriesInformation } = entry.extraData?.episodeInformation ?? {};
  const { id: seriesId, title } = seriesInformation ?? {};
  if (DownloadManager.isGroupedBySeries()) {
    AnalyticsManager.track(DownloadEvents.SERIES_CLICKED, { seriesId, seasonCount, episodeCount });
    const passProps = { seriesId, isDownloadable };
    navigate({ componentId, screen: Screens.DOWNLOADED_SERIES, title, passProps });
    return;
  }
  if (season) {
    AnalyticsManager.track(DownloadEvents.SEASON_CLICKED, {
      seriesId,
      seasonId: season,
      episodeCount,
    });
  }
  const passProps = { selectedDownloadGroup: getSeasonKey(entry) };
  navigate({ componentId, screen: Screens.DOWNLOADS, title, passProps });
}
