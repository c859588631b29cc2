import type { AuthenticationProviderField } from '#/session/types';
import { FormValidationRules } from './FormValidationRules';
import type { AuthenticationField } from './types';

/** Makes a form field of a realm's definition. What replaces a member leaves the rules as they are. */
export function transformProviderField(
  definition: AuthenticationProviderField,
  overrides: Partial<AuthenticationField>,
): AuthenticationField {
  return {
    fieldName: '',
    fieldType: '',
    value: '',
    ...definition,
    error: false,
    validationRules: FormValidationRules.getRuleset(definition),
    ...overrides,
  };
}
