import { countryRows, currencyRows, languageRows } from './countryRows';

/** What the forms and the phone numbers know of a country; an unknown text is empty. */
export interface CountryData {
  countryCallingCode: string;
  countryCode: string;
  countryNameEn: string;
  countryNameLocal: string;
  currencyCode: string;
  currencyNameEn: string;
  flag: string;
  officialLanguageCode: string;
  officialLanguageNameEn: string;
  officialLanguageNameLocal: string;
  region: string;
  tinName: string;
  tinType: string;
}

const FIRST_REGIONAL_INDICATOR = 0x1f1e6;

/** The flag's emoji: the two letters of the code in another alphabet. */
function getFlag(code: string): string {
  const letters = [...code].map(letter => letter.charCodeAt(0) - 'A'.charCodeAt(0));
  return String.fromCodePoint(...letters.map(index => FIRST_REGIONAL_INDICATOR + index));
}

function readRows(rows: string): string[][] {
  return rows
    .trim()
    .split('\n')
    .map(row => row.split('|'));
}

function buildCountries(): Record<string, CountryData> {
  const languages = new Map(readRows(languageRows).map(([code, ...names]) => [code, names]));
  const currencies = new Map(readRows(currencyRows).map(([code, name]) => [code, name]));
  const countries: Record<string, CountryData> = {};
  for (const row of readRows(countryRows)) {
    const [countryCode = '', countryCallingCode = '', currencyCode = '', language = ''] = row;
    const [region = '', countryNameEn = '', countryNameLocal = ''] = row.slice(4);
    const [tinType = '', tinName = ''] = row.slice(7);
    const [officialLanguageNameEn = '', officialLanguageNameLocal = ''] =
      languages.get(language) ?? [];
    countries[countryCode] = {
      countryCallingCode,
      countryCode,
      countryNameEn,
      countryNameLocal,
      currencyCode,
      currencyNameEn: currencies.get(currencyCode) ?? '',
      flag: getFlag(countryCode),
      officialLanguageCode: language,
      officialLanguageNameEn,
      officialLanguageNameLocal,
      region,
      tinName,
      tinType,
    };
  }
  return countries;
}

/** By ISO 3166-1 alpha-2 code, in the order of the English names. */
export const countriesData: Readonly<Record<string, CountryData | undefined>> = buildCountries();
