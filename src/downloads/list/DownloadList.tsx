import { useEffect, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '#/base/store';
import type { ContentId } from '#/content/types';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { DownloadSelectors } from '../selectors';
import {
  downloadDataEquality,
  getSeasonKey,
  groupDownloadsBySeriesAndSeason,
} from '../transformers';
import type { DownloadRecord } from '../types';
import { SelectableDownloads } from './SelectableDownloads';
import { useDownloadSelection } from './useDownloadSelection';

export interface DownloadListProps {
  componentId: string;
  /** Video cards may show the download button. */
  isDownloadable?: boolean;
  /** False in the player's tab, where there is no top bar and no screen to close. */
  isFullScreen?: boolean;
  /** A season key; shows only that season. */
  selectedDownloadGroup?: ContentId;
}

/** The user's downloads, grouped as the realm configures. */
export function DownloadList({
  componentId,
  isDownloadable,
  isFullScreen = true,
  selectedDownloadGroup,
}: DownloadListProps) {
  const [getData] = useState(DownloadSelectors.makeGetData);
  const [getContentList] = useState(DownloadSelectors.makeGetContentList);
  // The selector caches by this function's identity.
  const filter = useMemo(
    () =>
      selectedDownloadGroup === undefined
        ? undefined
        : (record: DownloadRecord) => getSeasonKey(record) === selectedDownloadGroup,
    [selectedDownloadGroup],
  );
  const data = useSelector((state: RootState) => getData(state, filter), downloadDataEquality);
  const entries = useSelector((state: RootState) =>
    getContentList(state, SupportedFeatures.dynamic.downloadGroupingMode, filter, isFullScreen),
  );
  const selection = useDownloadSelection({
    componentId: isFullScreen ? componentId : undefined,
    contentList: entries,
    organisedData: groupDownloadsBySeriesAndSeason(data),
  });

  const isEmptySeason = isFullScreen && filter !== undefined && entries.length === 0;
  useEffect(() => {
    if (isEmptySeason) NavigationWrapper.pop(componentId);
  }, [componentId, isEmptySeason]);

  return (
    <SelectableDownloads
      componentId={componentId}
      entries={entries}
      isDownloadable={isDownloadable}
      isFullScreen={isFullScreen}
      selection={selection}
    />
  );
}
