import { useSelector } from 'react-redux';
import { DetailedCard } from '#/browse/cards/detailed/DetailedCard';
import { transformDetailedCardData } from '#/browse/cards/detailed/transformDetailedCardData';
import {
  getComputedReleaseForContent,
  getUpcomingReleaseTag,
} from '#/browse/cards/upcomingReleases';
import { playVideoFromList } from '#/components/access/playVideoFromList';
import { HeartbeatSelectors } from '#/content/heartbeats/selectors';
import { getVodItemWithLatestWatchProgress } from '#/content/heartbeats/watchProgress';
import { ViewType } from '#/content/pageVocabulary';
import type { ContentItem } from '#/content/types';
import { useRealm } from '#/theme/RealmContext';
import { useContentView } from '../composed/ContentViewContext';
import { paddedContentColumn } from '../composed/contentColumn';
import type { ListAttributes } from '../view/types';

interface BucketItemProps {
  item: ContentItem;
  index: number;
  list: ListAttributes;
  bucketTitle?: string;
  onPress: (item: ContentItem) => void;
}

/** A content item in a page's list. */
export function BucketItem({ item: listed, index, list, bucketTitle, onPress }: BucketItemProps) {
  const { componentId, contentContext, id, type = '' } = useContentView();
  const heartbeats = useSelector(HeartbeatSelectors.getHeartbeatState);
  const item = getVodItemWithLatestWatchProgress(listed, heartbeats);

  // A related video is new to the user, so it opens its own page first.
  const play = playVideoFromList(componentId, contentContext, list.type !== ViewType.RELATED);
  const { watchProgress, watchStatus } = item;
  const data = transformDetailedCardData({
    artworkPriority: useRealm()?.settings.artworkPriority,
    bucketTitle,
    componentId,
    contentContext,
    item,
    itemIndex: index,
    onPressCallback: onPress,
    onPressVod: () =>
      play({
        bucketTitle,
        id,
        itemIndex: index,
        type,
        videoId: item.id,
        watchProgress,
        watchStatus,
      }),
  });
  return (
    <DetailedCard
      accessLevel={item.accessLevel}
      containerStyle={paddedContentColumn}
      description={item.description}
      id={item.id}
      index={index}
      showPlayIcon={list.tab !== ViewType.RELATED}
      type={item.type}
      upcomingReleaseTag={getUpcomingReleaseTag(getComputedReleaseForContent(item))}
      {...data}
    />
  );
}
