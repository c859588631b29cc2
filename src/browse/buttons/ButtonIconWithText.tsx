import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useIconColor } from './useIconColor';

interface ButtonIconWithTextProps {
  icon: string;
  onPress?: () => void;
  width?: number;
  height?: number;
  fill?: string;
  selected?: boolean;
  textBefore?: string;
  textAfter?: string;
  numberOfLines?: number;
  adjustsFontSizeToFit?: boolean;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const SIZE = 24;
const TOUCH_MARGIN = 10;

/** An icon button with text beside it. */
export function ButtonIconWithText({
  icon,
  width = SIZE,
  height = SIZE,
  fill,
  selected = false,
  textBefore,
  textAfter,
  numberOfLines,
  adjustsFontSizeToFit,
  style,
  ...touchableProps
}: ButtonIconWithTextProps) {
  const color = useIconColor(fill, selected);
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  const renderText = (text: string | undefined) =>
    text ? (
      <QORText
        adjustsFontSizeToFit={adjustsFontSizeToFit}
        numberOfLines={numberOfLines}
        style={[styles.text, { color, fontFamily }]}
      >
        {text}
      </QORText>
    ) : null;
  return (
    <Touchable
      {...touchableProps}
      hitSlop={Style.touchSlop(height, TOUCH_MARGIN)}
      style={[styles.row, style]}
    >
      {renderText(textBefore)}
      <Icon
        fill={color}
        height={height}
        icon={icon}
        style={styles.icon}
        tintColor={color}
        width={width}
      />
      {renderText(textAfter)}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Style.GUTTER_SMALL },
  text: { flexShrink: 1, fontSize: Style.FONT_SIZE_SMALL },
  icon: { padding: 0 },
});
