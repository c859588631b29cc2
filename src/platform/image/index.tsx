import { Image as ExpoImage, type ImageSource as Source } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { FIT } from './FIT';
import type { ImageProps, ImageSource } from './types';

type CacheableSource = number | string | Source | Source[];

const isEmpty = (source: ImageSource): boolean =>
  typeof source === 'object' && 'uri' in source && !source.uri;

/**
 * Only URL sources can be passed as a list; any other list falls back to its first image. An empty
 * URL counts as no source, since a browser would show a broken-image frame.
 */
function toCacheable(source: ImageSource | null | undefined): CacheableSource | null {
  if (!source || isEmpty(source)) return null;
  if (!Array.isArray(source)) return source as Exclude<CacheableSource, Source[]>;
  const urls = source.filter((one): one is Source => typeof one === 'object' && 'uri' in one);
  return urls.length === source.length ? urls : toCacheable(source[0]);
}

/** An image cached on the device after the first fetch. Decorative unless it has a label. */
export function Image({
  source,
  resizeMode = 'cover',
  placeholder,
  fadeDuration = 0,
  blurRadius,
  contentPosition,
  recyclingKey,
  onLoad,
  onError,
  accessibilityLabel,
  style,
  children,
  ...viewProps
}: ImageProps) {
  const fit = FIT[resizeMode];
  const image = {
    source: toCacheable(source),
    contentFit: fit,
    placeholder: toCacheable(placeholder),
    placeholderContentFit: fit,
    // As in a browser, an image that is at hand doesn't fade in.
    transition: { duration: fadeDuration, skipOnCacheHit: 'all' } as const,
    blurRadius,
    contentPosition,
    recyclingKey,
    onLoad:
      onLoad && (({ source: size }: { source: { width: number; height: number } }) => onLoad(size)),
    onError: onError && (() => onError()),
    // An empty label, unlike a missing one, marks the image as decorative in a browser.
    accessibilityLabel: accessibilityLabel ?? '',
  };
  if (!children) return <ExpoImage {...viewProps} {...image} style={style} />;
  return (
    <View {...viewProps} style={[styles.frame, style as object]}>
      <ExpoImage {...image} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
