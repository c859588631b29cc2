/** The writing direction of a language. */
export const LanguageDirection = { LTR: 'ltr', RTL: 'rtl' } as const;
/**
 * Shares its name with the constant above: the constant supplies the values, this type the union
 * "ltr" | "rtl".
 */
export type LanguageDirection = (typeof LanguageDirection)[keyof typeof LanguageDirection];

/**
 * A language's codes and names: the native name under its own locale, the English one under en_GB.
 */
export interface LanguageRow {
  /**
   * Indexing with a locale other than the row's own or en_GB gives undefined, so callers need a
   * fallback.
   */
  readonly [locale: string]: string | undefined;
  readonly iso2: string;
  /**
   * The first three-letter code listed for the language, or an empty string if the language is not
   * in the dialects table.
   */
  readonly iso3: string;
  readonly direction: LanguageDirection;
}

/**
 * [two-letter code, default locale, three-letter codes (bibliographic first)] for each language.
 */
const dialects: readonly (readonly [string, string, string, string?])[] = [
  ['af', 'af_ZA', 'afr'],
  ['ar', 'ar', 'ara'],
  ['bg', 'bg_BG', 'bul'],
  ['ca', 'ca_AD', 'cat'],
  ['cs', 'cs_CZ', 'cze', 'ces'],
  ['cy', 'cy_GB', 'wel', 'cym'],
  ['da', 'da_DK', 'dan'],
  ['de', 'de_DE', 'ger', 'deu'],
  ['el', 'el_GR', 'gre', 'ell'],
  ['en', 'en_US', 'eng'],
  ['es', 'es_ES', 'spa'],
  ['et', 'et_EE', 'est'],
  ['eu', 'eu_ES', 'baq'],
  ['fa', 'fa_IR', 'per', 'fas'],
  ['fi', 'fi_FI', 'fin'],
  ['fr', 'fr_FR', 'fre', 'fra'],
  ['he', 'he_IL', 'heb'],
  ['hr', 'hr_HR', 'hrv'],
  ['hu', 'hu_HU', 'hun'],
  ['id', 'id_ID', 'ind'],
  ['is', 'is_IS', 'ice', 'isl'],
  ['it', 'it_IT', 'ita'],
  ['ja', 'ja_JP', 'jpn'],
  ['ka', 'ka_GE', 'geo', 'kat'],
  ['km', 'km_KH', 'khm'],
  ['ko', 'ko_KR', 'kor'],
  ['lt', 'lt_LT', 'lit'],
  ['lv', 'lv_LV', 'lav'],
  ['mn', 'mn_MN', 'mon'],
  ['ms', 'ms_MY', 'may', 'msa'],
  ['nb', 'nb_NO', 'nob'],
  ['nl', 'nl_NL', 'dut', 'nld'],
  ['nn', 'nn_NO', 'nno'],
  ['pl', 'pl_PL', 'pol'],
  ['pt', 'pt_PT', 'por'],
  ['ro', 'ro_RO', 'rum', 'ron'],
  ['ru', 'ru_RU', 'rus'],
  ['sk', 'sk_SK', 'slo', 'slk'],
  ['sl', 'sl_SI', 'slv'],
  ['sr', 'sr_RS', 'srp'],
  ['sv', 'sv_SE', 'swe'],
  ['ta', 'ta_IN', 'tam'],
  ['th', 'th_TH', 'tha'],
  ['tl', 'tl_PH', 'tgl', 'fil'],
  ['tr', 'tr_TR', 'tur'],
  ['uk', 'uk_UA', 'ukr'],
  ['vi', 'vi_VN', 'vie'],
  ['zh', 'zh_CN', 'chi', 'zho'],
];

/** [locale, native name, English name] */
const names: readonly (readonly [string, string, string])[] = [
  ['af_ZA', 'Afrikaans', 'Afrikaans'],
  ['ar', 'العربية', 'Arabic'],
  ['ar_AE', 'العربية (الإمارات العربية المتحدة)', 'Arabic (United Arab Emirates)'],
  ['ar_QA', 'العربية (قطر)', 'Arabic (Qatar)'],
  ['ar_SA', 'العربية (السعودية)', 'Arabic (Saudi Arabia)'],
  ['ar_EG', 'العربية (مصر)', 'Arabic (Egypt)'],
  ['bg_BG', 'Български', 'Bulgarian'],
  ['ca_AD', 'Català', 'Catalan'],
  ['cs_CZ', 'Čeština', 'Czech'],
  ['cy_GB', 'Cymraeg', 'Welsh'],
  ['da_DK', 'Dansk', 'Danish'],
  ['de_AT', 'Deutsch (Österreich)', 'German (Austria)'],
  ['de_CH', 'Deutsch (Schweiz)', 'German (Switzerland)'],
  ['de_DE', 'Deutsch (Deutschland)', 'German (Germany)'],
  ['el_GR', 'Ελληνικά', 'Greek'],
  ['en_GB', 'English (UK)', 'English (UK)'],
  ['en_US', 'English (US)', 'English (US)'],
  ['en_NZ', 'English (NZ)', 'English (NZ)'],
  ['es_CL', 'Español (Chile)', 'Spanish (Chile)'],
  ['es_ES', 'Español (España)', 'Spanish (Spain)'],
  ['es_MX', 'Español (México)', 'Spanish (Mexico)'],
  ['et_EE', 'Eesti', 'Estonian'],
  ['eu_ES', 'Euskara', 'Basque'],
  ['fa_IR', 'فارسی', 'Persian'],
  ['fi_FI', 'Suomi', 'Finnish'],
  ['fr_CA', 'Français (Canada)', 'French (Canada)'],
  ['fr_FR', 'Français', 'French (France)'],
  ['he_IL', 'עברית', 'Hebrew'],
  ['hr_HR', 'Hrvatski', 'Croatian'],
  ['hu_HU', 'Magyar', 'Hungarian'],
  ['id_ID', 'Bahasa Indonesia', 'Indonesian'],
  ['is_IS', 'Íslenska', 'Icelandic'],
  ['it_IT', 'Italiano', 'Italian'],
  ['ja_JP', '日本語', 'Japanese'],
  ['ka_GE', 'ქართული ენა', 'Georgian'],
  ['km_KH', 'ភាសាខ្មែរ', 'Khmer'],
  ['ko_KR', '한국어', 'Korean'],
  ['lt_LT', 'Lietuvių', 'Lithuanian'],
  ['lv_LV', 'Latviešu', 'Latvian'],
  ['mn_MN', 'Монгол', 'Mongolian'],
  ['ms_MY', 'Bahasa Melayu', 'Malay'],
  ['nb_NO', 'Norsk bokmål', 'Norwegian (Bokmål)'],
  ['nl_BE', 'Vlaams', 'Flemish'],
  ['nl_NL', 'Nederlands', 'Dutch'],
  ['nn_NO', 'Norsk nynorsk', 'Norwegian (Nynorsk)'],
  ['pl_PL', 'Polski', 'Polish'],
  ['pt_BR', 'Português (Brasil)', 'Portuguese (Brazil)'],
  ['pt_PT', 'Português (Portugal)', 'Portuguese (Portugal)'],
  ['ro_RO', 'Română', 'Romanian'],
  ['ru_RU', 'Русский', 'Russian'],
  ['sk_SK', 'Slovenčina', 'Slovak'],
  ['sl_SI', 'Slovenščina', 'Slovenian'],
  ['sr_RS', 'Српски / Srpski', 'Serbian'],
  ['sv_SE', 'Svenska', 'Swedish'],
  ['ta_IN', 'தமிழ்', 'Tamil'],
  ['th_TH', 'ไทย', 'Thai'],
  ['tl_PH', 'ᜆᜄᜎᜓᜄ᜔', 'Tagalog'],
  ['tr_TR', 'Türkçe', 'Turkish'],
  ['uk_UA', 'Українська', 'Ukrainian'],
  ['vi_VN', 'Tiếng Việt', 'Vietnamese'],
  ['zh_CN', '中文 (中国大陆)', 'Chinese (PRC)'],
  ['zh_TW', '中文 (台灣)', 'Chinese (Taiwan)'],
];

/**
 * Two-letter codes, so a direction applies to all locales of a language.
 */
const rightToLeft = ['ar', 'fa', 'he'];

/**
 * Gives a bare language its region: "de" becomes de_DE. Arabic maps to plain "ar".
 */
const iso2Map: Readonly<Record<string, string>> = Object.fromEntries(
  dialects.map(([iso2, locale]) => [iso2, locale]),
);

/**
 * Every listed three-letter code gets an entry, so both "ger" and "deu" lead to de_DE.
 */
const iso3Map: Readonly<Record<string, string>> = Object.fromEntries(
  dialects.flatMap(([, locale, ...codes]) => codes.map(code => [code, locale])),
);

/**
 * Takes the third column only: "de" gives "ger", never "deu".
 */
const bibliographicCodes: Readonly<Record<string, string>> = Object.fromEntries(
  dialects.map(([iso2, , iso3]) => [iso2, iso3]),
);

/**
 * For en_GB the two name keys coincide and the English name, written later, wins; the names table
 * holds the same text in both columns.
 */
function toRow(locale: string, ownName: string, englishName: string): LanguageRow {
  // Relies on each locale in the names table starting with a two-letter language code.
  const iso2 = locale.slice(0, 2);
  return {
    [locale]: ownName,
    en_GB: englishName,
    iso2,
    iso3: bibliographicCodes[iso2] ?? '',
    direction: rightToLeft.includes(iso2) ? LanguageDirection.RTL : LanguageDirection.LTR,
  };
}

/**
 * primaryDialects and iso2Map are the same object under two names.
 */
export const i18nLanguages = {
  /** The default locale for a language without a region. */
  primaryDialects: iso2Map,
  iso2Map,
  iso3Map,
  languageNames: Object.fromEntries(
    names.map(([locale, ownName, englishName]) => [locale, toRow(locale, ownName, englishName)]),
  ) as Readonly<Record<string, LanguageRow>>,
};

/** Codes come from settings, files and the API, so only own properties count. */
function find<Entry>(table: Readonly<Record<string, Entry>>, key: string): Entry | undefined {
  // A plain index would return the inherited function for a key such as "constructor" instead of
  // undefined.
  return Object.hasOwn(table, key) ? table[key] : undefined;
}

/**
 * The match is exact, including case and separator: ar_SA has a row, ar-SA has none. A missing
 * locale finds no row either.
 */
export function getUnityLanguage(locale: string | undefined): LanguageRow | undefined {
  return find(i18nLanguages.languageNames, locale ?? '');
}

/**
 * Accepts either three-letter form but no two-letter code; an unlisted code gives undefined.
 */
export function getLocaleOfIso3(code: string): string | undefined {
  return find(iso3Map, code);
}

export function getEnglishTranslationForLocale(locale: string | undefined): string {
  return getUnityLanguage(locale)?.en_GB ?? '';
}

/** The locale of a language code, or the code itself, with its separator replaced. */
export function formatLanguage(code: string | undefined = '', from: string, to: string): string {
  // Three-letter codes are tried first, then two-letter ones. With "_" and "-", "pt" becomes pt_PT
  // and then pt-PT, while en_GB is in neither table and just becomes en-GB. Only the first
  // separator is replaced, and the replacer function keeps a "$" in the new separator literal.
  return (find(iso3Map, code) ?? find(iso2Map, code) ?? code).replace(from, () => to);
}

/**
 * Splits at the underscore only: pt_BR gives "pt", but pt-BR is returned whole, so callers must
 * convert hyphens first.
 */
const getLanguagePart = (locale: string): string => locale.split('_', 1)[0] ?? '';

/**
 * Regions are ignored, so en_GB equals en_US. Two missing locales also count as the same language,
 * and "en" does not equal "eng".
 */
export function isSameLanguage(a = '', b = ''): boolean {
  return getLanguagePart(a) === getLanguagePart(b);
}

/** Arabic has its own plural forms. */
export function isArabic(locale: string): boolean {
  // iso3Map.ara is "ar", so both "ar" and ar_SA match, but the three-letter code "ara" does not.
  return isSameLanguage(locale, iso3Map.ara);
}

/** A language's own name from an ISO 639 code or a locale; names a region only if the code does. */
export function getLanguageName(code: string): string | undefined {
  // The table keys use underscores, so pt-BR has to become pt_BR before the lookup.
  const locale = code.replace('-', '_');
  // Found only if the code is itself a listed locale; its name is returned unchanged, region
  // included.
  const exact = getUnityLanguage(locale)?.[locale];
  // Falls back to the language's default locale: "fre" becomes fr_FR. An unknown "xx" stays as it
  // is, finds no row, and the result is undefined.
  const primary = formatLanguage(getLanguagePart(locale).toLowerCase(), '-', '_');
  // The default locale's region was not asked for, so it is removed: de_LU has no row, falls back
  // to de_DE, and "Deutsch (Deutschland)" becomes "Deutsch".
  return exact ?? getUnityLanguage(primary)?.[primary]?.replace(/ \(.*\)$/, '');
}
