import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getCardPlaceholder } from '#/browse/cards/getCardPlaceholder';
import { CardImage } from '#/browse/cards/pieces/CardImage';
import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import { Button } from '#/components/Button';
import type { SheetProps } from '#/components/sheets/types';
import { EContentType } from '#/content/vocabulary';
import { getTime } from '#/labels/dates/appDates';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { tint } from '#/lib/colors/tint';
import { PullScrollView } from '#/platform/pullDown/PullScrollView';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { EPGChannelLogo } from '../EPGChannelLogo';
import { isInDvrWindow } from '../openProgramme';
import type { SelectedProgramme } from '../types';
import { useNow } from '../useNow';

interface EPGSelectedProgrammeProps extends Pick<SheetProps, 'dismiss' | 'onScrollY'> {
  programme: SelectedProgramme;
  /** The screen below the sheet: nothing can be pushed from the sheet once it has closed. */
  screenId: string;
}

const FADE_HEIGHT = 20;

/** A programme's details, with Watch Now while it can be played. */
export function EPGSelectedProgramme({
  programme,
  screenId,
  dismiss,
  onScrollY,
}: EPGSelectedProgrammeProps) {
  const { description, endDate, eventId, isLive, startDate, thumbnailUrl, title } = programme;
  const realm = useRealm();
  const fonts = realm?.theme.fonts;
  const { height } = useWindowDimensions();
  const now = useNow();
  const surface = useSurfaceColor();
  const paddingBottom = Math.max(useSafeAreaInsets().bottom, Style.ACTION_SHEET_PADDING);
  const backgroundColor = isLive ? tint(surface) : surface;
  const isPlayable = isLive || (realm?.settings.hasDvr === true && isInDvrWindow(startDate, now));

  const span = `${getTime(startDate)} - ${getTime(endDate)}`;

  const watch = () => {
    if (!eventId) return;
    const item = {
      id: eventId,
      type: EContentType.LIVE,
      programmeId: programme.id,
      resumePosition: isLive ? undefined : startDate,
    };
    dismiss(() => void navigateToVideoIfHasAccess(screenId, item, { trackingPayload: {} }));
  };
  const fade = (to: string) => ({
    backgroundImage: `linear-gradient(to ${to}, ${backgroundColor}, ${hexToRGBA(backgroundColor, 0)})`,
  });

  return (
    <View style={[styles.sheet, { backgroundColor, paddingBottom }]} testID="epgSelectedProgramme">
      <EPGChannelLogo logoUrl={programme.channelLogoUrl} name={programme.channelName} />
      <View style={styles.header}>
        {!!thumbnailUrl && (
          <CardImage
            height={Style.DETAILED_CARD_IMAGE_HEIGHT}
            placeholder={getCardPlaceholder()}
            thumbnailUrl={thumbnailUrl}
            width={Style.DETAILED_CARD_IMAGE_WIDTH}
          />
        )}
        <View style={styles.titles}>
          {!!title && (
            <QORText role="heading" style={[styles.title, { fontFamily: fonts?.primaryName }]}>
              {title}
            </QORText>
          )}
          <QORText style={[styles.text, { fontFamily: fonts?.secondaryName }]}>{span}</QORText>
        </View>
      </View>
      {description ? (
        <View style={[styles.description, { maxHeight: height / 2 }]}>
          <PullScrollView
            contentContainerStyle={styles.descriptionContent}
            onScroll={({ nativeEvent }) => onScrollY(nativeEvent.contentOffset.y)}
            scrollEventThrottle={16}
          >
            <QORText style={[styles.text, { fontFamily: fonts?.secondaryName }]}>
              {description}
            </QORText>
          </PullScrollView>
          <View style={[styles.fade, { top: 0 }, fade('bottom')]} />
          <View style={[styles.fade, { bottom: 0 }, fade('top')]} />
        </View>
      ) : (
        <View style={styles.spacer} />
      )}
      {isPlayable && (
        <Button
          onPress={watch}
          style={styles.button}
          testID="epgWatchNow"
          text={getLabel(LABELS.watchNow)}
          type={ButtonType.PRIMARY}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    minHeight: 180,
    paddingTop: Style.GUTTER_X_SMALL,
    paddingHorizontal: Style.ACTION_SHEET_PADDING,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: Style.GUTTER_SMALL, marginTop: 4 },
  titles: { flex: 1, alignItems: 'flex-start', gap: 4 },
  title: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE, lineHeight: Style.FONT_SIZE * 1.4 },
  text: {
    color: 'rgba(255, 255, 255, 0.8)',
    fontSize: Style.FONT_SIZE_SMALL,
    lineHeight: Style.FONT_SIZE_SMALL * 1.4,
  },
  description: { flexShrink: 1 },
  descriptionContent: { alignItems: 'flex-start', paddingVertical: Style.GUTTER },
  fade: { position: 'absolute', left: 0, right: 0, height: FADE_HEIGHT, pointerEvents: 'none' },
  spacer: { height: Style.GUTTER },
  button: { marginHorizontal: 0, marginBottom: 0 },
});
