import { StyleSheet, View } from 'react-native';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { NewsEvents } from '#/analytics/events';
import type { ContentId } from '#/content/types';
import { getDate, toTimestamp } from '#/labels/dates/appDates';
import { navigate } from '#/navigation/navigate';
import { Screens } from '#/navigation/Screens';
import type { ImageSource } from '#/platform/image/types';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import { CardTouchable, unspoken } from './CardTouchable';
import { createCardStyles, useCardTheme } from './cardTheme';
import { CardImage } from './pieces/CardImage';
import { CardTitle } from './pieces/CardTitle';

export interface NewsCardProps {
  /** The artwork width; its height is half of this. */
  cardWidth: number;
  thumbnailUrl?: string;
  placeholder?: ImageSource;
  title?: string;
  pubDate?: string | number;
  feedName?: string;
  itemId: ContentId;
  componentId?: string;
}

const getStyles = createCardStyles(({ fonts, titleScale }) =>
  StyleSheet.create({
    date: {
      marginTop: Style.GUTTER_X_SMALL,
      color: Style.GREY_COLOR,
      fontFamily: fonts.secondaryName,
      fontSize: Style.FONT_SIZE_SMALLER * titleScale,
      textTransform: 'capitalize',
    },
  }),
);

/** Card that opens a news article. */
export function NewsCard(card: NewsCardProps) {
  const { cardWidth, componentId, feedName, itemId, pubDate = '', title } = card;
  const texts = getStyles(useCardTheme());

  function openArticle() {
    AnalyticsManager.track(NewsEvents.CARD_CLICK, { id: itemId, title });
    navigate({
      componentId,
      screen: Screens.NEWS_ITEM,
      passProps: { componentId, feedName, itemId },
    });
  }

  return (
    <CardTouchable label={title ?? ''} onPress={openArticle} style={styles.card}>
      <CardImage
        {...unspoken}
        hasGradient
        height={cardWidth / 2}
        placeholder={card.placeholder}
        thumbnailUrl={card.thumbnailUrl}
        width={cardWidth}
      >
        <View pointerEvents="none" style={styles.texts}>
          <CardTitle title={title} />
          {Number.isFinite(toTimestamp(pubDate)) && (
            <QORText style={texts.date}>{getDate(pubDate)}</QORText>
          )}
        </View>
      </CardImage>
    </CardTouchable>
  );
}

const styles = StyleSheet.create({
  card: { margin: Style.CARD_GAP },
  texts: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    padding: Style.CARD_COMPONENT_CONTENT_PADDING,
  },
});
