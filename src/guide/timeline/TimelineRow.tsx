import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useObservable } from '#/lib/useObservable';
import { device } from '#/platform/device';
import { EPG_CHANNEL_HEIGHT, EPG_PROGRAMME_SPACING, EPG_TIMESLOT_WIDTH } from '../guideSizes';
import { isInDvrWindow } from '../openProgramme';
import { EPGOfflineCard, EPGProgramme } from './EPGProgramme';
import { buildCells, findFirst, toDuration, toWidth } from './geometry';
import { useTimeline } from './TimelineContext';
import type { EPGGridItem, EPGGridSection, Period } from './types';
import { useRange } from './useRange';

interface TimelineRowProps {
  rowKey: string;
  index: number;
  section: EPGGridSection;
  top: number;
  period: Period;
  loaded?: Period;
  viewWidth: number;
  now: number;
}

/** Points mounted on each side of the view. Phones scroll without waiting for the JS thread. */
const OVERSCAN = device.isBrowser ? 60 : 480;
/** Programmes start on the half hour, so equal margins would mount a whole column in one frame. */
const getStagger = (index: number) => (index * 47) % EPG_TIMESLOT_WIDTH;

function getPhase({ start, end }: EPGGridItem, now: number) {
  if (now >= end * 1000) return 'ended';
  return now > start * 1000 ? 'running' : 'upcoming';
}

/** One channel's cells, of which only those near the view are mounted. */
export const TimelineRow = memo(function TimelineRow({
  rowKey,
  index,
  section,
  top,
  period,
  loaded,
  viewWidth,
  now,
}: TimelineRowProps) {
  const { config, focusRequest, viewTime } = useTimeline();
  const cells = useMemo(() => buildCells(section.items, period, loaded), [section, period, loaded]);
  const [first, end] = useRange(viewTime, time => {
    const margin = toDuration(OVERSCAN + getStagger(index));
    const viewEnd = time + toDuration(viewWidth);
    const firstAfter = (limit: number) => findFirst(cells, ({ to }) => to > limit);
    // At least one more on each side, for a screen reader to move on to.
    return [
      Math.min(firstAfter(time - margin), firstAfter(time) - 1),
      Math.max(firstAfter(viewEnd + margin), firstAfter(viewEnd) + 1) + 1,
    ];
  });
  const focusTime = useObservable(focusRequest, request =>
    request?.rowKey === rowKey ? request.time : undefined,
  );

  return (
    <View style={[styles.row, { top: top + EPG_PROGRAMME_SPACING }]}>
      {cells.slice(first, end).map(({ from, to, item }) => {
        const box = { time: from, left: toWidth(from - period.from), width: toWidth(to - from) };
        if (!item) return <EPGOfflineCard key={to} {...box} />;
        const phase = getPhase(item, now);
        return (
          <EPGProgramme
            key={to}
            {...box}
            channelName={section.name}
            isFocusRequested={focusTime === from}
            isLocked={section.isLocked}
            item={item}
            phase={phase}
            rowKey={rowKey}
            showPlayIcon={
              config.showPlayIcon || phase === 'running' || isInDvrWindow(item.start * 1000, now)
            }
          />
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: EPG_CHANNEL_HEIGHT - 2 * EPG_PROGRAMME_SPACING,
    // Shows where programmes are still loading.
    backgroundColor: 'rgba(255, 255, 255, 0.035)',
  },
});
