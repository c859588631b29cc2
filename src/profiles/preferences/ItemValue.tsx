import { StyleSheet, View } from 'react-native';
import { LoggerService } from '#/base/logging/LoggerService';
import { TestIDs } from '#/base/TestIDs';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { HorizontalAlignment } from '#/content/pageVocabulary';
import { getLabel } from '#/labels/getLabel';
import { toReadable } from '#/lib/colors/toReadable';
import { showToast } from '#/navigation/overlays';
import { clipboard } from '#/platform/clipboard';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { toTextAlign } from '#/uikit/hero/toTextAlign';
import { getDisplayText } from './getDisplayText';
import { RadioOptions } from './RadioOptions';
import { Switch } from './Switch';
import { type PreferencesItemReport, PreferencesItemType } from './types';

interface ItemValueProps {
  item: PreferencesItemReport;
  onChange: (value: unknown) => void;
}

const { BUTTON, COPY_TEXT, INPUT, NAVIGATION, RADIO, SELECTION, SWITCH, TEXT } =
  PreferencesItemType;
const LONG_TEXT = 30;
const TEXT_LINES = 3;

const TYPES_WITH_ARROW: ReadonlySet<PreferencesItemType> = new Set([INPUT, NAVIGATION, SELECTION]);
const IS_TEXT: ReadonlySet<PreferencesItemType> = new Set([TEXT, COPY_TEXT]);

function CopyButton({ item }: { item: PreferencesItemReport }) {
  const primary = useRealm()?.theme.colors.primary;
  const surface = useSurfaceColor();
  const copy = () => {
    clipboard.setText(item.copyValueResolver?.() ?? getDisplayText(item)).then(
      () => showToast({ message: 'Copied to clipboard' }),
      error => LoggerService.logError({ message: 'Preferences:copy', payload: error }),
    );
  };
  return (
    <Touchable
      accessibilityLabel={`${getLabel('copy')} ${item.title}`}
      hitSlop={Style.hitSlop(12)}
      onPress={copy}
    >
      <Icon
        fill={toReadable(primary ?? Style.WHITE_COLOR, surface)}
        height={Style.ICON_SIZE_XS}
        icon="Copy"
        width={Style.ICON_SIZE_XS}
      />
    </Touchable>
  );
}

function ValueText({ item }: { item: PreferencesItemReport }) {
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  const text = getDisplayText(item);
  if (!text) return null;
  return (
    <QORText
      ellipsizeMode="tail"
      numberOfLines={IS_TEXT.has(item.type) ? TEXT_LINES : 1}
      selectable={item.type === TEXT}
      style={[styles.text, text.length > LONG_TEXT && styles.longText, { fontFamily }]}
    >
      {text}
    </QORText>
  );
}

/** The trailing part of a row: its value or its control. */
export function ItemValue({ item, onChange }: ItemValueProps) {
  const { disabled, id, title, type, value } = item;
  if (type === BUTTON) return null;
  if (type === RADIO) return <RadioOptions item={item} onChange={onChange} />;
  if (type === SWITCH) {
    const isOn = Boolean(value);
    return (
      <Switch
        accessibilityLabel={title}
        disabled={disabled}
        id={id}
        onValueChange={onChange}
        testID={`${TestIDs.PREFERENCES_SWITCH_PREFIX}_${id.toUpperCase()}`}
        value={isOn}
      />
    );
  }
  return (
    <View style={styles.area}>
      <ValueText item={item} />
      {type === COPY_TEXT && <CopyButton item={item} />}
      {TYPES_WITH_ARROW.has(type) && (
        <Icon
          height={Style.ICON_SIZE_XS}
          icon="ArrowRight"
          style={styles.arrow}
          width={Style.ICON_SIZE_XS}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    flexShrink: 1,
    maxWidth: '70%',
  },
  /** Offsets the icon's built-in padding, to align it with the other rows. */
  arrow: { marginEnd: -5 },
  text: {
    flexShrink: 1,
    color: Style.LIGHT_GREY_COLOR,
    fontSize: Style.FONT_SIZE_SMALL,
    textAlign: toTextAlign(HorizontalAlignment.RIGHT),
  },
  longText: { fontSize: Style.FONT_SIZE_SMALLEST },
});
