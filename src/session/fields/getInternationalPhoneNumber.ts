import { countriesData } from './countriesData';

/** North American Numbering Plan countries whose row holds only the area code. */
const BARE_AREA_CODES = ['767', '876'];

/** "+", the country's calling code and the number as entered; undefined for an unknown country. */
export function getInternationalPhoneNumber(
  countryCode: string,
  number: string,
): string | undefined {
  const callingCode = countriesData[countryCode]?.countryCallingCode;
  if (!callingCode) return undefined;
  const prefix = BARE_AREA_CODES.includes(callingCode) ? '1' : '';
  return `+${prefix}${callingCode}${number}`;
}
