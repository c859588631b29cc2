import { StyleSheet, View } from 'react-native';
import { CarouselEvents } from '#/analytics/events';
import { HorizontalAlignment } from '#/content/pageVocabulary';
import { convertAlignmentToFlex } from '#/theme/deviceLayout';
import { ButtonCTA, CTAButtonTypes } from '../heroes/ButtonCTA';
import type { CtaData } from '../heroes/cta';
import { BannerDescription } from './BannerDescription';
import { BannerTitle } from './BannerTitle';

interface FeaturedBannerProps {
  bucketId: string;
  componentId: string;
  title?: string;
  description?: string;
  primaryCta?: CtaData;
  secondaryCta?: CtaData;
  /** A `HorizontalAlignment` value. */
  textAlign?: string;
}

/** The header of a featured row: title, description and buttons. */
export function FeaturedBanner({
  bucketId,
  componentId,
  title,
  description,
  primaryCta,
  secondaryCta,
  textAlign = HorizontalAlignment.LEFT,
}: FeaturedBannerProps) {
  return (
    <View style={[styles.banner, { alignItems: convertAlignmentToFlex(textAlign) }]}>
      <BannerTitle textAlign={textAlign} title={title} />
      {!!description && <BannerDescription description={description} textAlign={textAlign} />}
      <ButtonCTA
        componentId={componentId}
        data={primaryCta}
        style={styles.button}
        trackingData={{ name: CarouselEvents.CTA_PRIMARY, bucketId }}
        type={CTAButtonTypes.primary}
      />
      <ButtonCTA
        componentId={componentId}
        data={secondaryCta}
        style={styles.button}
        trackingData={{ name: CarouselEvents.CTA_SECONDARY, bucketId }}
        type={CTAButtonTypes.secondary}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { alignSelf: 'stretch', justifyContent: 'center' },
  button: { marginHorizontal: 0 },
});
