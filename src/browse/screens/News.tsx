import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { ContentSection } from '#/content/vocabulary';
import { LABELS } from '#/labels/LABELS';
import { Style } from '#/theme/Style';
import { SectionList } from '../rows/SectionList';
import type { TabScreenProps } from './types';

function NewsPage({ componentId, tabIcon, tabIconName = 'NoNews' }: TabScreenProps) {
  return (
    <SectionList
      componentId={componentId}
      enableRefresh
      noResults={{
        title: LABELS.noResultsNews,
        description: LABELS.noResultsNewsDescription,
        icon: tabIconName,
        iconImageSource: tabIcon,
      }}
      resultPerPage={Style.RESULTS_PER_BUCKET}
      section={ContentSection.NEWS}
    />
  );
}

export const News = withScreenWrapper(NewsPage, {
  testID: TestIDs.NEWS_SCREEN,
  topbarOpaque: true,
});
