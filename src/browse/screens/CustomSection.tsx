import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { Screens } from '#/navigation/Screens';
import { SectionWithBuckets } from '../sections/SectionWithBuckets';

interface CustomSectionProps {
  componentId: string;
  section: string;
}

function CustomSectionPage({ componentId, section }: CustomSectionProps) {
  return (
    <SectionWithBuckets
      componentId={componentId}
      componentName={Screens.CUSTOM_SECTION}
      section={section}
    />
  );
}

/** Shows the section named by a menu item or link. */
export const CustomSection = withScreenWrapper(CustomSectionPage, {
  enableEdgeSwipe: true,
  testID: TestIDs.CUSTOM_SECTION_SCREEN,
});
