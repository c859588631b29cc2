import type { AuthenticationProviderField } from '#/session/types';
import { FormValidationRules } from './FormValidationRules';
import type { AuthenticationField } from './types';

/** Builds a form field from a realm definition. Overrides don't affect which rules are derived. */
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
