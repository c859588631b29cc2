import { StyleSheet, View } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { toReadable } from '#/lib/colors/toReadable';
import { showToast } from '#/navigation/overlays';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { type PreferencesItemReport, PreferencesItemType } from './types';

interface ItemTitleProps {
  item: PreferencesItemReport;
  /** Buttons must not nest, so the row announces the error instead of its icon. */
  isInButton: boolean;
}

/** A row's title, with an icon when it is locked or invalid. */
export function ItemTitle({ item, isInButton }: ItemTitleProps) {
  const theme = useRealm()?.theme;
  const surface = useSurfaceColor();
  const { disabled, error, id, required, title, type } = item;
  const color =
    type === PreferencesItemType.BUTTON
      ? toReadable(theme?.colors.primary ?? Style.WHITE_COLOR, surface)
      : Style.LIGHT_GREY_COLOR;
  return (
    <View style={styles.area}>
      <QORText
        ellipsizeMode="tail"
        numberOfLines={1}
        style={[styles.title, { color, fontFamily: theme?.fonts.secondaryName }]}
        testID={`${TestIDs.PREFERENCES_TITLE_PREFIX}_${id.toUpperCase()}`}
      >
        {required ? `${title} *` : title}
      </QORText>
      {disabled && <Icon height={Style.ICON_SIZE_S} icon="Lock" width={Style.ICON_SIZE_S} />}
      {!!error && (
        <Touchable
          {...(isInButton ? { role: 'none', tabIndex: -1 } : { accessibilityLabel: error })}
          testID={`${TestIDs.PREFERENCES_TITLE_PREFIX}_${id.toUpperCase()}_ERROR`}
          hitSlop={Style.hitSlop()}
          onPress={() => showToast({ message: error })}
        >
          <Icon
            fill={Style.ERROR_COLOR}
            height={Style.ICON_SIZE_S}
            icon="Error"
            width={Style.ICON_SIZE_S}
          />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: {
    flexDirection: 'row',
    alignItems: 'center',
    flexGrow: 1,
    maxWidth: '70%',
    marginEnd: Style.GUTTER,
  },
  title: { flexShrink: 1, fontSize: Style.FONT_SIZE_SMALL },
});
