import { StyleSheet, View } from 'react-native';
import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import { Badge } from '#/components/badges/Badge';
import { CardProgress } from '#/components/badges/CardProgress';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import type { ContentId, ServiceProgramme } from '#/content/types';
import { getTime, toTimestamp } from '#/labels/dates/appDates';
import { textDirection } from '#/platform/textDirection';
import type { AdConfig, RelatedVideoPayload } from '#/player/video/types';
import { QORText } from '#/text/QORText';
import { Images } from '#/theme/images/Images';
import { getLineHeightMultiplierByLanguage } from '#/theme/lineHeights';
import { Style } from '#/theme/Style';
import { createCardStyles, useCardTheme } from './cardTheme';
import { CardImage } from './pieces/CardImage';
import { PadLock } from './pieces/PadLock';

export interface DetailedVideoCardLiveProps {
  id: ContentId;
  type: string;
  /** The channel or event title. */
  title?: string;
  thumbnailUrl?: string;
  /** The current programme. */
  programme?: ServiceProgramme | null;
  accessLevel?: string;
  isAudioOnly?: boolean;
  showLiveBadge?: boolean;
  itemIndex?: number;
  componentId?: string;
  adConfig?: AdConfig;
  playlistId?: ContentId;
  seasonId?: ContentId;
  relatedVideoPayload?: RelatedVideoPayload;
  shouldPlayOffline?: boolean;
  watchProgress?: number;
  testID?: string;
}

const CORNER_SCALE = 0.85;

const getStyles = createCardStyles(({ fonts, language }) => {
  const line = (fontSize: number) => ({
    fontSize,
    lineHeight: fontSize * getLineHeightMultiplierByLanguage(language, 1.3),
  });
  const text = { color: Style.WHITE_COLOR, fontFamily: fonts.primaryName };
  return StyleSheet.create({
    channel: { ...text, ...line(Style.FONT_SIZE_SMALLEST) },
    title: { ...text, ...line(Style.FONT_SIZE_SMALL), flexShrink: 1 },
    times: {
      color: 'rgba(255, 255, 255, 0.7)',
      fontFamily: fonts.secondaryName,
      fontSize: Style.FONT_SIZE_SMALLER,
    },
  });
});

function openEvent(card: DetailedVideoCardLiveProps): void {
  const item = {
    adConfig: card.adConfig,
    bucketTitle: card.adConfig?.row,
    id: card.id,
    playlistId: card.playlistId,
    relatedVideoPayload: card.relatedVideoPayload,
    seasonId: card.seasonId,
    shouldPlayOffline: card.shouldPlayOffline,
    type: card.type,
    watchProgress: card.watchProgress,
  };
  void navigateToVideoIfHasAccess(card.componentId, item, {
    trackingPayload: { itemIndex: card.itemIndex },
  });
}

/** The programme's progress at render time. */
function ProgrammeProgress({ programme }: Pick<DetailedVideoCardLiveProps, 'programme'>) {
  // The current time isn't a prop, so the React compiler would cache the first render's value.
  'use no memo';
  const { duration, startDate } = programme ?? {};
  if (!duration || !startDate) return null;
  return (
    <CardProgress
      color={Style.ERROR_COLOR}
      duration={duration}
      watchProgress={Date.now() - toTimestamp(startDate)}
    />
  );
}

/** Card for a live channel and its current programme. */
export function DetailedVideoCardLive(card: DetailedVideoCardLiveProps) {
  const { accessLevel, programme, title } = card;
  const { endDate, episode, startDate } = programme ?? {};
  const texts = getStyles(useCardTheme());
  // `transformOrigin` isn't mirrored automatically in RTL.
  const [start, end] = textDirection.isRTL ? ['right', 'left'] : ['left', 'right'];
  const times = startDate && endDate ? `${getTime(startDate)} - ${getTime(endDate)}` : '';
  return (
    <Touchable onPress={() => openEvent(card)} style={styles.card} testID={card.testID}>
      <CardImage
        height={Style.DETAILED_CARD_IMAGE_HEIGHT}
        placeholder={Images.videoPlaceholder}
        style={styles.artwork}
        thumbnailUrl={card.thumbnailUrl}
        width={Style.DETAILED_CARD_IMAGE_WIDTH}
      >
        {card.isAudioOnly && (
          <View style={[styles.corner, styles.audio, { transformOrigin: `top ${start}` }]}>
            <Icon
              fill={Style.TEXT_COLOR}
              height={Style.FONT_SIZE_SMALLER}
              icon="AudioOnly"
              width={Style.FONT_SIZE_SMALLER}
            />
          </View>
        )}
        <PadLock accessLevel={accessLevel} scale={Style.DETAILED_CARD_PADLOCK_SCALE} />
        {card.showLiveBadge && (
          <View style={[styles.corner, styles.live, { transformOrigin: `top ${end}` }]}>
            <Badge icon="Live" />
          </View>
        )}
        <ProgrammeProgress programme={programme} />
      </CardImage>
      <View style={[styles.texts, !!times && styles.textsWithTimes]}>
        {!!episode && (
          <QORText numberOfLines={1} style={texts.channel}>
            {title}
          </QORText>
        )}
        <QORText ellipsizeMode="tail" numberOfLines={2} style={texts.title}>
          {episode || title}
        </QORText>
        {!!times && (
          <QORText adjustsFontSizeToFit numberOfLines={1} style={texts.times}>
            {times}
          </QORText>
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: Style.DETAILED_CARD_IMAGE_HEIGHT,
    marginHorizontal: Style.PADDING,
    marginVertical: Style.GUTTER_SMALL,
  },
  artwork: { zIndex: 1, borderRadius: Style.BORDER_RADIUS },
  corner: {
    position: 'absolute',
    top: Style.GUTTER_X_SMALL,
    transform: [{ scale: CORNER_SCALE }],
  },
  audio: {
    start: Style.GUTTER_X_SMALL,
    borderRadius: Style.BORDER_RADIUS,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  live: { end: Style.GUTTER_X_SMALL },
  texts: {
    flex: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    marginStart: Style.GUTTER_SMALL,
  },
  textsWithTimes: { justifyContent: 'space-between' },
});
