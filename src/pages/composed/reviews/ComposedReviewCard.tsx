import type { ComponentProps } from 'react';
import { getRelativeTimeFromNow } from '#/labels/dates/appDates';
import { Style } from '#/theme/Style';
import type { ElementStyle } from '#/uikit/elements/types';
import { MappedReviewCard } from '#/uikit/reviews/MappedReviewCard';

const PULLED_UP = { marginTop: -Style.GUTTER_BIG };

/** The UI kit's review card, with the app's wording of how long ago it was written. */
export function ComposedReviewCard(props: ComponentProps<typeof MappedReviewCard>) {
  // `GroupList` spaces its groups alike on every platform, which the kit's card doesn't assume.
  const style = props.isFirstReview ? props.style : { ...props.style, cardStyle: PULLED_UP };
  return (
    <MappedReviewCard
      {...props}
      formatDate={time => getRelativeTimeFromNow(time)}
      style={style as ElementStyle}
    />
  );
}
