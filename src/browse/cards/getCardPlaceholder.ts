import type { ImageSource } from '#/platform/image/types';
import { Images } from '#/theme/images/Images';

/** What a card shows until its picture has come. */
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
