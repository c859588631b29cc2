import type { AuthenticationFlowRecord, CountryList } from '#/session/authentication/types';
import { getDependentFields } from '#/session/fields/getDependentFields';
import { AuthenticationFieldTypesEnum, ValidationTriggerType } from '#/session/vocabulary';
import { FormValidator } from './FormValidator';

type Flow = AuthenticationFlowRecord;

export interface FieldChange {
  fieldName: string;
  value: string;
  validationTrigger?: ValidationTriggerType;
}

/** Applies a new value with its validation result and its dependent fields. */
export function updateField(flow: Flow, change: FieldChange, countryList: CountryList): Flow {
  const { fieldName, value, validationTrigger = ValidationTriggerType.ON_CHANGE } = change;
  const {
    error,
    errorMessage,
    fieldName: validatedName,
  } = FormValidator.validate(flow, fieldName, value);
  const fields = { ...flow.fields, ...getDependentFields(flow, fieldName, value, countryList) };
  const validated = fields[validatedName];
  if (validated) fields[validatedName] = { ...validated, error, errorMessage, validationTrigger };
  const changed = fields[fieldName];
  if (changed) fields[fieldName] = { ...changed, value };
  return { ...flow, fields };
}

export function updatePartitions(
  flow: Flow,
  mappingKey: string,
  value: string,
  isSelected: boolean,
): Flow {
  const chosen = flow.partitions[mappingKey] ?? [];
  const toggled = isSelected ? chosen.filter(other => other !== value) : [...chosen, value];
  return { ...flow, partitions: { ...flow.partitions, [mappingKey]: toggled } };
}

/** Hides every field's error, and optionally empties the passwords. */
export function deactivateFields(flow: Flow, { clearPasswords = false } = {}): Flow {
  const entries = Object.entries(flow.fields).map(([name, field]) => {
    const isCleared = clearPasswords && field.fieldType === AuthenticationFieldTypesEnum.PASSWORD;
    const value = isCleared ? '' : field.value;
    return [name, { ...field, value, validationTrigger: ValidationTriggerType.INACTIVE }];
  });
  return { ...flow, fields: Object.fromEntries(entries) };
}
