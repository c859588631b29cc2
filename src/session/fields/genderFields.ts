import type { AuthenticationProviderField } from '#/session/types';
import { AuthenticationFieldNameEnum, AuthenticationFieldTypesEnum } from '#/session/vocabulary';
import type { FieldGroup } from './addressFields';
import { makeField } from './makeField';
import type { AuthenticationField, DropdownOption } from './types';

const { GENDER_DROPDOWN, GENDER_TEXT } = AuthenticationFieldNameEnum;

export function getGenderDropdownField(
  options: DropdownOption[],
  definition: AuthenticationProviderField,
): AuthenticationField {
  return makeField({
    ...definition,
    fieldName: GENDER_DROPDOWN,
    fieldType: AuthenticationFieldTypesEnum.DROPDOWN,
    dropdownOptions: options,
  });
}

/** Free-text input, shown when "other" is selected. */
export function getGenderCustomInputField({
  order,
}: AuthenticationProviderField): AuthenticationField {
  return makeField({
    fieldName: GENDER_TEXT,
    fieldType: AuthenticationFieldTypesEnum.TEXT,
    fieldLabel: 'other',
    required: true,
    isVisible: false,
    order,
    invalidMessageLabel: 'isInvalid',
    isRequiredMessageLabel: 'isRequired',
  });
}

export function initializeGenderFields(
  options: DropdownOption[],
  definition: AuthenticationProviderField,
): FieldGroup {
  return {
    fieldNames: [GENDER_DROPDOWN, GENDER_TEXT],
    fields: {
      [GENDER_DROPDOWN]: getGenderDropdownField(options, definition),
      [GENDER_TEXT]: getGenderCustomInputField(definition),
    },
  };
}
