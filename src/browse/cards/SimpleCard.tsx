import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import { CardProgress } from '#/components/badges/CardProgress';
import { EContentType } from '#/content/vocabulary';
import { navigateToPlaylist, navigateToSeason, navigateToSeries } from '#/navigation/collections';
import { VideoCardBase, type VideoCardProps } from './VideoCardBase';
import { describePremiere, type PremiereTime } from './VideoCardVod';

export interface SimpleCardProps
  extends Omit<VideoCardProps, 'description' | 'children'>,
    PremiereTime {
  smallCoverUrl?: string;
  titleUrl?: string;
}

function openContent(card: SimpleCardProps): void {
  const { accessLevel, componentId, contentContext, id, title, type } = card;
  const { bucketId, bucketIndex, itemIndex } = card;
  if (id === undefined) return;
  const position = { bucketId, bucketIndex, bucketTitle: card.adConfig?.row, itemIndex };
  const tracking = { ...position, accessLevel, title };
  switch (type) {
    case EContentType.VOD_SEASON:
      void navigateToSeason(componentId, { contentContext, seasonId: id }, tracking);
      break;
    case EContentType.VOD_SERIES:
      void navigateToSeries(componentId, { contentContext, seriesId: id }, tracking);
      break;
    case EContentType.PLAYLIST:
      navigateToPlaylist(componentId, { playlistInfo: { accessLevel, id, title, type } }, position);
      break;
    case EContentType.VOD:
      void navigateToVideoIfHasAccess(
        componentId,
        { contentContext, id, type },
        { trackingPayload: { accessLevel, bucketId, bucketIndex, itemIndex } },
      );
      break;
  }
}

/** Card for rows that mix videos and collections. */
export function SimpleCard({
  smallCoverUrl,
  titleUrl,
  upcomingReleaseStartTime,
  ...card
}: SimpleCardProps) {
  const { duration, thumbnailUrl, watchProgress } = card;
  return (
    <VideoCardBase
      {...card}
      description={describePremiere({ ...card, upcomingReleaseStartTime })}
      onPress={() => openContent(card)}
      thumbnailUrl={titleUrl || thumbnailUrl || smallCoverUrl}
    >
      {!!duration && !!watchProgress && (
        <CardProgress duration={duration} watchProgress={watchProgress} />
      )}
    </VideoCardBase>
  );
}
