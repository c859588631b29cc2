import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { LeanView } from '#/platform/leanViews';
import { ScrollFollower } from '#/platform/stickyScroll';
import { Style } from '#/theme/Style';
import { customisation } from '../customisation';
import { EPG_SIDEBAR_SEPARATOR_WIDTH, EPG_TIMEBAR_HEIGHT, EPG_TIMESLOT_WIDTH } from '../guideSizes';
import { formatTime } from './formatTime';
import { SLOT_DURATION, toWidth } from './geometry';
import { renderGridText } from './renderGridText';
import { useTimeline } from './TimelineContext';
import type { Period } from './types';
import { useDeferredStep } from './useDeferredStep';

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
      {renderGridText({
        room: EPG_TIMESLOT_WIDTH,
        fontFamily,
        style: styles.label,
        variant: isSmall && styles.small,
        children: formatTime(language, time),
      })}
    </LeanView>
  );
});

/** The half-hour labels. Each is its slot's instant, so they stay right when the clocks change. */
export function EPGTimebar({ period, now, viewWidth, range }: EPGTimebarProps) {
  const { config, link, viewTime } = useTimeline();
  const count = Math.ceil((period.to - period.from) / SLOT_DURATION);
  const viewStart = useDeferredStep(viewTime, SLOT_DURATION) * SLOT_DURATION;
  const index = Math.floor((viewStart - period.from) / SLOT_DURATION);
  const inView = Math.ceil(viewWidth / EPG_TIMESLOT_WIDTH);
  const first = Math.max(index - OVERSCAN_SLOTS, 0);
  const end = Math.min(index + inView + OVERSCAN_SLOTS, count);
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
