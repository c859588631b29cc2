import { StyleSheet, useWindowDimensions } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { ProgressiveImage } from '#/components/images/ProgressiveImage';
import { Touchable } from '#/components/Touchable';
import type { ContentItem } from '#/content/types';
import { LinearGradient } from '#/platform/gradient';
import { Countdown } from '#/player/view/Countdown';
import { Images } from '#/theme/images/Images';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';
import { gradientFrom } from '#/uikit/colors/gradientFrom';
import { EventDetails } from './EventDetails';

interface ItemEventFeaturedProps {
  event: ContentItem;
  onPress: (event: ContentItem) => void;
}

export function ItemEventFeatured({ event, onPress }: ItemEventFeaturedProps) {
  const { startDate, thumbnailUrl } = event;
  const background = useBackgroundColor();
  const { width } = useWindowDimensions();
  return (
    <Touchable activeOpacity={0.8} onPress={() => onPress(event)} style={styles.hero}>
      <ProgressiveImage
        placeholder={Images.videoPlaceholder}
        source={{ uri: thumbnailUrl }}
        style={StyleSheet.absoluteFill}
        width={Math.max(width, 1280)}
      />
      <LinearGradient
        colors={gradientFrom(background, [0.35, 0.4, 0.85, 1])}
        style={StyleSheet.absoluteFill}
      />
      <EventDetails
        dateSize={Style.FONT_SIZE_SMALL}
        event={event}
        titleSize={isTablet ? Style.FONT_SIZE_BIGGER : Style.FONT_SIZE_BIG}
      />
      <Countdown key={startDate} startDate={startDate} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  hero: {
    minHeight: isTablet ? 520 : 440,
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
    gap: Style.GUTTER,
    paddingHorizontal: Style.CONTENT_PADDING,
    paddingTop: Style.SCREEN_PADDING_TOP,
    paddingBottom: Style.GUTTER_SMALL,
  },
});
