import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { LiveEventActions } from '#/flows/liveEvent/actions';
import { LiveEventSelectors } from '#/flows/liveEvent/selectors';
import { LABELS } from '#/labels/LABELS';
import { Screens } from '#/navigation/Screens';
import { Style } from '#/theme/Style';
import { getEmptyState } from '../getEmptyState';
import { SectionListPure } from '../rows/SectionListPure';

const rpp = Style.RESULTS_PER_BUCKET;

function LivePage({ componentId }: { componentId: string }) {
  const dispatch = useDispatch<AppDispatch>();
  const bucket = useSelector(LiveEventSelectors.getBucket);
  const { error, isFetching, isFetchingNext, paging } = bucket;
  const nextPage = (paging.page ?? 0) + 1;
  return (
    <SectionListPure
      adConfig={{ iuLevelFour: Screens.LIVE }}
      buckets={[bucket]}
      componentId={componentId}
      enableRefresh
      fetch={() => dispatch(LiveEventActions.fetchRequest({ rpp }))}
      fetchNext={() => dispatch(LiveEventActions.fetchNextPageRequest({ p: nextPage, rpp }))}
      isFetching={isFetching}
      isFetchingNext={isFetchingNext}
      noResults={getEmptyState(error, {
        title: LABELS.noResultsLive,
        description: LABELS.noResultsLiveDescription,
        icon: 'TV',
      })}
    />
  );
}

/** Lists everything that is live now. */
export const Live = withScreenWrapper(LivePage, {
  testID: TestIDs.LIVE_SCREEN,
  topbarOpaque: true,
});
