import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { LiveNowEvents } from '#/analytics/events';
import { isAndroid } from '#/base/deviceType';
import { TestIDs } from '#/base/TestIDs';
import { Icon } from '#/components/images/Icon';
import { LiveEventSelectors } from '#/flows/liveEvent/selectors';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { darken } from '#/lib/colors/darken';
import { ComponentIds } from '#/navigation/ComponentIds';
import { navigate } from '#/navigation/navigate';
import { Screens } from '#/navigation/Screens';
import { trackNavigationBarButtonClick } from '#/navigation/trackNavigationBarButtonClick';
import { Style } from '#/theme/Style';
import { BarPressable } from './BarPressable';
import { NavbarIconContainer } from './NavbarIconContainer';

const getTotalCount = LiveEventSelectors.makeGetTotalCount();

interface LiveButtonProps {
  isFirst?: boolean;
  parentComponentId: string;
}

/** Shows the number of live events; hidden when there are none. */
export function LiveButton({ isFirst = false, parentComponentId }: LiveButtonProps) {
  const count = useSelector(getTotalCount);
  if (!count) return isFirst && isAndroid ? <NavbarIconContainer isFirst /> : null;

  const title = getLabel(LABELS.live);
  const text = count > 0 ? `${title} (${count})` : title;

  function openLiveEvents() {
    AnalyticsManager.track(LiveNowEvents.OPEN);
    trackNavigationBarButtonClick(ComponentIds.LIVE_NOW_BUTTON);
    navigate({ componentId: parentComponentId, screen: Screens.LIVE, title });
  }

  return (
    <NavbarIconContainer isFirst={isFirst}>
      <BarPressable
        accessibilityLabel={text}
        onPress={openLiveEvents}
        style={{ maxWidth: Style.DEVICE_WIDTH / 3 }}
        testID={TestIDs.LIVE_NOW_BUTTON}
      >
        <Icon allowTextTransformOnIcon icon={text} style={styles.badge} />
      </BarPressable>
    </NavbarIconContainer>
  );
}

const styles = StyleSheet.create({
  badge: {
    paddingHorizontal: Math.ceil(Style.PADDING / 3),
    paddingVertical: Math.ceil(Style.PADDING / 4),
    borderRadius: 3,
    // Darkened so that the small white text has enough contrast.
    backgroundColor: darken(Style.ERROR_COLOR, 0.1),
  },
});
