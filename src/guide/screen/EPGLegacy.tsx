import { type Ref, useEffectEvent, useImperativeHandle, useLayoutEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { ErrorState } from '#/components/ErrorState';
import { Loader } from '#/components/Loader';
import { NoResults } from '#/components/NoResults';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import { LABELS } from '#/labels/LABELS';
import { useStableCallback } from '#/lib/useStableCallback';
import { customisation } from '../customisation';
import { getTimes } from '../getTimes';
import { EPG_CHANNEL_ROW_MARGIN } from '../guideSizes';
import { toGridSection, transformToSelectedProgramme } from '../timeline/gridData';
import { Timeline } from '../timeline/Timeline';
import type { EPGGridItem, Period } from '../timeline/types';
import { useGridConfig } from '../timeline/useGridConfig';
import type { EPGChannelRecord, SelectedProgramme } from '../types';
import { useNow } from '../useNow';
import { useOnForeground } from '../useOnForeground';
import { DayRequests, type FetchProgrammes } from './DayRequests';

export interface EPGLegacyRef {
  refresh(): void;
}

interface EPGLegacyProps {
  channels: readonly EPGChannelRecord[];
  componentId: string;
  fetch: FetchProgrammes;
  /** The windows that the channels' programmes were fetched for. */
  loaded: readonly Period[];
  isFetching: boolean;
  hasFailed: boolean;
  onProgrammePress(programme: SelectedProgramme): void;
  ref?: Ref<EPGLegacyRef>;
}

/** The guide screen's grid, which requests programmes day by day as the user scrolls. */
export function EPGLegacy({
  channels,
  componentId,
  fetch,
  loaded,
  isFetching,
  hasFailed,
  onProgrammePress,
  ref,
}: EPGLegacyProps) {
  const now = useNow(componentId);
  const config = useGridConfig(false);
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const fetchProgrammes = useStableCallback(fetch);
  const [days] = useState(() => new DayRequests(fetchProgrammes));
  const hasProgrammes = channels.length > 0 && loaded.some(({ to }) => to > now);

  // The loader replaces the timeline, which then opens at the present again.
  const refresh = () => days.refresh();
  const open = useEffectEvent(() => days.open(channels.length ? loaded : [], hasFailed));
  useLayoutEffect(() => open(), []);
  useOnForeground(refresh);
  useImperativeHandle(ref, () => ({ refresh }));
  useDidUpdateEffect(() => {
    if (!isOffline && hasFailed && !hasProgrammes) refresh();
  }, [isOffline]);

  const pressItem = (item: EPGGridItem) => {
    const channel = channels.find(({ channelId }) => channelId === item.sectionId);
    if (channel) onProgrammePress(transformToSelectedProgramme(item, channel));
  };
  const sections = channels.map(channel => toGridSection(channel));

  if (isFetching) return <Loader />;
  if (hasFailed && !hasProgrammes) return <ErrorState icon="epg" onRetry={refresh} />;
  if (!channels.length) {
    return (
      <NoResults
        action={refresh}
        description={LABELS.noEPGErrorDescription}
        icon="epg"
        title={LABELS.noEPGAvailable}
      />
    );
  }
  const { from, toTillMidnight } = getTimes(true, now);
  return (
    <Timeline
      config={config}
      from={from}
      key={config.language}
      loaded={loaded}
      now={now}
      onItemPress={pressItem}
      onViewChange={view => days.requestAround(view.from)}
      rowMargin={customisation.withRowSpacing ? EPG_CHANNEL_ROW_MARGIN : 0}
      sections={sections}
      to={toTillMidnight}
    />
  );
}
