import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { isTablet } from '#/base/deviceType';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { Style } from '#/theme/Style';
import { ButtonType } from '#/uikit/buttons/ButtonType';
import { parseToNumber } from '#/uikit/elements/parseToNumber';
import type { ElementProps } from '#/uikit/elements/types';
import { ButtonActionType } from '../../engine/vocabulary';
import { getBuiltElements } from '../builtElements';
import { ScrollableButtonList } from './ScrollableButtonList';

type ComposedButtonListProps = ElementProps<{
  buttons?: ReactNode;
  horizontal?: boolean;
  isScrollable?: boolean;
}>;

function isAvailable(actionType: string | undefined, isGuest: boolean, isOffline: boolean) {
  const { enableDownloadToGo, enableSharing, enableWatchlist } = SupportedFeatures.dynamic;
  switch (actionType) {
    case ButtonActionType.DOWNLOAD:
      return enableDownloadToGo && !isGuest;
    case ButtonActionType.SHARE:
      return enableSharing;
    case ButtonActionType.WATCHLIST:
      return enableWatchlist && !isGuest && !isOffline;
    case ButtonActionType.APPLY_VIEW_FILTER:
    case ButtonActionType.FAVOURITES:
    case ButtonActionType.PLAY:
    case ButtonActionType.SELECT_TAB:
    case ButtonActionType.TOGGLE_FILTER:
    case ButtonActionType.TOGGLE_SORT:
    case ButtonActionType.TRAILER:
      return true;
    default:
      return false;
  }
}

/** Lays out those of a page's buttons whose feature is available to this user. */
export function ComposedButtonList({
  buttons,
  horizontal = true,
  isScrollable,
  style = {},
}: ComposedButtonListProps) {
  const isGuest = Boolean(useSelector(AuthenticationSelectors.getIsGuest));
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const kept = getBuiltElements<{ type: string }>(buttons).filter(({ props }) =>
    isAvailable(props.action?.type, isGuest, isOffline),
  );
  if (!kept.length) return null;

  const gap =
    parseToNumber(style[horizontal ? 'columnGap' : 'rowGap'] ?? style['gap']) || Style.GUTTER;
  if (isScrollable)
    return <ScrollableButtonList buttons={kept} gap={gap} style={style as ViewStyle} />;
  if (!horizontal || kept.some(({ props }) => props.type === ButtonType.PRIMARY)) {
    return <View style={{ gap }}>{kept}</View>;
  }
  return (
    <View style={styles.bleed}>
      <ScrollableButtonList buttons={kept} gap={gap} style={styles.inset} />
    </View>
  );
}

/** On phones the row scrolls to the screen's edges. */
const BLEED = isTablet ? 0 : Style.GUTTER;

const styles = StyleSheet.create({
  bleed: { flexGrow: 1, flexShrink: 1, marginHorizontal: -BLEED },
  inset: { paddingHorizontal: BLEED },
});
