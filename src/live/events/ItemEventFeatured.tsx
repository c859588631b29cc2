import { StyleSheet, useWindowDimensions } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { ProgressiveImage } from '#/components/images/ProgressiveImage';
import { Touchable } from '#/components/Touchable';
import type { ContentItem } from '#/content/types';
import { gradientFrom } from '#/lib/colors/gradientFrom';
import { LinearGradient } from '#/platform/gradient';
import { Countdown } from '#/player/view/Countdown';
import { Images } from '#/theme/images/Images';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';
import { EventDetails } from './EventDetails';

interface ItemEventFeaturedProps {
  event: ContentItem;
  onPress: (event: ContentItem) => void;
}

export function ItemEventFeatured({ event, onPress }: ItemEventFeaturedProps) {
  const { startDate, thumbnailUrl } = event;
  const background = useBackgroundColor();
  const { width } = useWindowDimensions();
  // A phone's hero is nearly square, which would cut the faces off wide artwork.
  const artwork = isTablet ? StyleSheet.absoluteFill : styles.artwork;
  const minHeight = isTablet
    ? TABLET_HEIGHT
    : Style.NAVI_BAR_HEIGHT + (width * 9) / 16 + TEXT_HEIGHT;
  return (
    <Touchable
      activeOpacity={0.8}
      onPress={() => onPress(event)}
      style={[styles.hero, { minHeight }]}
    >
      <ProgressiveImage
        placeholder={Images.videoPlaceholder}
        source={{ uri: thumbnailUrl }}
        style={artwork}
        width={Math.max(width, 1280)}
      />
      <LinearGradient
        colors={gradientFrom(background, isTablet ? [0.35, 0.4, 0.85, 1] : [0.2, 0, 0.1, 1])}
        style={artwork}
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

const TABLET_HEIGHT = 520;
/** Below a phone's artwork: the title, the start and the countdown. */
const TEXT_HEIGHT = 140;

const styles = StyleSheet.create({
  artwork: {
    position: 'absolute',
    top: Style.NAVI_BAR_HEIGHT,
    start: 0,
    end: 0,
    aspectRatio: 16 / 9,
  },
  hero: {
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
    gap: Style.GUTTER,
    paddingHorizontal: Style.CONTENT_PADDING,
    paddingTop: Style.SCREEN_PADDING_TOP,
    paddingBottom: Style.GUTTER_SMALL,
  },
});
