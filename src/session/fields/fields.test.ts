import {
  getAddressCountryDropdownField,
  getAddressPostCodeField,
  getAddressStateSelectField,
  initializeAddressFieldsForCountry,
} from './addressFields';
import { countriesData, loadCountries } from './countriesData';
import { setDefaultCountryAsFirst, transformCountryResponse } from './countryList';
import { getRegisterPasswordConfirmField, getRegisterPasswordField } from './credentialFields';
import { getCountryDropdownOptions, getPhoneCountryCodeDropdownOptions } from './dropdownOptions';
import { EMOJI_ERROR_PATTERN_REGEX } from './emojiPattern';
import { FormValidationRules, VALID_EMAIL_REGEX } from './FormValidationRules';
import { getInternationalPhoneNumber } from './getInternationalPhoneNumber';
import { transformProviderField } from './transformProviderField';
import type { AuthenticationField, CountryRecord } from './types';

const france: CountryRecord = { iso3166alpha2: 'FR', name: 'France' };
const germany: CountryRecord = {
  iso3166alpha2: 'DE',
  name: 'Germany',
  addressRequiredFields: [
    { fieldName: 'postalCode', regexValidation: '^\\d{5}$' },
    {
      fieldName: 'administrativeLevel1',
      required: false,
      acceptableValues: [{ value: 'BE', displayName: 'Berlin' }],
    },
  ],
};

beforeAll(loadCountries);

/** A field's error messages, in the order its rules run. */
const messages = ({ validationRules }: Pick<AuthenticationField, 'validationRules'>) =>
  validationRules.map(rule => rule.errorMessage);

test('a field runs its rules in a fixed order, however they were added', () => {
  expect(messages(getRegisterPasswordField())).toEqual([
    'passwordRequired',
    'isTooLong',
    'isTooShort',
  ]);
  expect(messages(getRegisterPasswordConfirmField())).toEqual([
    'passwordRequired',
    'noEmoji',
    'passwordsDontMatch',
  ]);
  expect(() => FormValidationRules.getRuleset({ regexValidation: '[' })).toThrow(SyntaxError);
});

test.each([
  ['ann@example.com', true],
  ['"ann lee"@example.com', true],
  ['ann@[10.0.0.1]', true],
  ['ann@example', false],
  ['ann@example.c', false],
  ['ann.@example.com', false],
  ['ann@exämple.com', false],
])('%s is a valid email address: %s', (address, isValid) => {
  expect(VALID_EMAIL_REGEX.test(address)).toBe(isValid);
});

test.each([
  ['a grinning face', 'hi 😀', true],
  ['the copyright sign', '©', true],
  ['a keycap', '1️⃣', true],
  ['a flag', '🇫🇷', true],
  ['a skin tone alone', '\u{1f3fb}', true],
  ['digits and signs', '12#*', false],
  ['half a flag', '\u{1f1eb}', false],
  ['letters with accents', 'Zoë', false],
  ['an emoji younger than the pattern', '\u{1fae8}', false],
])('detects an emoji in %s: %s', (_name, text, isFound) => {
  expect(EMOJI_ERROR_PATTERN_REGEX.test(text)).toBe(isFound);
});

test('an address has the fields that its country requires', () => {
  const { fields } = initializeAddressFieldsForCountry(
    { required: true },
    [germany],
    undefined,
    germany,
  );
  expect(fields.countryCode).toMatchObject({ value: 'DE', isVisible: true });
  expect(messages(getAddressPostCodeField(germany))).toEqual([
    'postalCodeFieldIsRequired',
    'mustBePrintableAscii',
    'noEmoji',
    'isTooLong',
    'addressPostalCodeIsInvalid',
  ]);
  expect(getAddressStateSelectField(germany)).toMatchObject({
    isVisible: true,
    required: false,
    validationRules: [],
    dropdownOptions: [{ label: 'Berlin', value: 'BE' }],
  });
  expect(fields.line1?.isVisible).toBe(false);
  expect(getAddressPostCodeField(france).isVisible).toBe(false);
});

test("a country's pattern that this engine can't compile is left out", () => {
  const addressRequiredFields = [{ fieldName: 'postalCode', regexValidation: '(?i)^[a-z]' }];
  const field = getAddressPostCodeField({ ...germany, addressRequiredFields });
  expect(field.isVisible).toBe(true);
  expect(messages(field)).not.toContain('addressPostalCodeIsInvalid');
});

test('an optional address starts without a country', () => {
  const field = getAddressCountryDropdownField(
    { isRequiredMessageLabel: 'where' },
    [france],
    undefined,
    france,
  );
  expect(field).toMatchObject({
    value: '',
    validationRules: [],
    invalidMessageLabel: 'where',
    isRequiredMessageLabel: 'where',
  });
});

test('the country list gets calling codes, flags and a default', () => {
  const { countries, defaultCountry } = transformCountryResponse({
    countries: [france, { iso3166alpha2: 'ZZ', name: 'Nowhere' }],
    callerCountryCode: 'FR',
  });
  expect(defaultCountry).toMatchObject({ name: 'France', countryCallingCode: '33', flag: '🇫🇷' });
  expect(getCountryDropdownOptions(countries).map(({ label }) => label)).toEqual([
    '🇫🇷 France',
    'Nowhere',
  ]);
  expect(getPhoneCountryCodeDropdownOptions(defaultCountry)[0]).toEqual({
    label: '🇫🇷 France (+33)',
    value: 'FR',
  });
  expect(transformCountryResponse({ countries: [france] }).defaultCountry).toBeUndefined();
});

test('the default country comes first in a list of several', () => {
  expect(setDefaultCountryAsFirst([france, germany], germany)).toEqual([germany, france, germany]);
  expect(setDefaultCountryAsFirst([germany], germany)).toEqual([germany]);
});

test.each([
  ['GB', '+4471234'],
  ['AG', '+126871234'],
  ['DM', '+176771234'],
  ['JM', '+187671234'],
  ['ZZ', undefined],
])('formats a phone number in %s as %s', (country, number) => {
  expect(getInternationalPhoneNumber(country, '71234')).toBe(number);
});

test('the country table has the values that other systems expect', () => {
  expect(countriesData.BQ).toMatchObject({
    countryNameEn: 'Bonaire, Sint Eustatius and Saba',
    countryCallingCode: '5997',
    currencyNameEn: 'US Dollar',
    region: 'Unknown',
    officialLanguageNameEn: 'Dutch',
  });
});

test('a field built from a realm definition keeps its rules when renamed', () => {
  const definition = { fieldName: 'phoneNumber', required: true, isRequiredMessageLabel: 'phone' };
  const code = transformProviderField(definition, { fieldName: 'phoneCountryCode' });
  expect(code.fieldName).toBe('phoneCountryCode');
  expect(messages(code)).toEqual(['phone', 'noEmoji']);
});
