import { AuthenticationFieldNameEnum, AuthenticationFieldTypesEnum } from '#/session/vocabulary';
import { RulesetVariant } from './FormValidationRules';
import { makeField } from './makeField';
import type { AuthenticationField } from './types';

const passwordDraft = {
  fieldName: AuthenticationFieldNameEnum.PASSWORD,
  fieldType: AuthenticationFieldTypesEnum.PASSWORD,
  fieldLabel: 'password',
  required: true,
  invalidMessageLabel: 'passwordRequirementRules',
  isRequiredMessageLabel: 'passwordRequired',
};

export function getEmailField(): AuthenticationField {
  return makeField({
    fieldName: AuthenticationFieldNameEnum.EMAIL,
    fieldType: AuthenticationFieldTypesEnum.EMAIL,
    fieldLabel: 'email',
    required: true,
    invalidMessageLabel: 'validEmailRequired',
    isRequiredMessageLabel: 'pleaseProvideYourEmail',
  });
}

/** The password of an existing account, which may predate the current rules. */
export function getPasswordField(): AuthenticationField {
  return makeField(passwordDraft);
}

export function getRegisterPasswordField(): AuthenticationField {
  return makeField(
    { ...passwordDraft, fieldLabel: 'createPassword' },
    RulesetVariant.PASSWORD_REGISTER,
  );
}

export function getRegisterPasswordConfirmField(): AuthenticationField {
  return makeField({
    ...passwordDraft,
    fieldName: AuthenticationFieldNameEnum.PASSWORD_CONFIRM,
    fieldLabel: 'confirmPassword',
    invalidMessageLabel: 'passwordsDontMatch',
  });
}
