import type { ImageSource } from '#/platform/image/types';
import { Images } from '#/theme/images/Images';

/** Returns the placeholder shown while a card's image loads. */
export function getCardPlaceholder({
  isPoster = false,
  isPlaylist = false,
}: {
  isPoster?: boolean;
  isPlaylist?: boolean;
} = {}): ImageSource {
  if (isPoster) return Images.posterPlaceholder;
  return isPlaylist ? Images.playlistPlaceholder : Images.videoPlaceholder;
}
