import type { AuthenticationProviderField } from '#/session/types';
import type { Preset } from './types';

const field = (
  fieldName: string,
  fieldType: string,
  order: number,
  overrides?: AuthenticationProviderField,
): AuthenticationProviderField => ({
  fieldName,
  fieldType,
  order,
  fieldLabel: `${fieldName}Field`,
  invalidMessageLabel: `${fieldName}FieldIsInvalid`,
  isRequiredMessageLabel: `${fieldName}FieldIsRequired`,
  required: true,
  ...overrides,
});

export const optionalField = field('preferredName', 'TEXT', 2, {
  required: false,
  regexValidation: '^\\S{3,20}$',
});

const signUpFields = [
  field('firstName', 'TEXT', 0),
  field('lastName', 'TEXT', 1),
  optionalField,
  field('phoneNumber', 'TEXT', 3, { regexValidation: '^\\+\\d{7,15}$' }),
  field('birthDate', 'DATE', 4),
  field('gender', 'GENDER', 4, { required: false }),
  field('address', 'ADDRESS', 5),
];

export const signup: Preset = {
  description:
    'Sign-up has two steps and every field type; a realm without guests starts on a welcome screen',
  document: document => ({
    ...document,
    authenticationProviders: document.authenticationProviders?.map(provider =>
      provider.name === 'ID' ? { ...provider, fields: signUpFields } : provider,
    ),
    requiresConfirmation: false,
    settings: { ...document.settings, EMAIL_SPELL_CHECKER: 'ENABLED' },
    showWelcomeScreen: true,
    signupWithConsent: true,
  }),
};

export const partitions: Preset = {
  description: 'Three groups of favourites, asked at sign-up and once after sign-in',
  isExclusive: true,
  build: { APP_PARTITIONS: 'true' },
  document: document => ({
    ...document,
    optionalPartitionsStatus: 'ENABLED',
    partitionSettings: { ...document.partitionSettings, status: 'PARTITIONED' },
  }),
};

export const providers: Preset = {
  description: 'Login offers KELTO and three web sign-in providers beside e-mail',
  document: (document, { origin }) => ({
    ...document,
    authenticationProviders: [
      ...(document.authenticationProviders ?? []),
      { name: 'KELTO' },
      { name: 'GIGYA', clientId: 'fanclub' },
      {
        name: 'OPENID_CONNECT',
        openIdClientName: 'ringside',
        logoUri: `${origin}/images/original/vantor/logo/ringside.svg`,
      },
      { name: 'GENERIC_OAUTH', clientName: 'tidewater' },
    ],
  }),
};
