import { getCardDimension } from '#/browse/cards/getCardDimension';
import { getCardPlaceholder } from '#/browse/cards/getCardPlaceholder';
import { getUpcomingReleaseTag } from '#/browse/cards/upcomingReleases';
import { VideoCardVod } from '#/browse/cards/VideoCardVod';
import { HorizontalCardList } from '#/components/lists/HorizontalCardList';
import type { ContentItem } from '#/content/types';
import { RelatedVideoSource } from '#/player/video/types';
import { Style } from '#/theme/Style';

export function Videos({ componentId, videos }: { componentId: string; videos: ContentItem[] }) {
  const { thumbnailHeight, thumbnailWidth } = getCardDimension();
  return (
    <HorizontalCardList
      cellHeight={thumbnailHeight + 2 * Style.CARD_GAP}
      cellWidth={thumbnailWidth + 2 * Style.CARD_GAP}
      data={videos}
      inset={Style.CONTENT_PADDING - Style.CARD_GAP}
      isUrgent
      renderItem={video => (
        <VideoCardVod
          accessLevel={video.accessLevel}
          componentId={componentId}
          duration={video.duration}
          id={video.id}
          isDownloadable={video.isDownloadable}
          placeholder={getCardPlaceholder()}
          relatedVideoPayload={{ type: RelatedVideoSource.ATHLETE, id: String(video.id) }}
          thumbnailHeight={thumbnailHeight}
          thumbnailUrl={video.thumbnailUrl}
          thumbnailWidth={thumbnailWidth}
          title={video.title}
          type={video.type}
          upcomingReleaseTag={getUpcomingReleaseTag(video.computedReleases)}
          watchProgress={video.watchProgress}
        />
      )}
    />
  );
}
