import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { ContentSection } from '#/content/vocabulary';
import { LABELS } from '#/labels/LABELS';
import { Screens } from '#/navigation/Screens';
import { SectionWithBuckets } from '../sections/SectionWithBuckets';
import type { TabScreenProps } from './types';

function BrowsePage({ componentId, tabIndex, tabIconName = 'Browse', tabIcon }: TabScreenProps) {
  return (
    <SectionWithBuckets
      componentId={componentId}
      componentName={Screens.BROWSE}
      noResults={{
        title: LABELS.noResultsBrowse,
        description: LABELS.noResultsBrowseDescription,
        icon: tabIconName,
        iconImageSource: tabIcon,
      }}
      section={ContentSection.BROWSE}
      tabIndex={tabIndex}
    />
  );
}

export const Browse = withScreenWrapper(BrowsePage, { testID: TestIDs.BROWSE_SCREEN });
