import { countriesData } from './countriesData';
import type { CountryListResponse, CountryRecord } from './types';

/** Adds calling codes and flags to the countries from the API. */
export function transformCountryResponse({
  countries = [],
  callerCountryCode,
}: CountryListResponse): {
  countries: CountryRecord[];
  defaultCountry?: CountryRecord;
} {
  const completed = countries.map(country => {
    const data = countriesData[country.iso3166alpha2];
    return { ...country, countryCallingCode: data?.countryCallingCode, flag: data?.flag };
  });
  const defaultCountry = callerCountryCode
    ? completed.findLast(({ iso3166alpha2 }) => iso3166alpha2 === callerCountryCode)
    : undefined;
  return { countries: completed, defaultCountry };
}

export function getCountryFromList(
  countries: CountryRecord[] | undefined,
  code: string | undefined,
): CountryRecord | undefined {
  return code ? countries?.find(({ iso3166alpha2 }) => iso3166alpha2 === code) : undefined;
}

/** Prepends the default country to a picker list; it also stays at its original position. */
export function setDefaultCountryAsFirst(
  countries: CountryRecord[],
  defaultCountry?: CountryRecord,
): CountryRecord[] {
  return defaultCountry && countries.length > 1 ? [defaultCountry, ...countries] : countries;
}
