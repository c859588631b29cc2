import { GridVersion } from '#/uikit/elements/vocabulary';
import { ComposedCardCarousel } from './ComposedCardCarousel';
import { ComposedCardListGrid } from './ComposedCardListGrid';
import { ComposedCardListGridV2 } from './ComposedCardListGridV2';
import type { CardListProps } from './types';

export function ComposedCardList(props: CardListProps) {
  if (props.type !== 'grid') return <ComposedCardCarousel {...props} />;
  if (props.gridVersion === GridVersion.V2) return <ComposedCardListGridV2 {...props} />;
  return <ComposedCardListGrid {...props} />;
}
