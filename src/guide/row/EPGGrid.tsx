import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/Button';
import { Loader } from '#/components/Loader';
import { NoResults } from '#/components/NoResults';
import type { ContentId } from '#/content/types';
import { BucketType } from '#/content/vocabulary';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import { floorToMinutes } from '../calendarDays';
import { customisation } from '../customisation';
import { getTimes } from '../getTimes';
import { toGridSection, transformToSelectedProgramme } from '../timeline/gridData';
import type { EPGGridItem } from '../timeline/types';
import { useGridConfig } from '../timeline/useGridConfig';
import type { EPGChannelRecord, SelectedProgramme } from '../types';
import { useNow } from '../useNow';
import { EPGGridView } from './EPGGridView';
import { EPGNowAndNext } from './EPGNowAndNext';
import type { EPGPlayerProps } from './EPGPlayer';
import { useRowProgrammes } from './useRowProgrammes';

interface EPGGridProps
  extends Omit<EPGPlayerProps, 'adConfig' | 'bucketId' | 'channels' | 'playerRef'> {
  channels: readonly EPGChannelRecord[];
  fetch(from: number, to: number): void;
  onProgrammePress(programme: SelectedProgramme): void;
  onChannelPress(eventId?: ContentId, categoryTitle?: string): void;
  onChannelLongPress(channelId: ContentId, shouldFavourite: boolean): void;
}

/** A guide row's title and its grid, or its now-and-next view. */
export function EPGGrid({
  bucketTitle,
  bucketType,
  categories,
  channels,
  componentId,
  fetch,
  fetchNext,
  isBucketListEPGOnly,
  isFetching,
  isFetchingNext,
  isSectionFetching,
  maxProgrammeWindow,
  moreDataAvailable,
  onProgrammePress,
  onChannelPress,
  onChannelLongPress,
}: EPGGridProps) {
  const now = useNow(componentId);
  const config = useGridConfig(customisation.showTimeSelector);
  const programmes = useRowProgrammes({ channels, fetch, isSectionFetching, now });
  const sections = useMemo(() => channels.map(channel => toGridSection(channel)), [channels]);
  const gridCategories = useMemo(
    () => (categories ?? []).map(({ categoryId, title }) => ({ id: categoryId, title })),
    [categories],
  );

  if (isFetching) {
    return (
      <View style={styles.loading}>
        <Loader />
      </View>
    );
  }
  if (!channels.length) {
    return (
      <NoResults
        action={programmes.refresh}
        description={LABELS.noEPGErrorDescription}
        icon="epg"
        isFullScreen={false}
        title={LABELS.noEPGAvailable}
      />
    );
  }

  const title = !!bucketTitle?.trim() && (
    <QORText
      allowTextTransform
      role="heading"
      style={[
        styles.title,
        { fontFamily: Style.BUCKET_TITLE_FONT_FAMILY, fontSize: Style.BUCKET_TITLE_FONT_SIZE },
      ]}
    >
      {bucketTitle}
    </QORText>
  );
  if (bucketType === BucketType.EPG_NOW_NEXT) {
    return (
      <>
        {title}
        <EPGNowAndNext
          channels={channels}
          componentId={componentId}
          fetchNext={fetchNext}
          isFetchingNext={isFetchingNext}
          moreDataAvailable={moreDataAvailable}
          now={now}
          onRunningOut={programmes.onWindowThresholdReached}
        />
      </>
    );
  }

  const { from, toTillMidnight } = getTimes(true, now);
  // After a long sleep the feed date is stale for one render, until the refresh has moved it.
  const windowEnd = floorToMinutes(programmes.feedDate, 1) + (maxProgrammeWindow || Infinity);
  const end = Math.min(Math.max(windowEnd, now), toTillMidnight);
  const findCategory = (id?: ContentId) => categories?.find(({ categoryId }) => categoryId === id);
  const pressItem = (item: EPGGridItem) => {
    const channel = channels.find(({ channelId }) => channelId === item.sectionId);
    if (!channel) return;
    onProgrammePress(transformToSelectedProgramme(item, channel, findCategory(channel.categoryId)));
  };
  return (
    <>
      {title}
      <EPGGridView
        gridData={{
          categories: gridCategories,
          config,
          periodStart: from / 1000,
          periodEnd: end / 1000,
          sections,
        }}
        now={now}
        onChannelLongPressed={({ id, isFavourite }) => onChannelLongPress(id, !isFavourite)}
        onChannelPressed={({ eventId, categoryId }) =>
          onChannelPress(eventId, findCategory(categoryId)?.title)
        }
        onHistoryPeriodAppear={programmes.onHistoryPeriodAppear}
        onItemPressed={pressItem}
        onWindowThresholdReached={programmes.onWindowThresholdReached}
      />
      {moreDataAvailable && !isBucketListEPGOnly && (
        <Button
          loading={isFetchingNext}
          onPress={fetchNext}
          style={styles.loadMore}
          testID="epgLoadMore"
          text={getLabel(LABELS.loadMore)}
          textStyle={styles.loadMoreText}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  loading: { height: 2 * Style.GUTTER_BIGGEST },
  title: {
    alignSelf: 'flex-start',
    marginHorizontal: Style.CONTENT_PADDING,
    marginTop: Style.GUTTER,
    color: Style.WHITE_COLOR,
  },
  loadMore: { alignSelf: 'center', width: 180, marginTop: Style.GUTTER, marginBottom: 0 },
  loadMoreText: { fontSize: Style.FONT_SIZE_SMALLER },
});
