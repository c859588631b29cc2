import { useSelector } from 'react-redux';
import { DeviceInfo } from '#/base/DeviceInfo';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { TestIDs } from '#/base/TestIDs';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import { ViewType } from '#/content/pageVocabulary';
import { http } from '#/realm/DependencyManager';
import type { PageManager } from '../engine/PageManager';
import type { PageProps } from '../handlers/types';
import { ScheduleViewApi } from '../schedule/ScheduleViewApi';
import { useScheduleView } from '../schedule/useScheduleView';
import {
  DateSliderStepType,
  makeDateSliderTransformer,
} from '../transformers/dateSliderTransformer';
import { CMSPageManager } from './CMSPageManager';
import { ContentManagementScreen } from './ContentManagementScreen';
import { createPageScreen } from './createPageScreen';

function createPageManager(props: PageProps, date: Date): PageManager {
  const pageManager = CMSPageManager.init(props);
  // New keys give each month fresh lists, scrolled to their start.
  pageManager.contextRoot = date.toISOString();
  pageManager.setTransformers({
    dateSlider: makeDateSliderTransformer(date, DateSliderStepType.MONTH),
  });
  return pageManager;
}

function ScheduleScreen({ componentId }: { componentId?: string }) {
  const { actions, date, state, view } = useScheduleView(
    new ScheduleViewApi(http(), DeviceInfo.timezone),
  );
  const refetch = () => actions.FETCH_VIEW();

  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  useDidUpdateEffect(() => {
    if (!isOffline) refetch();
  }, [isOffline]);

  const props = { actions, componentId, page: { ...view, ...state }, type: ViewType.SCHEDULE };
  return (
    <ContentManagementScreen
      {...props}
      fetchView={refetch}
      pageManager={createPageManager(props, date)}
    />
  );
}

export const CMSSchedule = createPageScreen(ScheduleScreen, {
  testID: TestIDs.CMS_SCHEDULE_SCREEN,
  topbarGradient: false,
  topbarOverlay: false,
});
