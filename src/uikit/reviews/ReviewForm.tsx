import type { ReactNode } from 'react';
import { Platform, type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { useLabels } from '#/labels/useLabels';
import { Colors } from '#/lib/colors/Colors';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { isRecord } from '#/lib/isRecord';
import { isString } from '../elements/guards';
import { pickValid } from '../elements/pickProps';
import type { RatingProps } from '../rating/Rating';
import { createThemedStyles } from '../styling/createThemedStyles';
import { useTheme } from '../theme/ThemeProvider';
import { ReviewFormRatingInput } from './ReviewFormRatingInput';
import { ReviewFormTextInput } from './ReviewFormTextInput';
import { getComponentProps, ReviewFormInputNames } from './reviewFormState';
import { type ReviewFormOptions, useReviewForm } from './useReviewForm';

export interface ReviewFormProps
  extends ReviewFormOptions,
    Pick<RatingProps, 'filledData' | 'unfilledData' | 'accessibilityLabelFormat'> {
  shouldDisplayErrors?: boolean;
  shouldHideUsernameField?: boolean;
  /** Shown alone while the form is folded. */
  toggleButton?: ReactNode;
  /** Shown after the stars. */
  buttonActions?: ReactNode;
  isSubmitted?: boolean;
  hideAfterSubmit?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const BOX_GUARDS = { style: isRecord, testID: isString };

const getStyles = createThemedStyles(theme => ({
  container: { width: '100%', borderRadius: 8 },
  box: {
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderColor: Platform.OS === 'web' ? hexToRGBA(Colors.WHITE, 0.2) : 'transparent',
    borderRadius: 4,
    backgroundColor: theme.colors.background,
  },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: theme.gap ?? 16,
  },
}));

/** Collects a name, a comment and a score. It validates them; its host submits them. */
export function ReviewForm({
  shouldDisplayErrors = true,
  shouldHideUsernameField,
  toggleButton,
  buttonActions,
  isSubmitted,
  hideAfterSubmit,
  filledData,
  unfilledData,
  accessibilityLabelFormat,
  style,
  testID = 'review-form',
  ...options
}: ReviewFormProps) {
  const styles = getStyles(useTheme());
  const { ttsRatingHint } = useLabels(['ttsRatingHint']);
  const { values, errors, change } = useReviewForm(options);
  const { formComponentsProps: settings, maxCommentLength, showReviewForm } = options;
  if (isSubmitted && hideAfterSubmit) return null;
  if (toggleButton && !showReviewForm) {
    return (
      <View style={[styles.container, style]} testID={testID}>
        {toggleButton}
      </View>
    );
  }

  const box = pickValid<ViewProps>(getComponentProps(settings, 'formContainer'), BOX_GUARDS);
  const fieldProps = {
    testID,
    isErrorVisible: shouldDisplayErrors,
    errorProps: getComponentProps(settings, 'error'),
    labelProps: getComponentProps(settings, 'labelProps'),
    bottomLabelProps: getComponentProps(settings, 'bottomLabelProps'),
  };
  return (
    <View style={[styles.container, style]} testID={testID}>
      <View {...box} style={[styles.box, box.style]}>
        {!shouldHideUsernameField && (
          <ReviewFormTextInput
            {...fieldProps}
            errorMessage={errors.username}
            inputProps={getComponentProps(settings, 'usernameInput')}
            onChange={text => change(ReviewFormInputNames.USERNAME, text)}
            value={values.username}
          />
        )}
        <ReviewFormTextInput
          {...fieldProps}
          bottomLabelText={maxCommentLength ? `${values.comment.length}/${maxCommentLength}` : ''}
          errorMessage={errors.comment}
          inputProps={getComponentProps(settings, 'commentInput')}
          onChange={text => change(ReviewFormInputNames.COMMENT, text)}
          value={values.comment}
        />
        <View style={styles.footer}>
          <ReviewFormRatingInput
            {...fieldProps}
            accessibilityLabelFormat={accessibilityLabelFormat}
            containerAccessibilityLabel={ttsRatingHint.value}
            errorMessage={errors.rating}
            filledData={filledData}
            onChange={press => change(ReviewFormInputNames.RATING, press)}
            ratingProps={getComponentProps(settings, 'ratingInput')}
            unfilledData={unfilledData}
            value={values.rating}
          />
          {buttonActions}
        </View>
      </View>
    </View>
  );
}
