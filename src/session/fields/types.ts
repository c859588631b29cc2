import type { AuthenticationProviderField } from '#/session/types';
import type { ValidationTriggerType } from '#/session/vocabulary';

export interface DropdownOption {
  label: string;
  value: string;
}

/** A check on a field's value; each rule has exactly one. */
export type ValidationTest =
  | { required: true }
  | { minLength: number }
  /** Exclusive: a value of this length fails. */
  | { maxLength: number }
  /** The field of the same form that the value must equal. */
  | { matchField: string }
  /** With `isRegexErrorPattern`, a match is an error. */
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
  /** Run in order. */
  validationRules: ValidationRule[];
  dropdownOptions?: DropdownOption[];
  validationTrigger?: ValidationTriggerType;
}

/** An address field that a country requires; its other properties override the field's defaults. */
export interface AddressRequiredField extends Partial<Omit<AuthenticationField, 'fieldName'>> {
  fieldName: string;
  acceptableValues?: { value: string; displayName: string }[];
}

/** A country in the API's sign-up list. */
export interface CountryRecord {
  iso3166alpha2: string;
  name: string;
  countryCallingCode?: string;
  flag?: string;
  addressRequiredFields?: AddressRequiredField[];
}

/** The country list as the API returns it. */
export interface CountryListResponse {
  countries?: CountryRecord[];
  callerCountryCode?: string | null;
}
