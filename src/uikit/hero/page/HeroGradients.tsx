import { StyleSheet } from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import { gradientFrom } from '#/lib/colors/gradientFrom';
import { parseColor } from '#/lib/colors/parseColor';
import { LinearGradient } from '#/platform/gradient';
import { useTheme } from '../../theme/ThemeProvider';
import { Direction, Viewport } from '../../theme/vocabulary';

interface HeroGradientsProps {
  /** The viewports that show the gradients. */
  viewports?: readonly Viewport[];
  testID?: string;
}

const WIDE_VIEWPORTS = [Viewport.TV, Viewport.DESKTOP];
const LEFT = { x: 0, y: 0 };
const RIGHT = { x: 1, y: 0 };

/** Two fades that keep the hero's text readable: towards the start edge and towards the bottom. */
export function HeroGradients({ viewports = WIDE_VIEWPORTS, testID }: HeroGradientsProps) {
  const { viewport, direction, colors } = useTheme();
  if (!viewports.includes(viewport)) return null;
  const color =
    colors.background && parseColor(colors.background) ? colors.background : Colors.BLACK;
  const isRTL = direction === Direction.RTL;
  return (
    <>
      <LinearGradient
        colors={gradientFrom(color, [0, 0.06, 0.2, 0.4, 0.54, 0.74, 0.8])}
        end={isRTL ? RIGHT : LEFT}
        locations={[0, 0.29, 0.44, 0.55, 0.64, 0.88, 1]}
        start={isRTL ? LEFT : RIGHT}
        style={StyleSheet.absoluteFill}
        testID={testID && `${testID}-text-gradient`}
      />
      <LinearGradient
        colors={gradientFrom(color, [0, 0.06, 0.15, 0.28, 0.43, 0.7, 1])}
        locations={[0.5, 0.62, 0.68, 0.74, 0.79, 0.88, 1]}
        style={StyleSheet.absoluteFill}
        testID={testID && `${testID}-vertical-gradient`}
      />
    </>
  );
}
