import { countriesData } from './countriesData';

/** Countries of the North American plan whose row has the area code alone. */
const BARE_AREA_CODES = ['767', '876'];

/** "+", the calling code of the country and the number as typed; nothing for an unknown country. */
export function getInternationalPhoneNumber(
  countryCode: string,
  number: string,
): string | undefined {
  const callingCode = countriesData[countryCode]?.countryCallingCode;
  if (!callingCode) return undefined;
  const prefix = BARE_AREA_CODES.includes(callingCode) ? '1' : '';
  return `+${prefix}${callingCode}${number}`;
}
