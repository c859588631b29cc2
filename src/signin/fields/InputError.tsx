import { StyleSheet } from 'react-native';
import { getLabel, hasLabel } from '#/labels/getLabel';
import type { AuthenticationField } from '#/session/fields/types';
import { ValidationTriggerType } from '#/session/vocabulary';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { ScreenReader } from '#/uikit/text/ScreenReader';
import { ERROR_TEXT_COLOR } from './fieldStyles';
import { MessageStrip } from './MessageStrip';

/** An error waits until the user has left the field. */
export const isErrorShown = (field: AuthenticationField, isEditing = false): boolean =>
  field.error && field.validationTrigger === ValidationTriggerType.ON_CHANGE && !isEditing;

function getMessageKey({
  errorMessage,
  invalidMessageLabel,
  isRequiredMessageLabel,
  value,
}: AuthenticationField): string {
  return (
    errorMessage ||
    (value ? invalidMessageLabel || 'isInvalid' : isRequiredMessageLabel || 'isRequired')
  );
}

export function InputError({
  field,
  isEditing,
}: {
  field: AuthenticationField;
  isEditing?: boolean;
}) {
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  const isVisible = isErrorShown(field, isEditing);
  const key = getMessageKey(field);
  const fieldName = getLabel(hasLabel(field.fieldName) ? field.fieldName : field.fieldLabel);
  const hasText = field.error && field.validationTrigger !== ValidationTriggerType.INACTIVE;
  const text = hasText ? getLabel(key, { fieldName }) : '';
  return (
    <>
      <MessageStrip visible={isVisible}>
        <QORText style={[styles.text, { fontFamily }]} testID={key.toUpperCase()}>
          {text}
        </QORText>
      </MessageStrip>
      <ScreenReader announcement={isVisible ? text : ''} />
    </>
  );
}

const styles = StyleSheet.create({
  text: { flexShrink: 1, color: ERROR_TEXT_COLOR, fontSize: Style.FONT_SIZE_SMALLER },
});
