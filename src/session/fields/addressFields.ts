import type { AuthenticationProviderField } from '#/session/types';
import { AuthenticationFieldNameEnum, AuthenticationFieldTypesEnum } from '#/session/vocabulary';
import { getCountryDropdownOptions, getStateDropdownOptions } from './dropdownOptions';
import { makeField } from './makeField';
import type { AuthenticationField, CountryRecord } from './types';
import { withValidPattern } from './withValidPattern';

const { ADDRESS_COUNTRY, ADDRESS_LINE_1, ADDRESS_POST_CODE, ADDRESS_STATE } =
  AuthenticationFieldNameEnum;

export function getAddressCountryDropdownField(
  definition: AuthenticationProviderField,
  countries: CountryRecord[],
  selectedCountry?: CountryRecord,
  defaultCountry?: CountryRecord,
): AuthenticationField {
  const { fieldLabel, isRequiredMessageLabel, order, required = false } = definition;
  const country = required ? (selectedCountry ?? defaultCountry) : undefined;
  return makeField({
    fieldName: ADDRESS_COUNTRY,
    fieldType: AuthenticationFieldTypesEnum.DROPDOWN,
    fieldLabel: fieldLabel || 'addressField',
    required,
    order,
    value: country?.iso3166alpha2 ?? '',
    dropdownOptions: getCountryDropdownOptions(countries),
    invalidMessageLabel: isRequiredMessageLabel || 'addressFieldIsInvalid',
    isRequiredMessageLabel: isRequiredMessageLabel || 'addressFieldIsRequired',
  });
}

/** An address field is shown only for countries that require it, with that country's overrides. */
function makeCountryField(
  country: CountryRecord | undefined,
  defaults: Parameters<typeof makeField>[0],
): AuthenticationField {
  const { fieldName } = defaults;
  const overrides = country?.addressRequiredFields?.find(field => field.fieldName === fieldName);
  return makeField({
    required: true,
    ...defaults,
    ...(overrides && withValidPattern(overrides)),
    fieldName,
    isVisible: overrides !== undefined,
  });
}

export function getAddressLine1Field(country?: CountryRecord): AuthenticationField {
  return makeCountryField(country, {
    fieldName: ADDRESS_LINE_1,
    fieldType: AuthenticationFieldTypesEnum.TEXT,
    fieldLabel: 'addressLine1',
    order: 6,
    invalidMessageLabel: 'addressLine1IsInvalid',
    isRequiredMessageLabel: 'line1FieldIsRequired',
  });
}

export function getAddressStateSelectField(country?: CountryRecord): AuthenticationField {
  return makeCountryField(country, {
    fieldName: ADDRESS_STATE,
    fieldType: AuthenticationFieldTypesEnum.DROPDOWN,
    fieldLabel: 'addressCountryState',
    order: 7,
    dropdownOptions: getStateDropdownOptions(country),
    invalidMessageLabel: 'addressAdministrativeLevel1IsInvalid',
    isRequiredMessageLabel: 'administrativeLevel1FieldIsRequired',
  });
}

export function getAddressPostCodeField(country?: CountryRecord): AuthenticationField {
  return makeCountryField(country, {
    fieldName: ADDRESS_POST_CODE,
    fieldType: AuthenticationFieldTypesEnum.TEXT,
    fieldLabel: 'addressCountryPostCode',
    order: 8,
    invalidMessageLabel: 'addressPostalCodeIsInvalid',
    isRequiredMessageLabel: 'postalCodeFieldIsRequired',
  });
}

export interface FieldGroup {
  fieldNames: string[];
  fields: Record<string, AuthenticationField>;
}

/** The four address fields; the last three depend on the country. */
export function initializeAddressFieldsForCountry(
  definition: AuthenticationProviderField,
  countries: CountryRecord[],
  selectedCountry?: CountryRecord,
  defaultCountry?: CountryRecord,
): FieldGroup {
  const country = selectedCountry ?? (definition.required ? defaultCountry : undefined);
  return {
    fieldNames: [ADDRESS_COUNTRY, ADDRESS_STATE, ADDRESS_POST_CODE, ADDRESS_LINE_1],
    fields: {
      [ADDRESS_COUNTRY]: getAddressCountryDropdownField(
        definition,
        countries,
        selectedCountry,
        defaultCountry,
      ),
      [ADDRESS_STATE]: getAddressStateSelectField(country),
      [ADDRESS_POST_CODE]: getAddressPostCodeField(country),
      [ADDRESS_LINE_1]: getAddressLine1Field(country),
    },
  };
}
