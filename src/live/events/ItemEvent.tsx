import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FightText } from '#/athletes/components/FightText';
import { RULE_COLOR } from '#/athletes/components/metrics';
import { FightCard } from '#/athletes/fightCard/FightCard';
import { isTablet } from '#/base/deviceType';
import { Icon } from '#/components/images/Icon';
import { ProgressiveImage } from '#/components/images/ProgressiveImage';
import { Touchable } from '#/components/Touchable';
import type { ContentItem } from '#/content/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Images } from '#/theme/images/Images';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { EventDetails } from './EventDetails';

interface ItemEventProps {
  componentId: string;
  event: ContentItem;
  onPress: (event: ContentItem) => void;
}

const THUMBNAIL_WIDTH = isTablet ? 2720 / 9 : 150;
const PADDING = 10;

export function ItemEvent({ componentId, event, onPress }: ItemEventProps) {
  const [showSubEvents, setShowSubEvents] = useState(false);
  const backgroundColor = useSurfaceColor();
  const { subEvents, thumbnailUrl } = event;
  return (
    <View style={[styles.card, { backgroundColor }]}>
      <Touchable onPress={() => onPress(event)} style={styles.event}>
        <ProgressiveImage
          placeholder={Images.videoPlaceholder}
          source={{ uri: thumbnailUrl }}
          style={styles.thumbnail}
          width={2 * THUMBNAIL_WIDTH}
        />
        <EventDetails
          dateSize={isTablet ? Style.FONT_SIZE_SMALL : Style.FONT_SIZE_SMALLER}
          event={event}
          titleSize={isTablet ? Style.FONT_SIZE_BIG : Style.FONT_SIZE_SMALL}
        />
      </Touchable>
      {!!subEvents?.length && (
        <Touchable
          aria-expanded={showSubEvents}
          hitSlop={Style.hitSlop()}
          onPress={() => setShowSubEvents(!showSubEvents)}
          style={styles.toggle}
          testID="FIGHT_CARD_TOGGLE"
        >
          <FightText color={Style.TEXT_COLOR} variant="label">
            {getLabel(showSubEvents ? LABELS.upcomingHideDetails : LABELS.upcomingViewDetails)}
          </FightText>
          <Icon height={16} icon={showSubEvents ? 'ArrowUp' : 'ArrowDown'} width={16} />
        </Touchable>
      )}
      {showSubEvents && (
        <FightCard componentId={componentId} grid scrollEnabled={false} subEvents={subEvents} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: PADDING, borderRadius: Style.BORDER_RADIUS_XL },
  event: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: isTablet ? Style.PADDING : Style.GUTTER_SMALL,
    padding: PADDING,
  },
  thumbnail: {
    width: THUMBNAIL_WIDTH,
    height: (THUMBNAIL_WIDTH * 9) / 16,
    borderRadius: Style.BORDER_RADIUS_L,
  },
  toggle: {
    height: 42,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderTopColor: RULE_COLOR,
  },
});
