import { StyleSheet, View } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { SizeAnimation } from '#/components/animations/SizeAnimation';
import { Button } from '#/components/Button';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { SafeAreaView } from '#/platform/safeArea';
import { ButtonType } from '#/theme/ButtonType';
import { Style } from '#/theme/Style';
import type { Selection } from './selection';

interface DownloadSelectionButtonsProps {
  allItemsSelected: boolean;
  isDeleting: boolean;
  isSelectionMode: boolean;
  onDelete: () => void;
  onToggleSelectAll: () => void;
  selectedItems: Selection;
}

const HEIGHT = 160;
const MAX_WIDTH = 480;

/** The panel that opens below the list in selection mode. */
export function DownloadSelectionButtons({
  allItemsSelected,
  isDeleting,
  isSelectionMode,
  onDelete,
  onToggleSelectAll,
  selectedItems,
}: DownloadSelectionButtonsProps) {
  return (
    // Pads only what the home indicator covers: a tab bar or the offline banner may be below.
    <SafeAreaView edges={isSelectionMode ? ['bottom'] : []}>
      <SizeAnimation nullWhenHidden visible={isSelectionMode} y={HEIGHT}>
        <View style={styles.panel}>
          <Button
            disabled={isDeleting || selectedItems.size === 0}
            onPress={onDelete}
            testID={TestIDs.DOWNLOADS_DELETE_BUTTON}
            text={`${getLabel(LABELS.delete)} (${selectedItems.size})`}
            type={ButtonType.PRIMARY}
          />
          <Button
            disabled={isDeleting}
            onPress={onToggleSelectAll}
            testID={TestIDs.DOWNLOADS_SELECT_ALL_BUTTON}
            text={getLabel(allItemsSelected ? LABELS.deSelectAll : LABELS.selectAll)}
          />
        </View>
      </SizeAnimation>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  panel: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: MAX_WIDTH,
    height: HEIGHT,
    paddingTop: Style.GUTTER,
    paddingHorizontal: Style.CONTENT_PADDING - Style.PADDING / 2,
  },
});
