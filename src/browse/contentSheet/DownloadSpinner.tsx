import Animated from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { getSpinStyle } from '#/components/animations/getSpinStyle';
import { Style } from '#/theme/Style';
import { SHEET_ICON_SIZE } from './SheetButton';

const THICKNESS = 2;
const RADIUS = (SHEET_ICON_SIZE - THICKNESS) / 2;
const ARC_FRACTION = 0.8;
const LENGTH = 2 * Math.PI * RADIUS;

/** A spinner shown while a download request is pending. */
export function DownloadSpinner() {
  return (
    <Animated.View style={getSpinStyle()}>
      <Svg width={SHEET_ICON_SIZE} height={SHEET_ICON_SIZE}>
        <Circle
          cx={SHEET_ICON_SIZE / 2}
          cy={SHEET_ICON_SIZE / 2}
          r={RADIUS}
          fill="none"
          stroke={Style.WHITE_COLOR}
          strokeDasharray={[LENGTH * ARC_FRACTION, LENGTH]}
          strokeWidth={THICKNESS}
        />
      </Svg>
    </Animated.View>
  );
}
