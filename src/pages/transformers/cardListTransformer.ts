import { SupportedFeatures } from '#/realm/SupportedFeatures';
import type { CMSElement } from '#/uikit/elements/types';
import { ElementType } from '#/uikit/elements/vocabulary';
import { getAttributes, NULL_ELEMENT, withAttributes } from '../engine/elements';
import type { ElementTransformer, Transformed, Transformers } from '../engine/types';

interface CardListAttributes {
  type: string;
  showFallbackCards: boolean;
}

type Attributes = Record<string, unknown>;

function withHeaderImages(attributes: Attributes = {}, imageAttributes: object): Attributes {
  const { header } = attributes as { header?: CMSElement | CMSElement[] };
  if (!header) return attributes;
  const change = (element: CMSElement) =>
    element.$type === ElementType.IMAGE ? withAttributes(element, imageAttributes) : element;
  return { ...attributes, header: [header].flat().map(change) };
}

/** Gives a card's images the realm's card border and any other attributes, on every viewport. */
export function withCardImages(card: CMSElement, attributes: object = {}): CMSElement {
  const image = { ...attributes, enableMobileCardBorder: SupportedFeatures.enableSmallCards };
  const breakpoints = Object.entries(card.attributes?.breakpoints ?? {}).map(([viewport, own]) => [
    viewport,
    withHeaderImages(own, image),
  ]);
  return withAttributes(card, {
    ...withHeaderImages(card.attributes, image),
    breakpoints: Object.fromEntries(breakpoints),
  });
}

const addBorder: ElementTransformer = (card, transformers) => ({
  element: withCardImages(card),
  transformers,
});
const skip: ElementTransformer = (_card, transformers) => ({ element: NULL_ELEMENT, transformers });

export function transformCardList(
  element: CMSElement,
  transformers: Transformers,
  fallbackCards?: CMSElement[],
): Transformed {
  const { showFallbackCards, type } = getAttributes<CardListAttributes>(element);
  return {
    element:
      showFallbackCards && fallbackCards
        ? withAttributes(element, { cards: fallbackCards })
        : element,
    // A grid may hold thousands of cards, so it builds them itself as they scroll into view.
    transformers: { ...transformers, [ElementType.CARD]: type === 'grid' ? skip : addBorder },
  };
}

/** For the UI kit's own card list, which takes the fallback cards as a separate prop. */
export function makeCardListTransformer(
  element: CMSElement,
  transformers: Transformers,
  fallbackCards?: CMSElement[],
): Transformed {
  const isEmpty = getAttributes<CardListAttributes>(element).showFallbackCards === true;
  return { element: isEmpty ? withAttributes(element, { fallbackCards }) : element, transformers };
}
