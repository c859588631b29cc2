import type { ReactNode } from 'react';
import { Platform, type TextStyle, View, type ViewStyle } from 'react-native';
import { useLabels } from '#/labels/useLabels';
import { Colors } from '#/lib/colors/Colors';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { QORText } from '#/text/QORText';
import { Rating, type RatingProps } from '../rating/Rating';
import { createThemedStyles } from '../styling/createThemedStyles';
import { TextBlock } from '../text/TextBlock';
import { useTheme } from '../theme/ThemeProvider';
import { Viewport } from '../theme/vocabulary';
import { DEFAULT_MAX_RATING, DEFAULT_RATING, getDate, isParsableDate, type Review } from './review';

export interface ReviewCardStyles {
  cardStyle?: ViewStyle;
  infoBlockStyle?: ViewStyle;
  usernameStyle?: TextStyle;
  timestampStyle?: TextStyle;
  descriptionBlockStyle?: ViewStyle;
}

export interface ReviewCardProps {
  review?: Review;
  /** Replaces the stars. */
  rating?: ReactNode;
  ratingProps?: RatingProps;
  /** The review's text. */
  feedback?: ReactNode;
  /** Every other card is pulled up, to cancel the spacing of the page's list. */
  isFirstReview?: boolean;
  formatDate?: (date: Date | string, language: string) => string | undefined;
  language?: string;
  fontSizeMultiplier?: number;
  lineHeightMultiplier?: number;
  style?: ReviewCardStyles;
  testID?: string;
}

const getStyles = createThemedStyles((theme, fontSizeMultiplier: number) => ({
  card: {
    alignSelf: 'center',
    alignItems: 'flex-start',
    width: '100%',
    maxWidth: theme.maxContentWidth ? theme.maxContentWidth - 40 : 900,
    borderColor: hexToRGBA(Colors.WHITE, 0.2),
    backgroundColor: theme.colors.background,
    ...(theme.viewport === Viewport.MOBILE
      ? { borderBottomWidth: 1, paddingVertical: 16 }
      : { borderWidth: 1, borderRadius: 4, padding: 16, marginBottom: 20 }),
  },
  pulledUp: { marginTop: Platform.OS === 'web' ? -20 : -40 },
  info: { flexDirection: 'row', alignItems: 'center', width: '100%', gap: 8 },
  username: { flexShrink: 1 },
  timestamp: {
    flexShrink: 0,
    marginStart: 'auto',
    color: theme.colors.secondary,
    fontFamily: theme.fonts.secondaryName,
    fontSize: fontSizeMultiplier * theme.paragraphFontSize,
  },
  description: { width: '100%', marginTop: 8 },
}));

/** One review: name, stars and age in a row, above its text. */
export function ReviewCard({
  review,
  rating,
  ratingProps,
  feedback,
  isFirstReview = false,
  formatDate = getDate,
  language,
  fontSizeMultiplier = 1,
  lineHeightMultiplier,
  style = {},
  testID,
}: ReviewCardProps) {
  const theme = useTheme();
  const styles = getStyles(theme, fontSizeMultiplier);
  const { ttsReviewCount } = useLabels(['ttsReviewCount']);
  const { primaryBoldName, primaryName } = theme.fonts;
  const createdAt = review?.createdAt ?? '';
  const date = isParsableDate(createdAt) ? new Date(createdAt) : String(createdAt);
  return (
    <View
      focusable
      style={[styles.card, isFirstReview !== true && styles.pulledUp, style.cardStyle]}
      testID={testID}
    >
      {review && (
        <View style={[styles.info, style.infoBlockStyle]}>
          <TextBlock
            fontFamily={primaryBoldName || primaryName}
            fontSizeMultiplier={fontSizeMultiplier}
            fontWeight={primaryBoldName ? undefined : 700}
            lineHeightMultiplier={lineHeightMultiplier}
            style={[styles.username, style.usernameStyle]}
            testID={testID && `${testID}-username`}
            text={review.username}
          />
          {rating || (
            <Rating
              accessibilityLabelFormat={ttsReviewCount.value}
              count={DEFAULT_MAX_RATING}
              rating={review.rating || DEFAULT_RATING}
              {...ratingProps}
            />
          )}
          <QORText
            style={[styles.timestamp, style.timestampStyle]}
            testID={testID && `${testID}-timestamp`}
          >
            {date && formatDate(date, language || 'en')}
          </QORText>
        </View>
      )}
      <View style={[styles.description, style.descriptionBlockStyle]}>{feedback}</View>
    </View>
  );
}
