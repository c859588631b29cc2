import { pickValid } from '../elements/pickProps';
import { RATING_GUARDS, Rating, type RatingProps } from '../rating/Rating';
import { type FieldProps, ReviewFormFieldContainer } from './ReviewFormFieldContainer';
import { DEFAULT_MAX_RATING } from './review';
import type { PartSettings } from './reviewFormState';

interface ReviewFormRatingInputProps
  extends FieldProps,
    Pick<
      RatingProps,
      'filledData' | 'unfilledData' | 'accessibilityLabelFormat' | 'containerAccessibilityLabel'
    > {
  value?: number;
  onChange: RatingProps['onPress'];
  /** The page's settings: `label`, `bottomLabel` and rating props. */
  ratingProps?: PartSettings;
}

/** Makes each star a wide enough touch target. */
const STAR_GAP = 16;

/** The review form's stars. */
export function ReviewFormRatingInput({
  value,
  onChange,
  ratingProps = {},
  filledData,
  unfilledData,
  accessibilityLabelFormat,
  containerAccessibilityLabel,
  ...fieldProps
}: ReviewFormRatingInputProps) {
  const { label, bottomLabel } = ratingProps;
  return (
    <ReviewFormFieldContainer
      {...fieldProps}
      bottomLabelText={bottomLabel}
      isRating
      labelText={label}
    >
      <Rating
        accessibilityLabelFormat={accessibilityLabelFormat}
        accessibilityRole="radio"
        containerAccessibilityLabel={containerAccessibilityLabel}
        containerAccessibilityRole="radiogroup"
        count={DEFAULT_MAX_RATING}
        filledData={filledData}
        gap={STAR_GAP}
        isHoverActive
        onPress={onChange}
        rating={value}
        unfilledData={unfilledData}
        {...pickValid<RatingProps>(ratingProps, RATING_GUARDS)}
      />
    </ReviewFormFieldContainer>
  );
}
