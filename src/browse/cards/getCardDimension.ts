import { BucketType, MetadataDisplayMode } from '#/content/vocabulary';
import { Style } from '#/theme/Style';

/** The size of a row's cards, in whole points. */
export interface CardDimension {
  /** The artwork size. */
  thumbnailWidth: number;
  thumbnailHeight: number;
  /** The height of the metadata below the artwork; 0 if the metadata is overlaid. */
  footerHeight: number;
}

interface CardKind {
  /** The row is two cards high. */
  isDouble?: boolean;
  isPlaylist?: boolean;
  isPoster?: boolean;
  metadataDisplayMode?: string;
  /** A `BucketType` value. */
  type?: string;
}

/** Reads the realm's card style on every call, so a row should call it once, on mount. */
export function getCardDimension({
  isDouble = false,
  isPlaylist = false,
  isPoster = false,
  metadataDisplayMode,
  type,
}: CardKind = {}): CardDimension {
  const isStacked = metadataDisplayMode === MetadataDisplayMode.STACKED;
  if (type === BucketType.SECTION_LINK) {
    return {
      thumbnailWidth: Style.SECTION_BUCKET_CARD_SIZE,
      thumbnailHeight: Style.SECTION_BUCKET_CARD_SIZE,
      footerHeight: isStacked ? Style.SECTION_CARD_METADATA_FOOTER_HEIGHT : 0,
    };
  }
  const footerHeight = isStacked ? Style.CARD_METADATA_FOOTER_HEIGHT : 0;
  if (isPoster) {
    return {
      thumbnailWidth: Style.POSTER_BUCKET_CARD_WIDTH,
      thumbnailHeight: Style.POSTER_BUCKET_CARD_HEIGHT,
      footerHeight,
    };
  }
  const [width, height] = isPlaylist
    ? [Style.PLAYLIST_BUCKET_CARD_WIDTH, Style.PLAYLIST_BUCKET_CARD_HEIGHT]
    : [Style.BUCKET_CARD_WIDTH, Style.BUCKET_CARD_HEIGHT];
  const multiplier = isDouble ? Style.DOUBLE_CARD_MULTIPLIER : 1;
  return {
    thumbnailWidth: Math.floor(width * multiplier),
    thumbnailHeight: Math.floor(height * multiplier),
    footerHeight,
  };
}
