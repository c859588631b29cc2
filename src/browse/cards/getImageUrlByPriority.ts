import { ArtworkPriorityType } from '#/realm/vocabulary';

interface Artwork {
  /** The realm's `ArtworkPriorityType` values, the preferred one first. */
  artworkPriority?: readonly string[];
  isPoster?: boolean;
  posterUrl?: string;
  titleImageUrl?: string;
  thumbnailUrl?: string;
}

/** Picks a card's image from the content's available artwork. */
export function getImageUrlByPriority({
  artworkPriority = [],
  isPoster,
  posterUrl,
  titleImageUrl,
  thumbnailUrl,
}: Artwork): string | undefined {
  if (isPoster) return posterUrl || thumbnailUrl;
  const urls = new Map<string, string | undefined>([
    [ArtworkPriorityType.THUMBNAIL, thumbnailUrl],
    [ArtworkPriorityType.POSTER, posterUrl],
    [ArtworkPriorityType.TITLE_IMAGE, titleImageUrl],
  ]);
  return artworkPriority.map(type => urls.get(type)).find(Boolean) || thumbnailUrl;
}
