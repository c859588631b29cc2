import type { ReactNode } from 'react';
import type { ImageStyle, StyleProp, ViewProps } from 'react-native';

export interface UriSource {
  uri?: string;
  width?: number | null;
  height?: number | null;
  headers?: Record<string, string>;
}

/** A bundled asset, a file path, a URL, or a list of candidates. */
export type ImageSource = number | string | UriSource | readonly ImageSource[];

export interface ImageSize {
  width: number;
  height: number;
}

export type ResizeMode = 'cover' | 'contain' | 'stretch' | 'center' | 'none';

export interface ImageProps extends Omit<ViewProps, 'style' | 'onError'> {
  source?: ImageSource | null;
  /** Defaults to "cover". */
  resizeMode?: ResizeMode;
  tintColor?: string;
  blurRadius?: number;
  /** Alignment of an image that doesn't fill its frame. Defaults to center. */
  contentPosition?: 'left' | 'right' | 'center';
  /** Shown until the image loads, and permanently if it fails. */
  placeholder?: ImageSource | null;
  /** Duration of the fade from placeholder to image, in milliseconds. */
  fadeDuration?: number;
  /** When a browser fetches the image. Defaults to "lazy": once it nears the viewport. */
  loading?: 'lazy' | 'eager';
  /** For recycled views: changing it clears the previous image. */
  recyclingKey?: string;
  onLoad?: (size: ImageSize) => void;
  onError?: () => void;
  style?: StyleProp<ImageStyle>;
  /** Rendered on top of the image. */
  children?: ReactNode;
}
