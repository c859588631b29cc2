import { useState } from 'react';
import { Image } from '#/platform/image';
import { Style } from '#/theme/Style';
import { getImageSource } from '../images/getImageSource';

const WIDE = 16 / 9;

/** A full-width image that takes its own aspect ratio once loaded. */
export function MarkdownImage({ src, alt }: { src: string; alt?: string }) {
  const [ratio, setRatio] = useState(WIDE);
  return (
    <Image
      accessibilityLabel={alt}
      accessible={Boolean(alt)}
      onLoad={({ width, height }) => {
        if (width > 0 && height > 0) setRatio(width / height);
      }}
      resizeMode="contain"
      role="img"
      source={getImageSource({ source: { uri: src }, width: Style.DEVICE_WIDTH })}
      style={{ width: '100%', aspectRatio: ratio, marginVertical: Style.GUTTER_SMALL }}
    />
  );
}
