import { cloneElement, memo } from 'react';
import { containedCell } from '#/platform/flatList/containedCell';
import type { CMSElement } from '#/uikit/elements/types';
import { getAction } from '../../engine/elements';
import type { PageManager } from '../../engine/PageManager';
import { withCardImages } from '../../transformers/cardListTransformer';
import { CardCell } from './CardCell';

interface GridCardProps {
  card: CMSElement;
  pageManager?: PageManager;
  width: number;
  /** The height of the image; left to the card if undefined. */
  height?: number;
  margin: number;
}

export const getCardKey = (card: CMSElement, index: number): string =>
  `item-${getAction(card)?.data?.['id'] ?? index}`;

/** Memoised, so that a next page builds only its own cards. */
export const GridCard = memo(function GridCard({
  card,
  pageManager,
  width,
  height,
  margin,
}: GridCardProps) {
  const element = withCardImages(card, height ? { width, height } : {});
  const built = pageManager?.build(element, { key: getCardKey(card, 0) });
  if (!built) return null;
  // After building, so that the size also wins over the page's breakpoints.
  const sized = cloneElement(built, { style: { ...built.props.style, width, height } });
  return <CardCell card={sized} style={[containedCell, { width, margin }]} />;
});
