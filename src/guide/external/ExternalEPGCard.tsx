import { StyleSheet, View } from 'react-native';
import { getCardPlaceholder } from '#/browse/cards/getCardPlaceholder';
import { CardImage } from '#/browse/cards/pieces/CardImage';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { getDateTimeFormatted, getTime } from '#/labels/dates/appDates';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

export interface ExternalEPGCardProps {
  isLive: boolean;
  /** The heading above the card; empty for none. */
  sectionTitle: string;
  showDate: boolean;
  startTime: number;
  thumbnailImage?: string;
  title?: string;
  onPress?: () => void;
}

/** A programme in a list beside the player. */
export function ExternalEPGCard({
  isLive,
  sectionTitle,
  showDate,
  startTime,
  thumbnailImage,
  title,
  onPress,
}: ExternalEPGCardProps) {
  const fonts = useRealm()?.theme.fonts;
  const content = (
    <>
      <CardImage
        hasGradient
        height={Style.EXTERNAL_EPG_CARD_HEIGHT}
        placeholder={getCardPlaceholder()}
        thumbnailUrl={thumbnailImage}
        width={Style.EXTERNAL_EPG_CARD_WIDTH}
      />
      <View style={styles.texts}>
        <View style={styles.timeLine}>
          <QORText style={[styles.time, { fontFamily: fonts?.secondaryName }]}>
            {showDate ? getDateTimeFormatted(startTime) : getTime(startTime)}
          </QORText>
          {isLive && <Icon icon="Live" style={styles.badge} textStyle={styles.badgeText} />}
        </View>
        <QORText numberOfLines={2} style={[styles.title, { fontFamily: fonts?.secondaryBoldName }]}>
          {title}
        </QORText>
      </View>
    </>
  );
  return (
    <View>
      {!!sectionTitle && (
        <QORText
          allowTextTransform
          role="heading"
          style={[styles.heading, { fontFamily: fonts?.secondaryBoldName }]}
        >
          {sectionTitle}
        </QORText>
      )}
      {onPress ? (
        <Touchable onPress={onPress} style={styles.card} testID="epgRunningCard">
          {content}
        </Touchable>
      ) : (
        <View accessible style={styles.card}>
          {content}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {
    alignSelf: 'flex-start',
    marginTop: Style.GUTTER_X_SMALL,
    marginBottom: Style.GUTTER_SMALL,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE,
  },
  card: { flexDirection: 'row', gap: Style.GUTTER_SMALL, marginBottom: Style.GUTTER_SMALL },
  texts: { flex: 1, alignItems: 'flex-start', justifyContent: 'center', gap: 4 },
  timeLine: {
    maxWidth: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
    rowGap: 4,
  },
  time: { color: Style.GREY_COLOR, fontSize: Style.FONT_SIZE_SMALLER },
  badge: { paddingHorizontal: 6, paddingVertical: 2 },
  badgeText: { fontSize: Style.FONT_SIZE_SMALLEST },
  title: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_SMALL },
});
