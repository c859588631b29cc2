import { useContext } from 'react';
import { ComponentsContext } from '../context/ComponentsContext';
import { isElements, isNumber, isOneOf, isString } from '../elements/guards';
import { parseToNumber } from '../elements/parseToNumber';
import { pickProps } from '../elements/pickProps';
import type { ElementProps } from '../elements/types';
import { Image, type KitImageProps } from './Image';

export type ImageAttributes = Pick<
  KitImageProps,
  | 'width'
  | 'height'
  | 'autoFit'
  | 'resizeMode'
  | 'borderRadius'
  | 'dimensionsMultiplier'
  | 'testID'
  | 'progressBar'
  | 'overlay'
  | 'artStyle'
  | 'maxWidth'
> & { source?: string; placeholderSource?: string; blur?: number };

const GUARDS = {
  source: isString,
  placeholderSource: isString,
  resizeMode: isOneOf('cover', 'contain', 'stretch', 'center', 'none'),
  blur: isNumber,
  borderRadius: isNumber,
  dimensionsMultiplier: isNumber,
  maxWidth: isNumber,
  overlay: isElements,
  progressBar: isElements,
};

/** Renders a page's image element. */
export function MappedImage(props: ElementProps<ImageAttributes>) {
  const { context, style = {}, ...attributes } = pickProps(props, GUARDS);
  const { imageType } = useContext(ComponentsContext);
  return (
    <Image
      {...(style as KitImageProps)}
      artStyle={attributes.artStyle}
      autoFit={attributes.autoFit ?? true}
      blurRadius={attributes.blur}
      borderRadius={attributes.borderRadius ?? 0}
      dimensionsMultiplier={attributes.dimensionsMultiplier}
      height={parseToNumber(style['height'] ?? attributes.height)}
      key={context.key}
      maxWidth={attributes.maxWidth}
      overlay={attributes.overlay}
      placeholderUrl={attributes.placeholderSource}
      progressBar={attributes.progressBar}
      resizeMode={attributes.resizeMode}
      testID={attributes.testID}
      type={imageType}
      url={attributes.source}
      width={parseToNumber(style['width'] ?? attributes.width)}
    />
  );
}
