import { FormValidationRules, type RulesetVariant } from './FormValidationRules';
import type { AuthenticationField } from './types';

type FieldDraft = Partial<AuthenticationField> &
  Pick<AuthenticationField, 'fieldName' | 'fieldType'>;

/** Completes a field that is shown and empty unless the draft says otherwise. */
export function makeField(draft: FieldDraft, variant?: RulesetVariant): AuthenticationField {
  return {
    error: false,
    isVisible: true,
    value: '',
    ...draft,
    validationRules: FormValidationRules.getRuleset(draft, variant),
  };
}
