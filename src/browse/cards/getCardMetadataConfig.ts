import { MetadataDisplayMode } from '#/content/vocabulary';

export const DEFAULT_METADATA_DISPLAY_MODE = MetadataDisplayMode.REGULAR;

/** Where a card says what it shows. */
export interface CardMetadataConfig {
  /** The title stands on the artwork. */
  isOverlayMetadata: boolean;
  /** The title and the badges stand under the artwork. */
  isStackedMetadata: boolean;
  showTopLeftBadge: boolean;
  showTopRightBadge: boolean;
}

interface CardKind {
  metadataDisplayMode?: string;
  isLive?: boolean;
  isVodPoster?: boolean;
  isPlaylistPoster?: boolean;
  isPlaylist?: boolean;
}

export function getCardMetadataConfig({
  metadataDisplayMode = DEFAULT_METADATA_DISPLAY_MODE,
  isLive = false,
  isVodPoster = false,
  isPlaylistPoster = false,
  isPlaylist = false,
}: CardKind): CardMetadataConfig {
  const isOverlay = metadataDisplayMode === MetadataDisplayMode.REGULAR;
  const isHidden = metadataDisplayMode === MetadataDisplayMode.HIDDEN;
  const isCollectionOrLive = isLive || isPlaylistPoster || isPlaylist;
  // A poster has its title in the picture.
  const hasTitleInPicture = !isLive && (isPlaylistPoster || (isVodPoster && !isPlaylist));
  return {
    isOverlayMetadata: isOverlay && !hasTitleInPicture,
    isStackedMetadata: metadataDisplayMode === MetadataDisplayMode.STACKED,
    showTopLeftBadge: isOverlay && !isCollectionOrLive && !isVodPoster,
    showTopRightBadge: isOverlay || (isHidden && isCollectionOrLive),
  };
}
