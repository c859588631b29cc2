import { StyleSheet, View } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { ButtonIcon } from '#/browse/buttons/ButtonIcon';
import { InnerBorder } from '#/browse/cards/pieces/CardBorder';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { gradientFrom } from '#/lib/colors/gradientFrom';
import { LinearGradient } from '#/platform/gradient';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import type { WatchlistRecord } from '../../watchlist/types';
import { WATCHLIST_OWNERSHIP } from '../../watchlist/vocabulary';
import { QuadImage } from './QuadImage';

interface WatchlistCardProps {
  watchlist: WatchlistRecord;
  /** One-based. */
  position: number;
  total: number;
  onPress: () => void;
  onDelete: () => void;
}

const FOOTER_HEIGHT = 44;
const ICON_SIZE = 18;
const BADGE_SIZE = 32;
/** Keeps the name readable over bright artwork. */
const SCRIM = gradientFrom('#000000', [0, 0.55, 0.85]);

export function WatchlistCard({
  watchlist,
  position,
  total,
  onPress,
  onDelete,
}: WatchlistCardProps) {
  const { name = '', ownership, thumbnails, watchlistExternalId } = watchlist;
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  const backgroundColor = useSurfaceColor();
  const size = { width: Style.WATCHLIST_CARD_WIDTH, height: Style.WATCHLIST_CARD_HEIGHT };
  const place = { position: String(position), total: String(total) };
  return (
    <View style={size}>
      <Touchable
        accessibilityHint={getLabel(LABELS.positionOfTotal, place)}
        accessibilityLabel={name}
        activeOpacity={0.9}
        onPress={onPress}
        style={[styles.card, { backgroundColor }]}
        testID={`${TestIDs.WATCHLIST_CARD}_${watchlistExternalId}`}
      >
        <QuadImage {...size} images={thumbnails} />
        <LinearGradient colors={SCRIM} style={styles.scrim} />
        <InnerBorder style={styles.card} />
        {ownership === WATCHLIST_OWNERSHIP.SHARED && (
          <View style={styles.badge}>
            <Icon height={ICON_SIZE} icon="Shared" width={ICON_SIZE} />
          </View>
        )}
        <View style={styles.footer}>
          <QORText numberOfLines={1} style={[styles.name, { fontFamily }]}>
            {name}
          </QORText>
        </View>
      </Touchable>
      {/* A sibling of the card, because buttons can't be nested. */}
      <ButtonIcon
        accessibilityLabel={`${getLabel(LABELS.removeWatchlistTitle)}, ${name}`}
        height={ICON_SIZE}
        icon="Delete"
        onPress={onDelete}
        style={styles.delete}
        width={ICON_SIZE}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: 2 * Style.BORDER_RADIUS },
  scrim: { position: 'absolute', start: 0, end: 0, bottom: 0, height: 2 * FOOTER_HEIGHT },
  badge: {
    position: 'absolute',
    top: Style.GUTTER_X_SMALL,
    end: Style.GUTTER_X_SMALL,
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE_SIZE / 2,
    backgroundColor: 'rgba(0, 0, 0, 0.65)',
  },
  footer: {
    position: 'absolute',
    start: Style.GUTTER,
    end: FOOTER_HEIGHT,
    bottom: 0,
    height: FOOTER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
  },
  name: { flexShrink: 1, color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_SMALL },
  delete: {
    position: 'absolute',
    end: 0,
    bottom: 0,
    width: FOOTER_HEIGHT,
    height: FOOTER_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
