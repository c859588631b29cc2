import { useEffect, useState } from 'react';
import { PixelRatio } from 'react-native';
import { imageSizes } from '#/platform/image/imageSizes';
import type { ImageSize } from '#/platform/image/types';
import { ArtStyle } from '../elements/vocabulary';
import { useTheme } from '../theme/ThemeProvider';
import { formatImage, formatImageDimensions, type Size } from './formatImage';

interface SizedSourceParams {
  url?: string;
  type?: string;
  resizeMode: string;
  artStyle: ArtStyle;
  autoWidth: boolean;
  dimensionsMultiplier: number;
  /** The available size in points; undefined until known. */
  availableSize?: ImageSize;
}

interface SizedSource {
  /** Undefined when the image failed to load. */
  uri?: string;
  /** Width/height ratio, when the image determines its rendered width. */
  ratio?: number;
  isFallback?: boolean;
}

interface Request {
  /** The URL and viewport that were requested; the same pair isn't requested twice. */
  url: string;
  viewport: string;
  uri: string;
}

function getDimensions(
  { resizeMode, autoWidth, dimensionsMultiplier }: SizedSourceParams,
  availableSize: ImageSize,
  pixelRatio: number,
): [width: Size, height: number] {
  const scale = dimensionsMultiplier * pixelRatio;
  const height = resizeMode === 'cover' ? availableSize.height : (availableSize.width * 9) / 16;
  return [autoWidth ? 'AUTO' : Math.round(scale * availableSize.width), Math.round(scale * height)];
}

function buildRequest(
  props: SizedSourceParams,
  url: string,
  viewport: string,
  availableSize: ImageSize,
): Request {
  const [width, height] = getDimensions(props, availableSize, PixelRatio.get());
  const isFree = props.artStyle === ArtStyle.BACKGROUND_RATIO;
  return { url, viewport, uri: formatImage(url, width, isFree ? 'AUTO' : height, props.type) };
}

/**
 * Requests the image once per URL and viewport, as soon as its size is known, and keeps the latest
 * result.
 */
export function useSizedSource(props: SizedSourceParams): {
  source: SizedSource | undefined;
  fallBack: () => void;
} {
  const { url, artStyle, availableSize } = props;
  const { viewport } = useTheme();
  const [source, setSource] = useState<SizedSource>();
  const [request, setRequest] = useState<Request>();

  const isRequested = request?.url === url && request?.viewport === viewport;
  if (url && availableSize && !isRequested && source?.uri !== url) {
    setRequest(buildRequest(props, url, viewport, availableSize));
  }

  const uri = request?.uri;
  useEffect(() => {
    if (uri === undefined) return undefined;
    let isCurrent = true;
    const show = (response: SizedSource) => {
      if (isCurrent) setSource(response);
    };
    imageSizes.measure(uri).then(
      ({ width, height }) =>
        show(artStyle === ArtStyle.BACKGROUND_RATIO ? { uri, ratio: width / height } : { uri }),
      () => show({}),
    );
    return () => {
      isCurrent = false;
    };
  }, [uri, artStyle]);

  const fallBack = () => {
    if (!url || !availableSize || source?.isFallback) return;
    const [width, height] = getDimensions(props, availableSize, 1);
    setSource({ uri: formatImageDimensions(url, width, height), isFallback: true });
  };
  return { source, fallBack };
}
