import { useLabels } from '#/labels/useLabels';
import { pickProps } from '../elements/pickProps';
import type { ElementProps } from '../elements/types';
import { RATING_GUARDS, Rating, type RatingProps } from './Rating';

/** Renders a page's rating element. */
export function MappedRating(props: ElementProps<Omit<RatingProps, 'style'>>) {
  const { ttsReviewCount } = useLabels(['ttsReviewCount']);
  return (
    <Rating accessibilityLabelFormat={ttsReviewCount.value} {...pickProps(props, RATING_GUARDS)} />
  );
}
