import type { ComponentProps } from 'react';
import { getRelativeTimeFromNow } from '#/labels/dates/appDates';
import { isRecord } from '#/lib/isRecord';
import { Style } from '#/theme/Style';
import type { ElementStyle } from '#/uikit/elements/types';
import { MappedReviewCard } from '#/uikit/reviews/MappedReviewCard';

const PULLED_UP = { marginTop: -Style.GUTTER_BIG };

/** The UI kit's review card, with the app's wording of how long ago it was written. */
export function ComposedReviewCard(props: ComponentProps<typeof MappedReviewCard>) {
  // `GroupList` spaces its groups alike on every platform, which the kit's card doesn't assume.
  const own: unknown = props.style?.['cardStyle'];
  const cardStyle = { ...PULLED_UP, ...(isRecord(own) ? own : {}) };
  const style = props.isFirstReview ? props.style : { ...props.style, cardStyle };
  return (
    <MappedReviewCard
      {...props}
      formatDate={time => getRelativeTimeFromNow(time)}
      style={style as ElementStyle}
    />
  );
}
