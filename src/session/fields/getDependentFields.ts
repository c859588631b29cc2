import { AuthenticationProviderNames } from '#/realm/vocabulary';
import type { AuthenticationFlowRecord, CountryList } from '#/session/authentication/types';
import { getProviderField } from '#/session/providers/getProviders';
import {
  AuthenticationFieldNameEnum as FieldName,
  AuthenticationFieldTypesEnum as FieldType,
} from '#/session/vocabulary';
import { initializeAddressFieldsForCountry } from './addressFields';
import { getCountryFromList, setDefaultCountryAsFirst } from './countryList';
import type { AuthenticationField } from './types';

/**
 * The fields that a new value replaces: another country has other address inputs, and the gender
 * "other" has a text input.
 */
export function getDependentFields(
  { fields, provider }: Pick<AuthenticationFlowRecord, 'fields' | 'provider'>,
  fieldName: string,
  value: string,
  { countries, defaultCountry }: CountryList,
): Record<string, AuthenticationField> {
  const genderText = fields[FieldName.GENDER_TEXT];
  if (fieldName === FieldName.GENDER_DROPDOWN && genderText) {
    return { [FieldName.GENDER_TEXT]: { ...genderText, isVisible: value === 'other' } };
  }
  if (fieldName !== FieldName.ADDRESS_COUNTRY || (value && value === fields[fieldName]?.value))
    return {};

  const definition =
    provider.fields?.find(field => field?.fieldType === FieldType.ADDRESS) ??
    getProviderField(AuthenticationProviderNames.ID, FieldName.ADDRESS);
  return initializeAddressFieldsForCountry(
    definition,
    setDefaultCountryAsFirst(countries, defaultCountry),
    getCountryFromList(countries, value),
  ).fields;
}
