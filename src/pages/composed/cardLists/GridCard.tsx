import { memo } from 'react';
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
  const sized = {
    ...withCardImages(card, height ? { width, height } : {}),
    style: { ...card.style, width, height },
  };
  const built = pageManager?.build(sized, { key: getCardKey(card, 0) });
  return built && <CardCell card={built} style={[containedCell, { width, margin }]} />;
});
