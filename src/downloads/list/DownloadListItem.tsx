import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { TestIDs } from '#/base/TestIDs';
import { DetailedCard, type DetailedCardProps } from '#/browse/cards/detailed/DetailedCard';
import { AccessTypes, EContentType } from '#/content/vocabulary';
import { getDuration } from '#/labels/dates/appDates';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { haptics } from '#/platform/haptics';
import { Style } from '#/theme/Style';
import { DownloadManager } from '../DownloadManager';
import { DownloadStatus } from '../DownloadStatus';
import { getDownloadStatusText } from '../getDownloadStatusText';
import type { DownloadGroupHeader, DownloadListEntry, DownloadRecord } from '../types';
import { getGroupCardSubtitle, getSeriesGroupCardSubtitle } from './groupSubtitles';
import { navigateFromDownloads } from './navigateFromDownloads';
import { getEntryKey, mapDownloadItemToSelectedItem, type Selection } from './selection';

interface DownloadListItemProps {
  componentId: string;
  index: number;
  isDownloadable?: boolean;
  isSelected: boolean;
  isSelectionMode: boolean;
  item: DownloadListEntry;
  setSelectedItems: (update: (selection: Selection) => Selection) => void;
}

type CardContent = Partial<DetailedCardProps>;

function describeGroup(header: DownloadGroupHeader, isOffline: boolean): CardContent {
  const { episodeCount, posterUrl, seasonCount, thumbnailUrl } = header;
  const episode = header.extraData?.episodeInformation;
  return {
    type: EContentType.VOD_SEASON,
    title: episode?.seriesInformation?.title || header.title || '',
    subtitle: DownloadManager.isGroupedBySeries()
      ? getSeriesGroupCardSubtitle(seasonCount, episodeCount)
      : getGroupCardSubtitle(episode, episodeCount),
    // Only the episode's thumbnail is stored on the device.
    thumbnailUrl: (!isOffline && posterUrl) || thumbnailUrl,
    isGroupHeader: true,
  };
}

function describeVideo(video: DownloadRecord, isDownloadable?: boolean): CardContent {
  const { duration, thumbnailUrl, title } = video;
  const { seasonNumber, seasonTitle } = video.extraData?.episodeInformation ?? {};
  const season =
    typeof seasonNumber === 'number'
      ? getLabel(LABELS.ttsSeasonNumber, { seasonNumber: String(seasonNumber) })
      : undefined;
  return {
    type: EContentType.VOD,
    title,
    thumbnailUrl,
    accessibilityLabelPrefix: seasonTitle || season,
    isDownloadable,
    ...(!!duration && { duration, footerInfo: getDuration(duration) }),
  };
}

function toggleEntry(selection: Selection, entry: DownloadListEntry): Selection {
  const toggled = new Map(selection);
  const key = getEntryKey(entry);
  if (!toggled.delete(key)) toggled.set(key, mapDownloadItemToSelectedItem(entry));
  return toggled;
}

/** The card of one download or group. */
export const DownloadListItem = memo(function DownloadListItem({
  componentId,
  index,
  isDownloadable,
  isSelected,
  isSelectionMode,
  item,
  setSelectedItems,
}: DownloadListItemProps) {
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const status = getDownloadStatusText(item.downloadState, item.progress);
  const hasStatus = !!status && (!item.isGroupHeader || item.hasActiveDownload);

  const handlePress = () => {
    if (!isSelectionMode) {
      navigateFromDownloads(componentId, item, isDownloadable);
      return;
    }
    haptics.selection();
    setSelectedItems(selection => toggleEntry(selection, item));
  };

  return (
    <DetailedCard
      {...(item.isGroupHeader
        ? describeGroup(item, isOffline)
        : describeVideo(item, isDownloadable))}
      accessLevel={AccessTypes.GRANTED}
      additionalInfoAccessibilityLabel={status}
      additionalInfoElements={
        hasStatus && <DownloadStatus fontSize={Style.FONT_SIZE_SMALLER} id={item.id} />
      }
      cardAccessibilityRole="button"
      containerStyle={styles.card}
      id={item.id}
      index={index}
      isDownloadItem
      isSelected={isSelected}
      isSelectionMode={isSelectionMode}
      onPress={handlePress}
      testID={`${TestIDs.DOWNLOAD_CARD}_${getEntryKey(item)}_${item.downloadState}`}
    />
  );
});

const styles = StyleSheet.create({ card: { backgroundColor: 'transparent' } });
