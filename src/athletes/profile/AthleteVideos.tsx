import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from '#/base/store';
import { VideoCollection } from '#/browse/rows/VideoCollection';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { Screens } from '#/navigation/Screens';
import { RelatedVideoSource } from '#/player/video/types';
import { AthleteActions } from '../athlete/actions';
import { AthleteSelectors } from '../athlete/selectors';
import { InlineError } from '../components/InlineError';
import { getFullName } from '../format';
import { getProfileImage } from '../gallery';
import { getWeightClassName } from '../weightClasses';

function AthleteVideosPage({ componentId }: { componentId: string }) {
  const dispatch = useDispatch<AppDispatch>();
  const {
    error,
    isFetching,
    isFetchingNextVideos,
    selectedAthlete: athlete,
  } = useSelector(AthleteSelectors.getState);
  const { category, externalSource, fighterGallery, fighterID, videos } = athlete;

  function fetchNextPage() {
    const id = externalSource?.id ?? fighterID;
    const { lastSeen, moreDataAvailable } = videos?.paging ?? {};
    if (isFetchingNextVideos || !moreDataAvailable || !lastSeen || id === undefined) return;
    dispatch(AthleteActions.fetchNextVideosRequest({ id, lastSeen }));
  }

  return (
    <VideoCollection
      adConfig={{ iuLevelFour: Screens.ATHLETES }}
      componentId={componentId}
      content={videos?.contentItems}
      coverUrl={getProfileImage(fighterGallery)}
      description={getWeightClassName(category)}
      FooterComponent={error && <InlineError onRetry={fetchNextPage} />}
      isFetching={isFetching}
      isFetchingNext={isFetchingNextVideos}
      onEndReached={error ? undefined : fetchNextPage}
      relatedVideoPayload={{ type: RelatedVideoSource.ATHLETE, id: String(fighterID) }}
      title={getFullName(athlete)}
    />
  );
}

/** All videos of the selected athlete. The profile has fetched the first page. */
export const AthleteVideos = withScreenWrapper(AthleteVideosPage);
