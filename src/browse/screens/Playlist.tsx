import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { PlaylistEvents } from '#/analytics/events';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import type { AppDispatch, RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import { ContentActions } from '#/content/actions';
import { ContentSelectors } from '#/content/selectors';
import { contentKey } from '#/content/transformers/normalizeContent';
import type { WatchContext } from '#/content/types';
import { ContentSection, EContentType, Endpoints } from '#/content/vocabulary';
import { LABELS } from '#/labels/LABELS';
import type { PlaylistInfo } from '#/navigation/collections';
import { NavigationState } from '#/navigation/NavigationState';
import { Style } from '#/theme/Style';
import { VideoCollection } from '../rows/VideoCollection';
import { useFirstFetch } from '../useFirstFetch';

interface PlaylistProps {
  componentId: string;
  playlistInfo: PlaylistInfo;
  contentContext?: WatchContext[];
  /** Released when the screen unmounts. */
  sessionId: number;
}

const getRequest = (id: PlaylistInfo['id']) => ({
  id,
  bucketId: contentKey(EContentType.PLAYLIST, id),
  section: ContentSection.PLAYLIST,
  endpoint: Endpoints.PLAYLIST,
  sectionProps: { resultPerPage: Style.RESULTS_PER_BUCKET },
});

function PlaylistPage({ componentId, playlistInfo, contentContext, sessionId }: PlaylistProps) {
  const { id } = playlistInfo;
  const dispatch = useDispatch<AppDispatch>();
  const [getPlaylist] = useState(ContentSelectors.makeGetPlaylistInfoById);
  const { data, isFetching, error } = useSelector((state: RootState) => getPlaylist(state, id));
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);

  const fetch = () => dispatch(ContentActions.fetchContentRequest(getRequest(id)));
  const hasRequested = useFirstFetch(fetch);
  useDidUpdateEffect(() => {
    if (!isOffline) fetch();
  }, [isOffline]);
  useEffect(() => () => NavigationState.removeSessionId(sessionId), [sessionId]);

  const fetchNext = () => {
    if (!data || data.videos.isFetchingNext || !data.videos.paging?.moreDataAvailable) return;
    dispatch(ContentActions.fetchContentNextPageRequest(getRequest(id)));
    const { title, videos } = data;
    AnalyticsManager.track(PlaylistEvents.LOAD_MORE, { id, title, page: videos.paging?.page });
  };

  return (
    <VideoCollection
      adConfig={{ iuLevelFour: ContentSection.PLAYLIST }}
      bucketTitle={data?.title}
      componentId={componentId}
      content={data?.videos.vods}
      contentContext={contentContext}
      coverUrl={data?.coverUrl}
      description={data?.description}
      // Keep showing cached data during a refetch.
      isFetching={!data && (isFetching || !hasRequested)}
      isFetchingNext={data?.videos.isFetchingNext}
      noResults={
        error && !data ? { title: LABELS.sorrySomethingWentWrong, action: fetch } : undefined
      }
      onEndReached={fetchNext}
      playlistId={id}
      relatedVideoPayload={{ type: EContentType.PLAYLIST, id: String(id) }}
      sharingDetail={data?.socialSharingDetail}
      title={data?.title || data?.name}
    />
  );
}

export const Playlist = withScreenWrapper(PlaylistPage, { testID: TestIDs.PLAYLIST_SCREEN });
