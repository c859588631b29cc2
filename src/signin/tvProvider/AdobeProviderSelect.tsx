import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { Landing } from '#/signin/frame/Landing';
import { AdobeProviderList } from './AdobeProviderList';
import { leaveProviderPrompt } from './leaveProviderPrompt';
import { adobeProviderSelectOptions } from './screenOptions';
import { useTopBarButtons } from './useTopBarButtons';

/** The TV provider list, as the root after the prompt or pushed from the account screen. */
function AdobeProviderSelectScreen({ componentId }: { componentId: string }) {
  useTopBarButtons(componentId, { close: leaveProviderPrompt });
  return (
    <Landing isBackgroundBlurred isScrollable={false}>
      <AdobeProviderList componentId={componentId} />
    </Landing>
  );
}
AdobeProviderSelectScreen.options = adobeProviderSelectOptions;

export const AdobeProviderSelect = withScreenWrapper(AdobeProviderSelectScreen, {
  testID: TestIDs.ADOBE_PROVIDER_SELECT_SCREEN,
});
