import { MetadataDisplayMode } from '#/content/vocabulary';

export const DEFAULT_METADATA_DISPLAY_MODE = MetadataDisplayMode.REGULAR;

/** Where a card shows its metadata. */
export interface CardMetadataConfig {
  /** The title is overlaid on the artwork. */
  isOverlayMetadata: boolean;
  /** The title and badges are below the artwork. */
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
  // A poster image already contains the title.
  const hasTitleInImage = !isLive && (isPlaylistPoster || (isVodPoster && !isPlaylist));
  return {
    isOverlayMetadata: isOverlay && !hasTitleInImage,
    isStackedMetadata: metadataDisplayMode === MetadataDisplayMode.STACKED,
    showTopLeftBadge: isOverlay && !isCollectionOrLive && !isVodPoster,
    showTopRightBadge: isOverlay || (isHidden && isCollectionOrLive),
  };
}
