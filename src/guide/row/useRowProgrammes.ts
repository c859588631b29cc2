import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import { ONE_MINUTE } from '#/labels/dates/appDates';
import { sumArray } from '#/lib/arrays';
import { getMidnight } from '../calendarDays';
import { getOpeningWindow, getTimes } from '../getTimes';
import type { EPGChannelRecord } from '../types';
import { useOnForeground } from '../useOnForeground';

interface RowProgrammesOptions {
  channels: readonly EPGChannelRecord[];
  fetch(from: number, to: number): void;
  isSectionFetching: boolean;
  now: number;
}

/** Decides when a guide row requests programmes beyond those that came with its page. */
export function useRowProgrammes({
  channels,
  fetch,
  isSectionFetching,
  now,
}: RowProgrammesOptions) {
  /** A limited programme window is measured from this time. */
  const [feedDate, setFeedDate] = useState(now);
  const requested = useRef({ days: false, history: false });

  const fetchDays = () => {
    const { from, to } = getOpeningWindow();
    requested.current.days = true;
    fetch(from, to);
  };
  const fetchHistory = () => {
    const times = getTimes(true);
    requested.current.history = true;
    fetch(times.from, times.now);
  };
  const refresh = () => {
    setFeedDate(Date.now());
    fetchDays();
  };

  useOnForeground(refresh);
  useDidUpdateEffect(() => {
    // The guide was out of sight at midnight, and may have nothing left to show.
    if (now - getMidnight(now) >= ONE_MINUTE) return refresh();
    // All phones that show a guide at midnight would send their request in the same second.
    const timer = setTimeout(refresh, Math.random() * ONE_MINUTE);
    return () => clearTimeout(timer);
  }, [getMidnight(now)]);
  useDidUpdateEffect(() => {
    if (isSectionFetching) requested.current.history = false;
  }, [isSectionFetching]);

  const channelCount = channels.length;
  const programmeCount = sumArray(channels.map(({ programmes }) => programmes?.length ?? 0));
  const previous = useRef<{ channelCount: number; programmeCount: number }>(undefined);
  const fillIn = useEffectEvent(() => {
    const before = previous.current;
    previous.current = { channelCount, programmeCount };
    if (!before) {
      if (!channelCount) fetchDays();
      return;
    }
    // New channels come with the page's short window only, and so do channels that another row
    // has stored again.
    if (channelCount <= before.channelCount && programmeCount >= before.programmeCount) return;
    if (requested.current.days) fetchDays();
    else if (requested.current.history) fetchHistory();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: compares these with their last values.
  useEffect(() => fillIn(), [channelCount, programmeCount]);

  return {
    feedDate,
    refresh,
    onHistoryPeriodAppear: () => {
      if (!requested.current.history) fetchHistory();
    },
    onWindowThresholdReached: () => {
      if (!requested.current.days) refresh();
    },
  };
}
