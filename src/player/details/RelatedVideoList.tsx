import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { isAndroid } from '#/base/deviceType';
import type { RootState } from '#/base/store';
import { dispatch } from '#/base/store';
import { type SectionListBucket, SectionListPure } from '#/browse/rows/SectionListPure';
import type { ContentId, WatchContext } from '#/content/types';
import { LiveEventActions } from '#/flows/liveEvent/actions';
import { LiveEventSelectors } from '#/flows/liveEvent/selectors';
import { Style } from '#/theme/Style';
import type { AdConfig, RelatedVideoPayload } from '../video/types';

interface RelatedVideoListProps {
  componentId: string;
  /** Keeps the current video out of its own related list. */
  excludeContentId?: ContentId;
  /** Defaults to the live events. */
  relatedBucket?: SectionListBucket;
  shouldFetchMore?: boolean;
  adConfig?: AdConfig;
  contentContext?: WatchContext[];
  playlistId?: ContentId;
  relatedVideoPayload?: RelatedVideoPayload;
  seasonId?: ContentId;
  videoContentContainerStyle?: StyleProp<ViewStyle>;
}

export function RelatedVideoList({
  excludeContentId,
  relatedBucket,
  videoContentContainerStyle,
  ...playback
}: RelatedVideoListProps) {
  const [getOtherEvents] = useState(LiveEventSelectors.makeGetBucketExcludingContentId);
  const liveEvents = useSelector((state: RootState) => getOtherEvents(state, excludeContentId));
  const { isFetching, isFetchingNext, paging } = liveEvents;

  const fetchNext = () =>
    dispatch(
      LiveEventActions.fetchNextPageRequest({
        p: (paging.page ?? 0) + 1,
        rpp: Style.RESULTS_PER_BUCKET,
      }),
    );

  return (
    <SectionListPure
      {...playback}
      buckets={[relatedBucket ?? liveEvents]}
      contentContainerStyle={videoContentContainerStyle}
      disableRotation
      enableRefresh={false}
      fetchNext={fetchNext}
      isFetching={!relatedBucket && isFetching}
      isFetchingNext={!relatedBucket && isFetchingNext}
      noResults={{ isFullScreen: false }}
      removeClippedSubviews={!isAndroid}
    />
  );
}
