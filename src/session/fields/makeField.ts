import { FormValidationRules, type RulesetVariant } from './FormValidationRules';
import type { AuthenticationField } from './types';

type FieldDraft = Partial<AuthenticationField> &
  Pick<AuthenticationField, 'fieldName' | 'fieldType'>;

/** Fills in defaults: visible and empty, unless the draft overrides them. */
export function makeField(draft: FieldDraft, variant?: RulesetVariant): AuthenticationField {
  return {
    error: false,
    isVisible: true,
    value: '',
    ...draft,
    validationRules: FormValidationRules.getRuleset(draft, variant),
  };
}
