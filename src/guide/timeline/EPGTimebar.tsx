import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { LeanView } from '#/platform/leanViews';
import { ScrollFollower } from '#/platform/stickyScroll';
import { Style } from '#/theme/Style';
import { customisation } from '../customisation';
import { EPG_SIDEBAR_SEPARATOR_WIDTH, EPG_TIMEBAR_HEIGHT, EPG_TIMESLOT_WIDTH } from '../guideSizes';
import { formatTime } from './formatTime';
import { GridText } from './GridText';
import { SLOT_DURATION, toWidth } from './geometry';
import { useTimeline } from './TimelineContext';
import type { Period } from './types';
import { useRange } from './useRange';

interface EPGTimebarProps {
  period: Period;
  now: number;
  viewWidth: number;
  /** The timeline's largest scroll offset. */
  range: number;
}

const OVERSCAN_SLOTS = 4;
const DOT_SIZE = 7;

const Slot = memo(function Slot({ time, left }: { time: number; left: number }) {
  const {
    language,
    theme: { fonts },
  } = useTimeline().config;
  const isSmall = customisation.smallTimebar;
  const fontFamily = isSmall ? fonts.tertiaryFontName : fonts.secondaryFontName;
  return (
    <LeanView
      frame={{ left }}
      styles={[styles.slot, !isSmall && styles.ruled]}
      testID="epgTimeSlot"
    >
      <GridText
        alwaysFits
        fontFamily={fontFamily}
        style={styles.label}
        variant={isSmall && styles.small}
      >
        {formatTime(language, time)}
      </GridText>
    </LeanView>
  );
});

/** The half-hour labels. Each is its slot's instant, so they stay right when the clocks change. */
export function EPGTimebar({ period, now, viewWidth, range }: EPGTimebarProps) {
  const { config, link, motion } = useTimeline();
  const count = Math.ceil((period.to - period.from) / SLOT_DURATION);
  const [first, end] = useRange(motion.slotTime, time => {
    const index = Math.floor((time - period.from) / SLOT_DURATION);
    const inView = Math.ceil(viewWidth / EPG_TIMESLOT_WIDTH);
    return [index - OVERSCAN_SLOTS, Math.min(index + inView + OVERSCAN_SLOTS, count)];
  });
  const times = Array.from(
    { length: end - first },
    (_, index) => period.from + (first + index) * SLOT_DURATION,
  );
  const left = toWidth(now - period.from);
  const backgroundColor = config.theme.colors.liveNow;
  return (
    // Every cell announces its own times.
    <View aria-hidden style={styles.bar}>
      <ScrollFollower
        link={link}
        range={range}
        style={[styles.track, { width: count * EPG_TIMESLOT_WIDTH }]}
      >
        {times.map(time => (
          <Slot key={time} left={toWidth(time - period.from)} time={time} />
        ))}
        {customisation.longLiveIndicator && (
          <View style={[styles.line, { left, backgroundColor }]} />
        )}
        <View style={[styles.dot, { left: left - (DOT_SIZE - 1) / 2, backgroundColor }]} />
      </ScrollFollower>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flex: 1, height: EPG_TIMEBAR_HEIGHT, overflow: 'hidden' },
  track: { position: 'absolute', top: 0, bottom: 0, left: EPG_SIDEBAR_SEPARATOR_WIDTH },
  slot: { position: 'absolute', bottom: 0, height: 28, alignItems: 'flex-start' },
  ruled: {
    paddingLeft: 9,
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: 'rgba(255, 255, 255, 0.3)',
  },
  label: { color: 'rgba(255, 255, 255, 0.8)', fontSize: Style.FONT_SIZE_SMALL, lineHeight: 20 },
  small: { fontSize: Style.FONT_SIZE_SMALLEST },
  line: { position: 'absolute', top: 0, bottom: 0, width: 1 },
  dot: {
    position: 'absolute',
    bottom: 0,
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
  },
});
