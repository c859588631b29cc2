import { StyleSheet } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { SectionEvents } from '#/analytics/events';
import { TestIDs } from '#/base/TestIDs';
import type { HeroRecord } from '#/content/types';
import type { AdConfig } from '#/player/video/types';
import { Style } from '#/theme/Style';
import { CardStyleHero } from '#/uikit/hero/CardStyleHero';
import { ClippingView, InnerBorder } from '../cards/pieces/CardBorder';
import { getButtonCtaTrackingData, HERO_BUCKET_ID, toCtaData } from './cta';
import { useButtonCTAProps } from './useButtonCTAProps';

export interface HeroCardProps {
  data: HeroRecord;
  componentId: string;
  adConfig?: AdConfig;
  heroWidth: number;
  itemIndex: number;
  scrollX?: SharedValue<number>;
}

/** A card-style hero, which flattens as it moves off centre. */
export function HeroCard({
  data,
  componentId,
  adConfig,
  heroWidth,
  itemIndex,
  scrollX,
}: HeroCardProps) {
  const cta = toCtaData(data.primaryButton);
  const button = useButtonCTAProps({
    adConfig,
    componentId,
    data: cta,
    testID: TestIDs.HERO_PRIMARY_BUTTON,
    trackingData: {
      ...getButtonCtaTrackingData(cta),
      bucketId: HERO_BUCKET_ID,
      gridPosition: itemIndex,
      name: SectionEvents.CTA_PRIMARY,
    },
  });
  const flattening = useAnimatedStyle(() => {
    if (!scrollX) return {};
    const offsets = [itemIndex - 1, itemIndex, itemIndex + 1].map(index => index * heroWidth);
    const scaleY = interpolate(scrollX.get(), offsets, [0.9, 1, 0.9], Extrapolation.CLAMP);
    return { transform: [{ scaleY }] };
  });
  return (
    <Animated.View key={heroWidth} style={[styles.frame, { width: heroWidth }, flattening]}>
      <ClippingView style={styles.card}>
        <CardStyleHero
          {...data}
          ctaText={button?.text}
          key={data.heroId}
          onClick={button?.createOnPress()}
          testID={button?.testID}
          unifiedImageDimensions
          withBorder={false}
        />
        <InnerBorder pointerEvents="none" />
      </ClippingView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: {
    justifyContent: 'center',
    paddingTop: Style.GUTTER_BIGGER,
    paddingHorizontal: Style.CARD_GAP,
    overflow: 'hidden',
  },
  card: { width: '100%' },
});
