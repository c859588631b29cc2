import { loadCountries } from '#/session/fields/countriesData';
import {
  getEmailField,
  getRegisterPasswordConfirmField,
  getRegisterPasswordField,
} from '#/session/fields/credentialFields';
import { makeField } from '#/session/fields/makeField';
import type { AuthenticationField } from '#/session/fields/types';
import { FormValidator } from './FormValidator';

beforeAll(loadCountries);

const text = (fieldName: string, more: Partial<AuthenticationField> = {}) =>
  makeField({
    fieldName,
    fieldType: 'TEXT',
    invalidMessageLabel: 'invalid',
    isRequiredMessageLabel: 'required',
    ...more,
  });

function makeFlow(countryCode = 'GB', number = '') {
  const fields = [
    getEmailField(),
    { ...getRegisterPasswordField(), value: 'Bell' },
    getRegisterPasswordConfirmField(),
    text('postalCode'),
    text('nickname', { regexValidation: '^\\w+$' }),
    text('firstName', { required: true }),
    text('genderText', { required: true, isVisible: false }),
    text('phoneNumber', { required: true, regexValidation: '^\\+44\\d+$', value: number }),
    text('phoneCountryCode', { value: countryCode }),
  ];
  return {
    fields: Object.fromEntries(fields.map(field => [field.fieldName, field])),
    partitions: {},
    steps: [],
  };
}

it.each([
  ['email', '', 'pleaseProvideYourEmail'],
  ['email', 'fan@', 'emailMustBeInAscii'],
  ['password', 'abc', 'isTooShort'],
  ['password', 'abcd', undefined],
  ['passwordConfirm', 'bell', 'passwordsDontMatch'],
  ['postalCode', '12345678901', undefined],
  ['postalCode', '123456789012', 'isTooLong'],
  ['nickname', '', undefined],
  ['nickname', 'a b', 'invalid'],
  ['firstName', ' ', undefined],
  ['firstName', '🥊', 'noEmoji'],
  ['genderText', '', undefined],
  ['phoneNumber', '', 'required'],
  ['phoneNumber', '7700', undefined],
])('validates %s "%s": %s', (name, value, errorMessage) => {
  expect(FormValidator.validate(makeFlow(), name, value)).toEqual({
    error: errorMessage !== undefined,
    errorMessage,
    fieldName: name,
  });
});

it.each(['', 'XX'])('asks for a country code when it is "%s"', code => {
  expect(FormValidator.validate(makeFlow(code), 'phoneNumber', '7700').errorMessage).toBe(
    'phoneNumberRequiredCountryCode',
  );
});

it('validates the number again for a new country code', () => {
  expect(FormValidator.validate(makeFlow('GB', '7700'), 'phoneCountryCode', 'FR')).toEqual({
    error: true,
    errorMessage: 'invalid',
    fieldName: 'phoneNumber',
  });
});
