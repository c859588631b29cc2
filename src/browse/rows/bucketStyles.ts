import { StyleSheet } from 'react-native';
import { weakMapMemoize } from 'reselect';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import type { RealmTheme } from '#/realm/types';
import { Style } from '#/theme/Style';

/** Styles shared by all rows of a page. `gradientColor` is the page's background colour. */
export const getBucketStyles = weakMapMemoize((theme?: RealmTheme, gradientColor?: string) =>
  StyleSheet.create({
    bucketContainer: { marginVertical: Style.BUCKET_VERTICAL_MARGIN, justifyContent: 'center' },
    featuredBucketContainer: {
      marginVertical: Style.BUCKET_VERTICAL_MARGIN,
      paddingVertical: Style.FEATURED_BUCKET_VERTICAL_PADDING,
    },
    titleContainer: {
      zIndex: 1,
      marginBottom: Style.GUTTER_SMALL - Style.CARD_GAP,
      paddingHorizontal: Style.CONTENT_PADDING,
    },
    titleText: {
      width: '100%',
      paddingTop: Style.GUTTER,
      color: Style.WHITE_COLOR,
      fontFamily: Style.BUCKET_TITLE_FONT_FAMILY,
      fontSize: Style.BUCKET_TITLE_FONT_SIZE,
    },
    scrollContainer: { paddingHorizontal: Style.CONTENT_PADDING - Style.CARD_GAP },
    backgroundImageContainer: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
    backgroundImageOpacity: {
      ...StyleSheet.absoluteFill,
      backgroundColor: hexToRGBA(
        gradientColor ?? theme?.colors.background ?? Style.BLACK_COLOR,
        0.4,
      ),
    },
    cardPositionContainer: { flexDirection: 'row', alignItems: 'center' },
    cardPositionCardContainer: { zIndex: 2 },
    cardPositionShadowGradient: {
      position: 'absolute',
      top: Style.CARD_GAP + 10,
      bottom: Style.CARD_GAP + 10,
      start: -3,
      width: 20,
      borderRadius: 20,
    },
  }),
);

export type BucketStyles = ReturnType<typeof getBucketStyles>;
