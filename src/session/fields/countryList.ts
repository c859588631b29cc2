import { countriesData } from './countriesData';
import type { CountryListResponse, CountryRecord } from './types';

/** Completes the web service's countries with what phone numbers and lists show of them. */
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

/** Puts the default country on top of a list to choose from; it keeps its own place as well. */
export function setDefaultCountryAsFirst(
  countries: CountryRecord[],
  defaultCountry?: CountryRecord,
): CountryRecord[] {
  return defaultCountry && countries.length > 1 ? [defaultCountry, ...countries] : countries;
}
