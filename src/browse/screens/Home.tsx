import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { ContentSection } from '#/content/vocabulary';
import { LABELS } from '#/labels/LABELS';
import { Screens } from '#/navigation/Screens';
import { SectionWithBuckets } from '../sections/SectionWithBuckets';
import type { TabScreenProps } from './types';

function HomePage({ componentId, tabIndex, tabIconName = 'Home', tabIcon }: TabScreenProps) {
  return (
    <SectionWithBuckets
      componentId={componentId}
      componentName={Screens.HOME}
      noResults={{
        title: LABELS.noResultsHome,
        description: LABELS.noResultsHomeDescription,
        icon: tabIconName,
        iconImageSource: tabIcon,
      }}
      section={ContentSection.HOME}
      tabIndex={tabIndex}
    />
  );
}

export const Home = withScreenWrapper(HomePage, { testID: TestIDs.HOME_SCREEN });
