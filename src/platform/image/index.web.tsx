import type { CSSProperties, SyntheticEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { CachedImage, FIT } from './CachedImage';
import type { ImageProps, ImageSource } from './types';

type PictureEvent = SyntheticEvent<HTMLImageElement>;

const LAYER: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%' };

const getAddress = (source: ImageSource | null | undefined): string | undefined => {
  if (typeof source === 'string') return source || undefined;
  return typeof source === 'object' && source && 'uri' in source
    ? source.uri || undefined
    : undefined;
};

/** Images that load this quickly skip the fade, which is costly when many load at once. */
const SOON = 200;
const waitingSince = new WeakMap<HTMLImageElement, number>();

/** Reveals the image, and hides the placeholder once the fade ends. */
function uncover(image: HTMLImageElement): void {
  const waited = performance.now() - (waitingSince.get(image) ?? 0);
  if (waited < SOON) image.style.transitionDuration = '0ms';
  image.style.opacity = '1';
  const placeholder = image.previousElementSibling;
  if (!(placeholder instanceof HTMLElement)) return;
  const hide = () => {
    placeholder.style.display = 'none';
  };
  const isFading = Number.parseFloat(image.style.transitionDuration) > 0;
  if (isFading) image.addEventListener('transitionend', hide, { once: true });
  else hide();
}

/** The image may be in the browser cache and so already loaded. */
function trackImageLoad(image: HTMLImageElement | null): void {
  if (!image) return;
  waitingSince.set(image, performance.now());
  if (image.complete && image.naturalWidth) uncover(image);
}

/** A page shows hundreds of images, so this is a plain `img` that doesn't re-render on load. */
function PlainImage({
  source,
  resizeMode = 'cover',
  placeholder,
  fadeDuration = 0,
  blurRadius,
  contentPosition = 'center',
  recyclingKey,
  onLoad,
  onError,
  accessibilityLabel = '',
  style,
  children,
  ...viewProps
}: ImageProps) {
  const url = getAddress(source);
  const standIn = getAddress(placeholder);
  const objectFit = FIT[resizeMode];
  return (
    <View {...viewProps} style={[styles.frame, style as object]}>
      {standIn && (
        <img
          alt=""
          key={`${recyclingKey} ${url ? 'before' : 'instead'}`}
          src={standIn}
          style={{ ...LAYER, objectFit }}
        />
      )}
      {url && (
        <img
          alt={accessibilityLabel}
          decoding="async"
          draggable={false}
          key={recyclingKey}
          loading="lazy"
          onError={onError}
          onLoad={({ currentTarget }: PictureEvent) => {
            uncover(currentTarget);
            const { naturalWidth: width, naturalHeight: height } = currentTarget;
            onLoad?.({ width, height });
          }}
          ref={trackImageLoad}
          src={url}
          style={{
            ...LAYER,
            objectFit,
            objectPosition: contentPosition,
            opacity: 0,
            transition: `opacity ${fadeDuration}ms`,
            filter: blurRadius ? `blur(${blurRadius}px)` : undefined,
          }}
        />
      )}
      {children}
    </View>
  );
}

/** Tinted and multi-source images need the full implementation. */
export function Image(props: ImageProps) {
  const isPlain = !props.tintColor && !Array.isArray(props.source);
  return isPlain ? <PlainImage {...props} /> : <CachedImage {...props} />;
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
