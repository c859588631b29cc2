import type { ImageContentFit } from 'expo-image';
import type { ResizeMode } from './types';

export const FIT: Record<ResizeMode, ImageContentFit> = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  center: 'scale-down',
  none: 'none',
};
