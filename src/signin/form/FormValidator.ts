import type { AuthenticationFlowRecord } from '#/session/authentication/types';
import { getInternationalPhoneNumber } from '#/session/fields/getInternationalPhoneNumber';
import type { ValidationRule } from '#/session/fields/types';
import { AuthenticationFieldNameEnum as FieldName } from '#/session/vocabulary';

type Flow = Pick<AuthenticationFlowRecord, 'fields' | 'partitions' | 'steps'>;

export interface ValidationResult {
  error: boolean;
  /** A label key. */
  errorMessage?: string;
  /** The field that the result belongs to: a new country code validates the phone number. */
  fieldName: string;
}

function fails(rule: ValidationRule, value: string, { fields }: Flow): boolean {
  if ('required' in rule) return value === '';
  if ('minLength' in rule) return value.length < rule.minLength;
  if ('maxLength' in rule) return value.length >= rule.maxLength;
  if ('matchField' in rule) return value !== fields[rule.matchField]?.value;
  // Unlike `test`, `search` keeps no state on a global pattern.
  return value.search(rule.regex) >= 0 === Boolean(rule.isRegexErrorPattern);
}

function applyRules(flow: Flow, fieldName: string, value: string): ValidationResult {
  const field = flow.fields[fieldName];
  const isExempt = !field?.isVisible || (!field.required && value === '');
  const failed = isExempt
    ? undefined
    : field.validationRules.find(rule => fails(rule, value, flow));
  return { error: failed !== undefined, errorMessage: failed?.errorMessage, fieldName };
}

function validatePhoneNumber(flow: Flow, countryCode: string, number: string): ValidationResult {
  const fieldName = FieldName.PHONE_NUMBER;
  // With the calling code in front, an empty number would pass as filled in.
  const tested = number && getInternationalPhoneNumber(countryCode, number);
  return tested === undefined
    ? { error: true, errorMessage: 'phoneNumberRequiredCountryCode', fieldName }
    : applyRules(flow, fieldName, tested);
}

/** Validates a candidate value; the flow supplies the rules and the other fields' values. */
function validate(flow: Flow, fieldName: string, value: string): ValidationResult {
  if (fieldName === FieldName.PHONE_NUMBER) {
    return validatePhoneNumber(flow, flow.fields[FieldName.PHONE_COUNTRY_CODE]?.value ?? '', value);
  }
  if (fieldName === FieldName.PHONE_COUNTRY_CODE && value) {
    const number = flow.fields[FieldName.PHONE_NUMBER]?.value;
    return number ? validatePhoneNumber(flow, value, number) : { error: false, fieldName };
  }
  return applyRules(flow, fieldName, value);
}

function validateStep(flow: Flow, index: number): { error: boolean } {
  const { partition, fields = [] } = flow.steps[index] ?? {};
  if (partition) {
    return { error: (flow.partitions[partition.mappingKey]?.length ?? 0) < partition.minOptions };
  }
  return { error: fields.some(name => validate(flow, name, flow.fields[name]?.value ?? '').error) };
}

export const FormValidator = { validate, validateStep };
