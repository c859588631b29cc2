import { StyleSheet } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { VerticalAlignment } from '#/content/pageVocabulary';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { LinearGradient } from '#/platform/gradient';
import { textDirection } from '#/platform/textDirection';
import { useBackgroundColor } from '#/theme/useBackgroundColor';

interface HeroScrimProps {
  color?: string;
  alignmentVertical?: string;
}

const TOP = { x: 0, y: 0 };
const BOTTOM = { x: 0, y: 1 };

/** Darkens the image behind the text to keep it readable. */
export function HeroScrim({ color, alignmentVertical }: HeroScrimProps) {
  const background = useBackgroundColor();
  const tone = (opacity: number) => hexToRGBA(color ?? background, opacity);
  const isAtTop = alignmentVertical === VerticalAlignment.TOP;
  const { isRTL } = textDirection;
  return (
    <>
      <LinearGradient
        colors={[tone(0), tone(0.45), tone(0.9)]}
        end={isAtTop ? TOP : BOTTOM}
        locations={[0.25, 0.6, 1]}
        pointerEvents="none"
        start={isAtTop ? BOTTOM : TOP}
        style={StyleSheet.absoluteFill}
      />
      {isTablet && (
        <LinearGradient
          colors={[tone(0.7), tone(0)]}
          end={{ x: isRTL ? 0.35 : 0.65, y: 0 }}
          pointerEvents="none"
          start={{ x: isRTL ? 1 : 0, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      )}
    </>
  );
}
