import type { TextInputProps } from 'react-native';
import type { AuthenticationField } from '#/session/fields/types';
import {
  AuthenticationFieldNameEnum as FieldName,
  AuthenticationFieldTypesEnum as FieldType,
} from '#/session/vocabulary';

const AUTOFILL_HINTS: Partial<Record<string, TextInputProps['autoComplete']>> = {
  [FieldName.ADDRESS_LINE_1]: 'address-line1',
  [FieldName.ADDRESS_POST_CODE]: 'postal-code',
  [FieldName.EMAIL]: 'username',
  [FieldName.FIRST_NAME]: 'given-name',
  [FieldName.FULL_NAME]: 'name',
  [FieldName.LAST_NAME]: 'family-name',
  // The calling code has its own control.
  [FieldName.PHONE_NUMBER]: 'tel-national',
  [FieldName.PREFERRED_NAME]: 'nickname',
};

const INPUT_MODES: Partial<Record<string, TextInputProps['inputMode']>> = {
  [FieldName.EMAIL]: 'email',
  [FieldName.PHONE_NUMBER]: 'tel',
};

/** The keyboard, capitalisation, masking and autofill hint of a text field. */
export function getInputSettings(
  { fieldName, fieldType }: AuthenticationField,
  isRegistration: boolean,
): TextInputProps {
  const isPassword = fieldType === FieldType.PASSWORD;
  const passwordHint = isRegistration ? 'new-password' : 'current-password';
  return {
    autoCapitalize: isPassword || fieldType === FieldType.EMAIL ? 'none' : 'words',
    autoComplete: isPassword ? passwordHint : (AUTOFILL_HINTS[fieldName] ?? 'off'),
    autoCorrect: false,
    inputMode: INPUT_MODES[fieldName],
    secureTextEntry: isPassword,
    spellCheck: false,
  };
}
