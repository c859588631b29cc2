import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { ValidationTriggerType } from '#/session/vocabulary';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { CLEAR_BUTTON_WIDTH, fieldStyles } from './fieldStyles';
import { InputClear } from './InputClear';
import { InputDefaultLabel } from './InputDefaultLabel';
import { InputError, isErrorShown } from './InputError';
import type { FieldProps } from './types';

interface ChoiceFieldProps extends Omit<FieldProps, 'onFocus'> {
  /** The field's name, for screen readers. */
  title: string;
  /** The value as the user reads it. */
  text: string;
  onPress(): void;
  showClearButton?: boolean;
  testID: string;
  textTestID?: string;
}

/** A field whose value is picked in a sheet. */
export function ChoiceField({
  field,
  onChange,
  title,
  text,
  onPress,
  showClearButton = false,
  testID,
  textTestID,
}: ChoiceFieldProps) {
  const { fieldLabel, fieldName, value } = field;
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  const canClear = showClearButton && value !== '';
  return (
    <View>
      <View style={[fieldStyles.box, isErrorShown(field) && fieldStyles.invalidBox]}>
        <Touchable
          accessibilityLabel={value ? `${title}, ${text}` : title}
          onPress={onPress}
          style={[styles.button, canClear && styles.clearable]}
          testID={testID}
        >
          {value ? (
            <QORText
              numberOfLines={1}
              style={[fieldStyles.text, styles.text, { fontFamily }]}
              testID={textTestID}
            >
              {text}
            </QORText>
          ) : (
            <InputDefaultLabel fieldName={fieldName} label={fieldLabel} />
          )}
          {!canClear && (
            <Icon
              height={Style.ICON_SIZE_XS}
              icon="ArrowDown"
              style={styles.chevron}
              width={Style.ICON_SIZE_XS}
            />
          )}
        </Touchable>
        {canClear && (
          <InputClear
            fieldName={fieldName}
            onChange={() => onChange(fieldName, '', ValidationTriggerType.INACTIVE)}
          />
        )}
      </View>
      <View style={fieldStyles.messages}>
        <InputError field={field} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Style.INPUT_PADDING,
  },
  clearable: { paddingEnd: CLEAR_BUTTON_WIDTH },
  text: { flexShrink: 1 },
  chevron: { marginStart: 'auto', padding: Style.GUTTER_XX_SMALL },
});
