import type { AuthenticationProviderField } from '#/session/types';
import type { ValidationTriggerType } from '#/session/vocabulary';

export interface DropdownOption {
  label: string;
  value: string;
}

/** One test of a field's value; a rule carries exactly one. */
export type ValidationTest =
  | { required: true }
  | { minLength: number }
  /** Fails at this length already. */
  | { maxLength: number }
  /** The field of the same form that the value must equal. */
  | { matchField: string }
  /** With `isRegexErrorPattern` a match is the fault. */
  | { regex: RegExp; isRegexErrorPattern?: boolean };

export type ValidationRule = ValidationTest & {
  /** Label key of the message shown when the rule fails. */
  errorMessage?: string;
  order: number;
};

/** One input of a sign-in form; messages and captions are label keys. */
export interface AuthenticationField extends AuthenticationProviderField {
  fieldName: string;
  fieldType: string;
  value: string;
  /** The last validation failed. */
  error: boolean;
  errorMessage?: string;
  /** Hidden fields are neither shown nor validated. */
  isVisible?: boolean;
  /** Tried first to last. */
  validationRules: ValidationRule[];
  dropdownOptions?: DropdownOption[];
  validationTrigger?: ValidationTriggerType;
}

/** An address input that a country asks for; its other members replace the field's own for that country. */
export interface AddressRequiredField extends Partial<Omit<AuthenticationField, 'fieldName'>> {
  fieldName: string;
  acceptableValues?: { value: string; displayName: string }[];
}

/** One country of the list that the web service offers for sign-up. */
export interface CountryRecord {
  iso3166alpha2: string;
  name: string;
  countryCallingCode?: string;
  flag?: string;
  addressRequiredFields?: AddressRequiredField[];
}

/** The country list as the web service sends it. */
export interface CountryListResponse {
  countries?: CountryRecord[];
  callerCountryCode?: string | null;
}
