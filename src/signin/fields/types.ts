import type { AuthenticationField } from '#/session/fields/types';
import type { ValidationTriggerType } from '#/session/vocabulary';

export type OnFieldChange = (
  fieldName: string,
  value: string,
  validationTrigger?: ValidationTriggerType,
) => void;

/** Fields are controlled: they render the record they are given and report every change. */
export interface FieldProps {
  field: AuthenticationField;
  onChange: OnFieldChange;
  onFocus?(): void;
}
