import type { GalleryImage } from './types';
import { FighterMediaTypes } from './vocabulary';

type Gallery = readonly GalleryImage[] | null | undefined;

/** The URL of the first image of a type, or an empty string. */
export const getFighterImage = (gallery: Gallery, type: FighterMediaTypes): string =>
  gallery?.find(({ mediaType }) => mediaType === type)?.imgUrl ?? '';

/** The portrait for a profile's header. */
export const getImage = (gallery: Gallery): string | undefined =>
  getFighterImage(gallery, FighterMediaTypes.BLUE_CORNER) ||
  getFighterImage(gallery, FighterMediaTypes.RED_CORNER) ||
  undefined;

export const getProfileImage = (gallery: Gallery): string | undefined =>
  getFighterImage(gallery, FighterMediaTypes.PROFILE_PHOTO) || undefined;
