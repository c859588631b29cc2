import type { ReactNode } from 'react';
import type { ImageStyle, StyleProp, ViewProps } from 'react-native';

export interface UriSource {
  uri?: string;
  width?: number | null;
  height?: number | null;
  headers?: Record<string, string>;
}

/** A picture built into the application, a file's path, an address, or several to choose from. */
export type ImageSource = number | string | UriSource | readonly ImageSource[];

export interface ImageSize {
  width: number;
  height: number;
}

export type ResizeMode = 'cover' | 'contain' | 'stretch' | 'center' | 'none';

export interface ImageProps extends Omit<ViewProps, 'style' | 'onError'> {
  source?: ImageSource | null;
  /** "cover" when absent. */
  resizeMode?: ResizeMode;
  tintColor?: string;
  blurRadius?: number;
  /** Where a picture stands that doesn't fill its frame; in the middle when absent. */
  contentPosition?: 'left' | 'right' | 'center';
  /** Seen until the picture is there, and for good when it can't be had. */
  placeholder?: ImageSource | null;
  /** How long the picture takes to come out of its placeholder, in milliseconds. */
  fadeDuration?: number;
  /** In a view that is used again: a change of it clears the picture that was shown before. */
  recyclingKey?: string;
  onLoad?: (size: ImageSize) => void;
  onError?: () => void;
  style?: StyleProp<ImageStyle>;
  /** Stands over the picture. */
  children?: ReactNode;
}
