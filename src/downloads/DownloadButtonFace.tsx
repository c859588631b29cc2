import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { getSpinStyle } from '#/components/animations/getSpinStyle';
import { Icon } from '#/components/images/Icon';
import { DownloadStates } from './types';

interface RingProps {
  size: number;
  color: string;
  /** From 0 to 1. */
  progress: number;
}

interface DownloadButtonFaceProps extends RingProps {
  state?: DownloadStates;
  isLoading: boolean;
  iconSize: number;
}

const THICKNESS = 2;
/** A download that has just started shows a sliver. */
const MIN_PROGRESS = 0.03;
const SPINNER_ARC = 0.8;
const TRACK_OPACITY = 0.25;
const STOP_SCALE = 0.3;
const PAUSED_ICON_SCALE = 0.6;

function ProgressRing({ size, color, progress }: RingProps) {
  const r = (size - THICKNESS) / 2;
  const length = 2 * Math.PI * r;
  const circle = { cx: size / 2, cy: size / 2, r, fill: 'none', stroke: color };
  return (
    <View style={styles.ring}>
      <Svg height={size} width={size}>
        <Circle {...circle} strokeOpacity={TRACK_OPACITY} strokeWidth={THICKNESS} />
        <Circle
          {...circle}
          strokeDasharray={[length * Math.max(progress, MIN_PROGRESS), length]}
          strokeWidth={THICKNESS}
        />
      </Svg>
    </View>
  );
}

/** The download button's icon for each state. */
export function DownloadButtonFace({
  state,
  isLoading,
  iconSize,
  ...ring
}: DownloadButtonFaceProps) {
  const { color, size } = ring;
  if (state === DownloadStates.DOWNLOADING || state === DownloadStates.PAUSED) {
    const side = size * (state === DownloadStates.PAUSED ? PAUSED_ICON_SCALE : STOP_SCALE);
    return (
      <View>
        <ProgressRing {...ring} />
        <View style={styles.centre}>
          {state === DownloadStates.PAUSED ? (
            <Icon fill={color} height={side} icon="DownloadIcon" width={side} />
          ) : (
            <View style={{ width: side, height: side, backgroundColor: color }} />
          )}
        </View>
      </View>
    );
  }
  if (state !== DownloadStates.DOWNLOADED && isLoading) {
    return (
      <Animated.View style={getSpinStyle()}>
        <ProgressRing {...ring} progress={SPINNER_ARC} />
      </Animated.View>
    );
  }
  const icon = state === DownloadStates.DOWNLOADED ? 'DownloadedIcon' : 'DownloadIcon';
  return <Icon fill={color} height={iconSize} icon={icon} width={iconSize} />;
}

const styles = StyleSheet.create({
  // The arc starts at the top.
  ring: { transform: [{ rotate: '-90deg' }] },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
