import { useRef } from 'react';
import { ONE_HOUR } from '#/labels/dates/appDates';
import { toDuration } from '../timeline/geometry';
import { Timeline } from '../timeline/Timeline';
import type {
  EPGGridCategory,
  EPGGridConfig,
  EPGGridItem,
  EPGGridSection,
  Period,
} from '../timeline/types';
import { NOW_LEAD } from '../timeline/useTimelineScroll';

export interface EPGGridData {
  categories: EPGGridCategory[];
  config: EPGGridConfig;
  /** Seconds. */
  periodStart: number;
  periodEnd: number;
  sections: EPGGridSection[];
}

interface EPGGridViewProps {
  gridData: EPGGridData;
  now: number;
  onItemPressed(item: EPGGridItem): void;
  onChannelPressed(section: EPGGridSection): void;
  onChannelLongPressed(section: EPGGridSection): void;
  /** The user has scrolled back from the present. */
  onHistoryPeriodAppear(): void;
  /** The view is approaching the end of the programmes given. */
  onWindowThresholdReached(): void;
}

/** Longer than most programmes, because the channels' last ones end at different times. */
const THRESHOLD = 4 * ONE_HOUR;

const getLastEnd = (sections: readonly EPGGridSection[]): number =>
  1000 * Math.max(0, ...sections.map(({ end }) => end));

/** The grid of a guide row. Each scroll milestone is reported when the view crosses it. */
export function EPGGridView({
  gridData: { categories, config, periodStart, periodEnd, sections },
  now,
  onItemPressed,
  onChannelPressed,
  onChannelLongPressed,
  onHistoryPeriodAppear,
  onWindowThresholdReached,
}: EPGGridViewProps) {
  const threshold = Math.min(getLastEnd(sections), periodEnd * 1000) - THRESHOLD;
  const crossed = useRef({ history: false, threshold: false });
  const onViewChange = ({ from, to }: Period) => {
    const before = crossed.current;
    const after = { history: from < now - NOW_LEAD - toDuration(10), threshold: to >= threshold };
    crossed.current = after;
    if (after.history && !before.history) onHistoryPeriodAppear();
    if (after.threshold && !before.threshold) onWindowThresholdReached();
  };
  return (
    <Timeline
      categories={categories}
      config={config}
      from={periodStart * 1000}
      key={config.language}
      now={now}
      onChannelLongPress={onChannelLongPressed}
      onChannelPress={onChannelPressed}
      onItemPress={onItemPressed}
      onViewChange={onViewChange}
      returnsFromPast
      sections={sections}
      to={periodEnd * 1000}
    />
  );
}
