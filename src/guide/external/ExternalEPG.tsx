import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from '#/base/store';
import type { ContentId } from '#/content/types';
import { LABELS } from '#/labels/LABELS';
import { getMidnight } from '../calendarDays';
import { useNow } from '../useNow';
import { ExternalEPGActions } from './actions';
import { ExternalEPGHeader } from './ExternalEPGHeader';
import { ProgrammeCardList } from './ProgrammeCardList';
import { ExternalEPGSelectors } from './selectors';
import { filterAndSort, getTabWindow } from './tabWindows';
import { ExternalEPGTabs } from './types';
import { withSectionTitles } from './withSectionTitles';

const PAGE_SIZE = 25;
const NO_RESULTS = {
  title: LABELS.noResultsExternalEPG,
  description: LABELS.noResultsExternalEPGDescription,
};

/** The schedule of an external feed, for a live event that belongs to no channel. */
export function ExternalEPG({ epgId }: { epgId: ContentId }) {
  const dispatch = useDispatch<AppDispatch>();
  const [tab, setTab] = useState<ExternalEPGTabs>(ExternalEPGTabs.TODAY);
  const state = useSelector(ExternalEPGSelectors.getState);
  const items = useSelector(ExternalEPGSelectors.getData);
  const now = useNow();
  const today = getMidnight(now);
  const { fromTs, toTs, lastSeen } = state;

  const fetch = () => {
    const query = { ...getTabWindow(tab, Date.now()), epgId, rpp: PAGE_SIZE };
    dispatch(ExternalEPGActions.fetchRequest(query));
  };
  const fetchNext = () => {
    if (!state.canFetchMore || state.isFetchingNext) return;
    const query = { fromTs, toTs, lastSeen, epgId, rpp: PAGE_SIZE };
    dispatch(ExternalEPGActions.fetchNextPageRequest(query));
  };
  const fetchFirstPage = useEffectEvent(fetch);
  // Before paint, so that the previous window's items never show.
  // biome-ignore lint/correctness/useExhaustiveDependencies: these define the window.
  useLayoutEffect(() => fetchFirstPage(), [tab, epgId, today]);

  const isToday = tab === ExternalEPGTabs.TODAY;
  const rows = filterAndSort(items, isToday, fromTs, toTs).map(item => ({
    id: `${item.id}.${item.startTime}`,
    isLive: item.startTime <= now && now < item.startTime + item.duration * 1000,
    showDate: getMidnight(item.startTime) !== today,
    startTime: item.startTime,
    thumbnailImage: item.thumbnailImage,
    title: item.title,
  }));
  return (
    <View style={styles.panel}>
      <ExternalEPGHeader activeTab={tab} handleTabPress={setTab} />
      <ProgrammeCardList
        cards={withSectionTitles(rows, () => isToday)}
        isFetching={state.isFetching}
        key={tab}
        noResults={NO_RESULTS}
        onEndReached={fetchNext}
        onRetry={state.error ? fetch : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({ panel: { flex: 1 } });
