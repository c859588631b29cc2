import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { ProgressiveImage } from '#/components/images/ProgressiveImage';
import { Touchable } from '#/components/Touchable';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { highlight } from '#/lib/colors/highlight';
import { toReadable } from '#/lib/colors/toReadable';
import { pressOnSpace } from '#/platform/form';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';

interface TickableSelectItemProps {
  displayName: string;
  isSelected?: boolean;
  isDisabled?: boolean;
  logoUrl?: string;
  onChange(): void;
  testID?: string;
}

const LOGO_SIZE = 32;
const BADGE_SIZE = 22;

export function TickableSelectItem({
  displayName,
  isSelected = false,
  isDisabled = false,
  logoUrl,
  onChange,
  testID,
}: TickableSelectItemProps) {
  const { colors, fonts } = useRealm()?.theme ?? {};
  const surface = useSurfaceColor();
  const primary = colors?.primary ?? Style.DARK_GREY_COLOR;
  const textColor = toReadable(colors?.secondary ?? Style.WHITE_COLOR, surface);
  const fontFamily = isSelected ? fonts?.secondaryBoldName : fonts?.secondaryName;
  return (
    <Touchable
      {...(!isDisabled && pressOnSpace(onChange))}
      accessibilityLabel={displayName}
      aria-checked={isSelected}
      disabled={isDisabled}
      onPress={() => onChange()}
      role="checkbox"
      style={[styles.row, isSelected && styles.selected, isDisabled && styles.disabled]}
      testID={testID}
    >
      {!!logoUrl && (
        <ProgressiveImage resizeMode="contain" source={{ uri: logoUrl }} style={styles.logo} />
      )}
      <QORText numberOfLines={2} style={[styles.name, { color: textColor, fontFamily }]}>
        {displayName}
      </QORText>
      <View
        style={[styles.badge, isSelected && { backgroundColor: primary, borderColor: primary }]}
      >
        {isSelected && (
          <Icon
            fill={highlight(primary)}
            height={Style.ICON_SIZE_XS}
            icon="Tick"
            width={Style.ICON_SIZE_XS}
          />
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Style.GUTTER_SMALL,
    minHeight: 52,
    paddingHorizontal: Style.GUTTER_SMALL,
    paddingVertical: Style.GUTTER_X_SMALL,
    borderRadius: Style.BORDER_RADIUS,
    backgroundColor: hexToRGBA(Style.WHITE_COLOR, 0.08),
  },
  selected: { backgroundColor: hexToRGBA(Style.WHITE_COLOR, 0.2) },
  disabled: { opacity: 0.6 },
  logo: { width: LOGO_SIZE, height: LOGO_SIZE, borderRadius: Style.BORDER_RADIUS },
  name: { flexShrink: 1, fontSize: Style.FONT_SIZE },
  badge: {
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    marginStart: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: hexToRGBA(Style.WHITE_COLOR, 0.5),
    borderRadius: BADGE_SIZE / 2,
  },
});
