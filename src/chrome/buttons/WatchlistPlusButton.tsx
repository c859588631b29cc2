import { useSelector } from 'react-redux';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { TestIDs } from '#/base/TestIDs';
import { Icon } from '#/components/images/Icon';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { showWatchlistSheet } from '#/lists/sheets/showWatchlistSheet';
import { ComponentIds } from '#/navigation/ComponentIds';
import { trackNavigationBarButtonClick } from '#/navigation/trackNavigationBarButtonClick';
import { BarPressable, TOUCH_SIZE } from './BarPressable';
import { NavbarIconContainer } from './NavbarIconContainer';

const ICON_SIZE = 24;

/**
 * For top bars that reference a button by name. Hidden offline: creating a watchlist needs the API.
 */
export function WatchlistPlusButton() {
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);

  function createWatchlist() {
    showWatchlistSheet();
    trackNavigationBarButtonClick(ComponentIds.WATCHLIST_PLUS_BUTTON);
  }

  return (
    <NavbarIconContainer isFirst inset={(TOUCH_SIZE - ICON_SIZE) / 2}>
      <BarPressable
        accessibilityLabel={getLabel(LABELS.createNewWatchlistTTS)}
        onPress={createWatchlist}
        style={isOffline && { display: 'none' }}
        testID={TestIDs.WATCHLIST_PLUS_BUTTON}
      >
        <Icon height={ICON_SIZE} icon="Plus" width={ICON_SIZE} />
      </BarPressable>
    </NavbarIconContainer>
  );
}
