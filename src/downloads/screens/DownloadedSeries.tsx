import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import type { RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import type { ContentId } from '#/content/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { SelectableDownloads } from '../list/SelectableDownloads';
import { useDownloadSelection } from '../list/useDownloadSelection';
import { DownloadSelectors } from '../selectors';
import { groupDownloadsBySeriesAndSeason } from '../transformers';
import type { DownloadGroupHeader } from '../types';

interface DownloadedSeriesProps {
  componentId: string;
  seriesId: ContentId;
  isDownloadable?: boolean;
}

function getHeading({ extraData, title }: DownloadGroupHeader): string | undefined {
  const { seasonNumber, seasonTitle } = extraData?.episodeInformation ?? {};
  if (typeof seasonTitle === 'string') return seasonTitle;
  return seasonNumber
    ? getLabel(LABELS.seasonNumber, { seasonNumber: String(seasonNumber) })
    : title;
}

function SeasonHeading({ header }: { header: DownloadGroupHeader }) {
  const fontFamily = useRealm()?.theme.fonts.primaryName;
  return (
    <QORText role="heading" style={[styles.heading, { fontFamily }]}>
      {getHeading(header)}
    </QORText>
  );
}

const renderHeading = (header: DownloadGroupHeader) => <SeasonHeading header={header} />;

function DownloadedSeriesPage({ componentId, seriesId, isDownloadable }: DownloadedSeriesProps) {
  const [getSeriesContentList] = useState(DownloadSelectors.makeGetSeriesContentList);
  const entries = useSelector((state: RootState) => getSeriesContentList(state, seriesId));
  const episodes = entries.filter(entry => !entry.isGroupHeader);
  const selection = useDownloadSelection({
    componentId,
    contentList: episodes,
    organisedData: groupDownloadsBySeriesAndSeason(episodes),
  });

  const shouldClose = entries.length === 0 && !selection.isDeleting;
  useEffect(() => {
    if (shouldClose) NavigationWrapper.pop(componentId);
  }, [componentId, shouldClose]);

  return (
    <SelectableDownloads
      componentId={componentId}
      entries={entries}
      isDownloadable={isDownloadable}
      renderHeader={renderHeading}
      selection={selection}
    />
  );
}

/** The downloads of one series, under a heading for each season. */
export const DownloadedSeries = withScreenWrapper(DownloadedSeriesPage, {
  testID: TestIDs.DOWNLOADED_SERIES_SCREEN,
  topbarOpaque: true,
});

const styles = StyleSheet.create({
  heading: {
    paddingTop: Style.GUTTER,
    paddingBottom: Style.GUTTER_XX_SMALL,
    paddingHorizontal: Style.CONTENT_PADDING,
    color: Style.TEXT_COLOR,
    fontSize: Style.FONT_SIZE,
    fontWeight: '600',
  },
});
