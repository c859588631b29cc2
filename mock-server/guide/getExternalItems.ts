import type { CatalogView } from '../content/CatalogView';
import { getSampleImageUrl } from '../images/getSampleImageUrl';
import { translate } from '../labels/translate';

/** The feed of the tour's live events. */
export const TOUR_FEED_ID = 7001;
/** Every time zone's midnight falls on a half hour, give or take a few islands. */
const LENGTH = 30 * 60_000;

/** An external feed's items that overlap a period. An unknown feed has none. */
export function getExternalItems(
  { caller, catalogue }: CatalogView,
  epgId: string | undefined,
  { from, to }: { from: number; to: number },
) {
  if (epgId !== String(TOUR_FEED_ID)) return [];
  const videos = catalogue.getReleased();
  const first = Math.floor(from / LENGTH);
  const slots = Array.from({ length: Math.ceil(to / LENGTH) - first }, (_, index) => first + index);
  return slots.flatMap(slot => {
    const video = videos[(slot * 7) % videos.length];
    if (!video) return [];
    return {
      videoID: video.id,
      startTime: slot * LENGTH,
      duration: LENGTH / 1000,
      title: translate(caller.language, video.title),
      description: translate(caller.language, video.description),
      location: 'Porto',
      thumbnailImage: getSampleImageUrl(caller, 'wide', video.subject),
    };
  });
}
