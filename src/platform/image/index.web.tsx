import { type CSSProperties, type SyntheticEvent, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { FIT } from './FIT';
import type { ImageProps, ImageSource } from './types';

type ImageEvent = SyntheticEvent<HTMLImageElement>;

const LAYER: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%' };

/** A list of candidates counts as its first image. */
const getUrl = (source: ImageSource | null | undefined): string | undefined => {
  if (Array.isArray(source)) return getUrl(source[0]);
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

/** Paints every visible pixel of an image in one colour. */
function TintFilter({ id, color }: { id: string; color: string }) {
  return (
    <svg aria-hidden="true" height={0} style={{ position: 'absolute' }} width={0}>
      <filter colorInterpolationFilters="sRGB" id={id}>
        <feFlood floodColor={color} />
        <feComposite in2="SourceAlpha" operator="in" />
      </filter>
    </svg>
  );
}

/** A page shows hundreds of images, so this is a plain `img` that doesn't re-render on load. */
export function Image({
  source,
  resizeMode = 'cover',
  placeholder,
  fadeDuration = 0,
  blurRadius,
  tintColor,
  contentPosition = 'center',
  loading = 'lazy',
  recyclingKey,
  onLoad,
  onError,
  accessibilityLabel = '',
  style,
  children,
  // The `img` has the role, and the name.
  role: _role,
  ...viewProps
}: ImageProps) {
  const url = getUrl(source);
  const placeholderUrl = getUrl(placeholder);
  const objectFit = FIT[resizeMode];
  const tintId = useId();
  const filters = [tintColor && `url("#${tintId}")`, blurRadius && `blur(${blurRadius}px)`];
  return (
    <View {...viewProps} style={[styles.frame, style as object]}>
      {placeholderUrl && (
        <img
          alt=""
          key={`${recyclingKey} ${url ? 'before' : 'instead'}`}
          src={placeholderUrl}
          style={{ ...LAYER, objectFit }}
        />
      )}
      {url && (
        <img
          alt={accessibilityLabel}
          decoding="async"
          draggable={false}
          key={recyclingKey}
          loading={loading}
          onError={onError}
          onLoad={({ currentTarget }: ImageEvent) => {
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
            filter: filters.filter(Boolean).join(' '),
          }}
        />
      )}
      {!!tintColor && <TintFilter color={tintColor} id={tintId} />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
