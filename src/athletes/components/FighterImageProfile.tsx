import { StyleSheet, View } from 'react-native';
import { gradientFrom } from '#/lib/colors/gradientFrom';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { LinearGradient } from '#/platform/gradient';
import { LeftToRight } from '#/platform/textDirection/LeftToRight';
import { Images } from '#/theme/images/Images';
import { useBackgroundColor } from '#/theme/useBackgroundColor';
import { CORNER_COLORS } from './metrics';
import { PlaceholderImage } from './PlaceholderImage';

interface FighterImageProfileProps {
  /** The red corner's photo. */
  image1?: string;
  image2?: string;
  portraitWidth: number;
  /** The space between the portraits. */
  gap: number;
  /** The space above the portraits. */
  top: number;
  /** Includes `top`. The portraits fade out towards this height. */
  height: number;
}

const { red, blue } = CORNER_COLORS;
const GLOW = [
  hexToRGBA(red, 0.6),
  hexToRGBA(red, 0.04),
  hexToRGBA(blue, 0.04),
  hexToRGBA(blue, 0.6),
] as const;
export const PORTRAIT_ASPECT_RATIO = 0.6;
const REQUESTED_HEIGHT = 800;

/** The backdrop of a fight: both fighters in the light of their corners. Fills its parent's width. */
export function FighterImageProfile(props: FighterImageProfileProps) {
  const { image1, image2, portraitWidth, gap, top, height } = props;
  const background = useBackgroundColor();
  const size = { width: portraitWidth, height: portraitWidth / PORTRAIT_ASPECT_RATIO };
  return (
    <View pointerEvents="none" style={[styles.layer, { height }]}>
      <LinearGradient
        colors={GLOW}
        end={{ x: 1, y: 0 }}
        locations={[0, 0.48, 0.52, 1]}
        start={{ x: 0, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
      <LeftToRight style={[styles.portraits, { gap, marginTop: top }]}>
        <PlaceholderImage
          containerStyle={size}
          placeholder={Images.profilePlaceholderRed}
          requestedImageHeight={REQUESTED_HEIGHT}
          source={image1}
        />
        <PlaceholderImage
          containerStyle={size}
          placeholder={Images.profilePlaceholderBlue}
          requestedImageHeight={REQUESTED_HEIGHT}
          source={image2}
        />
      </LeftToRight>
      <LinearGradient colors={gradientFrom(background, [0, 0.35, 0.8, 1])} style={styles.fade} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  portraits: { flexDirection: 'row', justifyContent: 'center' },
  fade: { position: 'absolute', left: 0, right: 0, bottom: -1, height: '50%' },
});
