import { isRecord } from '#/lib/isRecord';
import { isElements, isFunction, isNumber, isString, isText } from '../elements/guards';
import { pickProps, pickValid } from '../elements/pickProps';
import type { ElementProps } from '../elements/types';
import { RATING_GUARDS } from '../rating/Rating';
import { ReviewCard, type ReviewCardProps } from './ReviewCard';

const GUARDS = {
  review: isRecord,
  rating: isElements,
  feedback: isElements,
  formatDate: isFunction,
  language: isString,
  fontSizeMultiplier: isNumber,
  lineHeightMultiplier: isNumber,
};
const REVIEW_GUARDS = { id: isText, username: isText, rating: isNumber, createdAt: isText };
const STYLE_GUARDS = {
  cardStyle: isRecord,
  infoBlockStyle: isRecord,
  usernameStyle: isRecord,
  timestampStyle: isRecord,
  descriptionBlockStyle: isRecord,
};

/** Renders a page's review card element. */
export function MappedReviewCard(props: ElementProps<Omit<ReviewCardProps, 'style'>>) {
  const {
    review,
    ratingProps,
    style,
    testID = 'review-card',
    ...cardProps
  } = pickProps(props, GUARDS);
  return (
    <ReviewCard
      {...cardProps}
      ratingProps={pickValid(ratingProps, RATING_GUARDS)}
      review={review && pickValid(review, REVIEW_GUARDS)}
      style={pickValid(style, STYLE_GUARDS)}
      testID={testID}
    />
  );
}
