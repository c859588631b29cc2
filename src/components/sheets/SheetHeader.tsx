import { StyleSheet, View } from 'react-native';
import { getSystemActions } from '#/components/accessibility/getSystemActions';
import { AccessibilityActions } from '#/components/accessibility/roles';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';

interface SheetHeaderProps {
  title: string;
  /** Reserves the corner so that the title doesn't overlap the close button. */
  hasCloseButton: boolean;
  onDiscard(): void;
}

const CLOSE_ICON_SIZE = 24;

export function SheetHeader({ title, hasCloseButton, onDiscard }: SheetHeaderProps) {
  const fonts = useRealm()?.theme.fonts;
  const backgroundColor = useSurfaceColor();
  return (
    <View
      accessible
      accessibilityActions={getSystemActions(AccessibilityActions.ACTIVATE)}
      accessibilityLabel={title}
      onAccessibilityAction={onDiscard}
      role="heading"
      style={[styles.header, { backgroundColor }, hasCloseButton && styles.besideButton]}
    >
      <QORText
        allowTextTransform
        numberOfLines={2}
        style={[styles.title, { fontFamily: fonts?.primaryName }]}
      >
        {title}
      </QORText>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    minHeight: 56,
    justifyContent: 'center',
    paddingHorizontal: Style.ACTION_SHEET_PADDING,
    paddingVertical: Style.GUTTER_SMALL,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: hexToRGBA(Style.WHITE_COLOR, 0.2),
  },
  besideButton: { paddingEnd: 2 * Style.ACTION_SHEET_PADDING + CLOSE_ICON_SIZE },
  title: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_TITLE, textAlign: 'center' },
});
