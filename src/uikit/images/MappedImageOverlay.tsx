import { useContext } from 'react';
import { useLabels } from '#/labels/useLabels';
import { CardContext } from '../cards/CardContext';
import { isBoolean, isNumber, isString } from '../elements/guards';
import { pickProps } from '../elements/pickProps';
import type { ElementProps } from '../elements/types';
import { ImageOverlay, type ImageOverlayProps } from './ImageOverlay';

const GUARDS = {
  text: isString,
  description: isString,
  descriptionFontSizeMultiplier: isNumber,
  descriptionNumberOfLines: isNumber,
  startDate: isNumber,
  allowPlayButton: isBoolean,
  allowIconText: isBoolean,
  allowDescription: isBoolean,
};

/** Renders a page's image overlay element: while its card is active, unless it is forced. */
export function MappedImageOverlay(
  props: ElementProps<ImageOverlayProps & { forceOverlay?: boolean }>,
) {
  const { forceOverlay, text, ...overlayProps } = pickProps(props, GUARDS);
  const { isActive } = useContext(CardContext);
  const { signInToWatch } = useLabels(['signInToWatch']);
  return (
    <ImageOverlay
      {...overlayProps}
      showOverlay={forceOverlay === true || isActive}
      text={text ?? signInToWatch.value}
    />
  );
}
