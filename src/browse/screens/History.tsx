import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { ContentSection, Endpoints } from '#/content/vocabulary';
import { LABELS } from '#/labels/LABELS';
import { Screens } from '#/navigation/Screens';
import { Style } from '#/theme/Style';
import { SectionList } from '../rows/SectionList';

function HistoryPage({ componentId }: { componentId: string }) {
  return (
    <SectionList
      adConfig={{ iuLevelFour: Screens.HISTORY }}
      componentId={componentId}
      enableRefresh
      endpoint={Endpoints.HISTORY}
      noResults={{
        // History is filled by watching, so Retry wouldn't help.
        action: undefined,
        title: LABELS.noResultsHistory,
        description: LABELS.noResultsHistoryDescription,
        icon: 'History',
      }}
      resultPerPage={Style.RESULTS_PER_BUCKET}
      section={ContentSection.HISTORY}
    />
  );
}

export const History = withScreenWrapper(HistoryPage, {
  testID: TestIDs.HISTORY_SCREEN,
  topbarOpaque: true,
});
