import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from '#/base/store';
import { VideoCollection } from '#/browse/rows/VideoCollection';
import { useOwnRecord } from '#/browse/useOwnRecord';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { InlineError } from '#/components/InlineError';
import type { ContentId } from '#/content/types';
import { Screens } from '#/navigation/Screens';
import { RelatedVideoSource } from '#/player/video/types';
import { AthleteActions } from '../athlete/actions';
import { AthleteSelectors } from '../athlete/selectors';
import { getFullName } from '../format';
import { getProfileImage } from '../gallery';
import type { SelectedAthlete } from '../types';
import { getWeightClassName } from '../weightClasses';

interface AthleteVideosProps {
  componentId: string;
  /** Defaults to the athlete whose profile was loaded last. */
  id?: ContentId;
  externalId?: ContentId;
}

const NO_ATHLETE: SelectedAthlete = {};

function AthleteVideosPage({ componentId, id, externalId }: AthleteVideosProps) {
  const dispatch = useDispatch<AppDispatch>();
  const { hasAthleteError, isFetchingAthlete, isFetchingNextVideos, selectedAthlete } = useSelector(
    AthleteSelectors.getState,
  );
  const ownId = id ?? selectedAthlete.fighterID ?? '';
  const selected =
    String(selectedAthlete.fighterID) === String(ownId) ? selectedAthlete : undefined;
  const [kept] = useOwnRecord({
    componentId,
    name: 'athlete',
    request: String(ownId),
    stored: isFetchingAthlete ? undefined : selected,
    fetch() {
      // A new request would bring only the first page of videos.
      if (kept?.videos) dispatch(AthleteActions.restore(kept));
      else dispatch(AthleteActions.fetchByIdRequest({ id: ownId, externalId }));
    },
  });
  const athlete = kept ?? selected ?? NO_ATHLETE;
  const { category, externalSource, fighterGallery, fighterID, videos } = athlete;

  function fetchNextPage() {
    const tagId = externalSource?.id ?? fighterID;
    const { lastSeen, moreDataAvailable } = videos?.paging ?? {};
    if (isFetchingNextVideos || !moreDataAvailable || !lastSeen || tagId === undefined) return;
    dispatch(AthleteActions.fetchNextVideosRequest({ id: tagId, lastSeen }));
  }

  return (
    <VideoCollection
      adConfig={{ iuLevelFour: Screens.ATHLETES }}
      componentId={componentId}
      content={videos?.contentItems}
      coverUrl={getProfileImage(fighterGallery)}
      description={getWeightClassName(category)}
      FooterComponent={hasAthleteError && <InlineError onRetry={fetchNextPage} />}
      isFetching={isFetchingAthlete && !kept}
      isFetchingNext={isFetchingNextVideos}
      onEndReached={hasAthleteError ? undefined : fetchNextPage}
      relatedVideoPayload={{ type: RelatedVideoSource.ATHLETE, id: String(fighterID) }}
      title={getFullName(athlete)}
    />
  );
}

/** All videos of an athlete. The profile has fetched the first page. */
export const AthleteVideos = withScreenWrapper(AthleteVideosPage);
