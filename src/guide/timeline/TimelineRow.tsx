import { memo, useEffect, useMemo, useRef } from 'react';
import { StyleSheet, type ViewInstance } from 'react-native';
import { useObservable } from '#/lib/useObservable';
import { device } from '#/platform/device';
import { focus } from '#/platform/focus';
import { containedBox, LeanView } from '#/platform/leanViews';
import { EPG_CHANNEL_HEIGHT, EPG_PROGRAMME_SPACING } from '../guideSizes';
import { isInDvrWindow } from '../openProgramme';
import { EPGOfflineCard, EPGProgramme } from './EPGProgramme';
import { buildCells, findFirst, SLOT_DURATION, toDuration, toWidth } from './geometry';
import { useTimeline } from './TimelineContext';
import type { EPGGridItem, EPGGridSection, Period } from './types';
import { useDeferredStep } from './useDeferredStep';
import { useRange } from './useRange';

interface TimelineRowProps {
  rowKey: string;
  section: EPGGridSection;
  top: number;
  period: Period;
  loaded?: readonly Period[];
  viewWidth: number;
  now: number;
}

/** Points mounted on each side of the view. Phones scroll without waiting for the JS thread. */
const OVERSCAN = toDuration(device.isBrowser ? 0 : 480);
/** Only the texts of cells this near the view's left edge follow the scroll position. */
const STICKY_MARGIN = toDuration(device.isBrowser ? 40 : 360);

function getPhase({ start, end }: EPGGridItem, now: number) {
  if (now >= end * 1000) return 'ended';
  return now > start * 1000 ? 'running' : 'upcoming';
}

/** One channel's cells, of which only those near the view are mounted. */
export const TimelineRow = memo(function TimelineRow({
  rowKey,
  section,
  top,
  period,
  loaded,
  viewWidth,
  now,
}: TimelineRowProps) {
  const { config, focusRequest, motion, viewTime } = useTimeline();
  const cells = useMemo(() => buildCells(section.items, period, loaded), [section, period, loaded]);
  const viewStart = useDeferredStep(viewTime, SLOT_DURATION) * SLOT_DURATION;
  const viewEnd = viewStart + SLOT_DURATION + toDuration(viewWidth);
  const firstAfter = (limit: number) => findFirst(cells, ({ to }) => to > limit);
  // At least one more on each side, for a screen reader to move on to.
  const first = Math.max(Math.min(firstAfter(viewStart - OVERSCAN), firstAfter(viewStart) - 1), 0);
  const end = Math.max(firstAfter(viewEnd + OVERSCAN), firstAfter(viewEnd) + 1) + 1;
  const [firstSticky, stickyEnd] = useRange(motion.readingTime, time =>
    time === undefined
      ? [0, 0]
      : [
          findFirst(cells, ({ to }) => to > time - STICKY_MARGIN),
          findFirst(cells, ({ from }) => from > time + STICKY_MARGIN),
        ],
  );
  const edge = useObservable(motion.restingTime);
  const focusTime = useObservable(focusRequest, request =>
    request?.rowKey === rowKey ? request.time : undefined,
  );
  const requested = useRef<ViewInstance>(null);
  // Runs after every render, because the cell may mount later than the request.
  useEffect(() => {
    if (focusTime === undefined || !requested.current) return;
    focus.moveTo(requested.current);
    focusRequest.set(undefined);
  });

  return (
    <LeanView frame={{ top: top + EPG_PROGRAMME_SPACING }} styles={[styles.row, containedBox]}>
      {cells.slice(first, end).map(({ from, to, item }, offset) => {
        const box = {
          left: toWidth(from - period.from),
          width: toWidth(to - from),
          isSticky: first + offset >= firstSticky && first + offset < stickyEnd,
          passed: edge !== undefined && from < edge && edge < to ? toWidth(edge - from) : 0,
        };
        if (!item) return <EPGOfflineCard key={to} {...box} />;
        const phase = getPhase(item, now);
        return (
          <EPGProgramme
            key={to}
            {...box}
            channelName={section.name}
            isLocked={section.isLocked}
            item={item}
            phase={phase}
            ref={focusTime === from ? requested : undefined}
            rowKey={rowKey}
            time={from}
            showPlayIcon={
              config.showPlayIcon || phase === 'running' || isInDvrWindow(item.start * 1000, now)
            }
          />
        );
      })}
    </LeanView>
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
