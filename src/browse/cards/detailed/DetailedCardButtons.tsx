import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import type { ContentId } from '#/content/types';
import { isContentTypeVod } from '#/content/vocabulary';
import { ButtonDownload } from '#/downloads/ButtonDownload';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { showWatchlistSheet } from '#/lists/sheets/showWatchlistSheet';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { Style } from '#/theme/Style';
import { ButtonIcon } from '../../buttons/ButtonIcon';
import { showContentSheet } from '../../contentSheet/showContentSheet';
import type { SheetItem } from '../../contentSheet/types';

interface DetailedCardButtonsProps {
  id: ContentId;
  type?: string;
  title?: string;
  item: SheetItem;
  /** The card represents a group and opens it. */
  isGroupHeader?: boolean;
  onGroupPress?: () => void;
}

const SIZE = 20;

/** A card's secondary actions, which guests don't get. */
export function DetailedCardButtons({
  id,
  type,
  title = '',
  item,
  isGroupHeader = false,
  onGroupPress,
}: DetailedCardButtonsProps) {
  const isGuest = useSelector(AuthenticationSelectors.getIsGuest);
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  if (isGroupHeader) {
    return (
      <ButtonIcon
        accessibilityLabel={title}
        fill={Style.GREY_COLOR}
        height={SIZE}
        icon="ArrowRight"
        onPress={onGroupPress}
        width={SIZE}
      />
    );
  }
  if (isGuest) return null;

  const { enableContentActionSheet, showInlineDownloadIcon } = SupportedFeatures.static;
  const { enableDownloadToGo, enableMyList, enableWatchlist } = SupportedFeatures.dynamic;
  const { isDownloadable = false, isDownloadItem = false } = item;
  const hasOptions = isDownloadItem || (enableContentActionSheet && isContentTypeVod(type));
  const hasDownload =
    enableDownloadToGo &&
    isDownloadable &&
    (showInlineDownloadIcon || !hasOptions) &&
    (!isDownloadItem || enableContentActionSheet);
  const hasWatchlist =
    !enableContentActionSheet && enableWatchlist && !enableMyList && !isOffline && !isDownloadItem;
  return (
    <View style={styles.buttons}>
      {hasDownload && (
        <ButtonDownload
          color={Style.GREY_COLOR}
          containerSize={SIZE}
          hideWhenCompleted={enableContentActionSheet}
          iconSize={SIZE}
          id={id}
          title={title}
          trackingContext="DETAILED_CARD"
        />
      )}
      {hasWatchlist && (
        <ButtonIcon
          accessibilityLabel={`${getLabel(LABELS.addToWatchlist)}, ${title}`}
          height={SIZE}
          icon="AddToWatchlist"
          onPress={() => showWatchlistSheet({ id, type })}
          width={SIZE}
        />
      )}
      {hasOptions && (
        <ButtonIcon
          accessibilityLabel={`${getLabel(LABELS.options)}, ${title}`}
          height={SIZE}
          icon="VerticalDots"
          onPress={() => showContentSheet({ item })}
          width={SIZE}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center', gap: Style.GUTTER_SMALL },
});
