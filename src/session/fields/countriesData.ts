import { loadCountryTables } from './loadCountryTables';

/** Country data for forms and phone numbers; unknown values are empty strings. */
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

/** The flag emoji: the code's two letters as regional indicator symbols. */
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

type Tables = Awaited<ReturnType<typeof loadCountryTables>>;

function buildCountries({ countryRows, currencyRows, languageRows }: Tables) {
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

const loaded: Record<string, CountryData> = {};

/**
 * Keyed by ISO 3166-1 alpha-2 code, sorted by English name. Empty until `loadCountries` resolves,
 * which the forms with a country wait for.
 */
export const countriesData: Readonly<Record<string, CountryData | undefined>> = loaded;

export async function loadCountries(): Promise<void> {
  Object.assign(loaded, buildCountries(await loadCountryTables()));
}
