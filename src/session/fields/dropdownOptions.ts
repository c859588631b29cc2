import { AuthenticationFieldNameEnum } from '#/session/vocabulary';
import { countriesData } from './countriesData';
import type { CountryRecord, DropdownOption } from './types';

/** Joins with spaces, skipping missing parts. */
function join(...parts: (string | undefined)[]): string {
  return parts.filter(Boolean).join(' ');
}

function makePhoneCodeOption(
  value: string,
  name: string,
  { countryCallingCode, flag }: { countryCallingCode?: string; flag?: string },
): DropdownOption {
  return { label: join(flag, name, countryCallingCode && `(+${countryCallingCode})`), value };
}

/** The default country appears twice (first and in order), so `value` is not a unique row key. */
export function getPhoneCountryCodeDropdownOptions(
  defaultCountry?: CountryRecord,
): DropdownOption[] {
  const options = Object.values(countriesData).flatMap(country =>
    country ? [makePhoneCodeOption(country.countryCode, country.countryNameEn, country)] : [],
  );
  if (!defaultCountry) return options;
  const { iso3166alpha2, name } = defaultCountry;
  return [makePhoneCodeOption(iso3166alpha2, name, defaultCountry), ...options];
}

/** Parses "label;value|label;value". A missing value defaults to the label. */
export function parseOptions(text: string): DropdownOption[] {
  return text.split('|').map(entry => {
    const [label = '', value] = entry.split(';');
    return { label, value: value || label };
  });
}

export function getCountryDropdownOptions(countries: CountryRecord[]): DropdownOption[] {
  return countries.map(({ flag, iso3166alpha2, name }) => ({
    label: join(flag, name),
    value: iso3166alpha2,
  }));
}

export function getStateDropdownOptions(country?: CountryRecord): DropdownOption[] {
  const states = country?.addressRequiredFields?.find(
    ({ fieldName }) => fieldName === AuthenticationFieldNameEnum.ADDRESS_STATE,
  );
  return (states?.acceptableValues ?? []).map(({ displayName, value }) => ({
    label: displayName,
    value,
  }));
}
