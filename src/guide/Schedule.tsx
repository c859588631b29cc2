import { TestIDs } from '#/base/TestIDs';
import type { TabScreenProps } from '#/browse/screens/types';
import { SectionWithBuckets } from '#/browse/sections/SectionWithBuckets';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { ContentSection } from '#/content/vocabulary';
import { LABELS } from '#/labels/LABELS';
import { Screens } from '#/navigation/Screens';

function SchedulePage({
  componentId,
  tabIndex,
  tabIconName = 'Schedule',
  tabIcon,
}: TabScreenProps) {
  return (
    <SectionWithBuckets
      componentId={componentId}
      componentName={Screens.SCHEDULE}
      isSchedule
      noResults={{
        title: LABELS.noResultsSchedule,
        description: LABELS.noResultsScheduleDescription,
        icon: tabIconName,
        iconImageSource: tabIcon,
      }}
      section={ContentSection.SCHEDULE}
      tabIndex={tabIndex}
    />
  );
}

/** Upcoming events, grouped by day. */
export const Schedule = withScreenWrapper(SchedulePage, { testID: TestIDs.SCHEDULE_SCREEN });
