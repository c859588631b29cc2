import {
  type Insets,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { NavigationState } from '#/navigation/NavigationState';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { textDirection } from '#/platform/textDirection';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

interface BackButtonProps {
  /** Defaults to going back one screen. */
  onPress?: () => void;
  icon: string;
  iconWidth?: number;
  iconHeight?: number;
  iconStyle?: StyleProp<ViewStyle>;
  label?: string;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  hitSlop?: Insets;
  testID?: string;
}

function goBack(): void {
  const { componentId } = NavigationState;
  if (componentId) NavigationWrapper.withBackwardsNavigation().pop(componentId);
}

export function BackButton({
  onPress = goBack,
  icon,
  iconWidth,
  iconHeight,
  iconStyle,
  label,
  textStyle,
  style,
  hitSlop = Style.hitSlop(0),
  testID,
}: BackButtonProps) {
  // The layout direction isn't a prop, so the compiler would freeze its first-render value.
  'use no memo';
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  return (
    <Touchable
      accessibilityLabel={label ?? getLabel(LABELS.close)}
      hitSlop={hitSlop}
      onPress={onPress}
      style={[styles.row, style, { alignSelf: textDirection.isRTL ? 'flex-end' : 'flex-start' }]}
      testID={testID}
    >
      <Icon height={iconHeight} icon={icon} style={iconStyle} width={iconWidth} />
      {label && <QORText style={[styles.label, { fontFamily }, textStyle]}>{label}</QORText>}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingBottom: Style.PADDING / 2 },
  label: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_SMALL },
});
