/*
 * Defines the fixed values that describe sign-in flows, their steps and their fields. `as const`
 * keeps the literal strings in the types, from which unions of the allowed values are derived
 * under the same names as the objects. The field types and field names each combine the realm's
 * vocabulary with entries that exist only in the app.
 */
import { FieldNames, FieldTypes } from '#/realm/vocabulary';

/** Sign-in flow ids; the store holds at most one flow per id. */
export const FlowId = {
  APPLE_ID: 'appleId',
  FACEBOOK: 'facebook',
  FIREBASE_APPLE_ID: 'firebaseAppleId',
  FIREBASE_FACEBOOK: 'firebaseFacebook',
  FIREBASE_GOOGLE: 'firebaseGoogle',
  FIREBASE_ID_LOGIN: 'firebaseIdLogin',
  FIREBASE_ID_PASSWORD_RESET: 'firebaseIdPasswordReset',
  FIREBASE_ID_REGISTER: 'firebaseIdRegister',
  GENERIC_OAUTH_LOGIN: 'genericOAuthLogin',
  GENERIC_OAUTH_REGISTER: 'genericOAuthRegister',
  GIGYA_LOGIN: 'gigyaLogin',
  GIGYA_REGISTER: 'gigyaRegister',
  GOOGLE: 'google',
  MISSING_INFORMATION: 'missingInformation',
  OPEN_ID_CONNECT_LOGIN: 'openIdConnectLogin',
  OPEN_ID_CONNECT_REGISTER: 'openIdConnectRegister',
  KELTO_ID_LOGIN: 'keltoIdLogin',
  CORVANE_ID_LOGIN: 'corvaneIdLogin',
  CORVANE_ID_PASSWORD_RESET: 'corvanePasswordReset',
  CORVANE_ID_REGISTER: 'corvaneIdRegister',
} as const;
/**
 * The union of the values, such as 'appleId' or 'facebook', not of the keys. It shares its name
 * with the object, so one import serves as value and type, and a new entry above widens it without
 * another edit.
 */
export type FlowId = (typeof FlowId)[keyof typeof FlowId];

export const AdobeProviderFlowTypes = { PROMPT: 'PROMPT' } as const;
export type AdobeProviderFlowTypes =
  (typeof AdobeProviderFlowTypes)[keyof typeof AdobeProviderFlowTypes];

/** Where a flow step renders its step indicator. */
export const AuthenticationStepPaginationPosition = { TOP: 'TOP', BOTTOM: 'BOTTOM' } as const;
export type AuthenticationStepPaginationPosition =
  (typeof AuthenticationStepPaginationPosition)[keyof typeof AuthenticationStepPaginationPosition];

/**
 * Key and value differ in more than case here: PARTITION is stored as 'partitions', so compare
 * with the constant and not with its key.
 */
export const AuthenticationStepType = { FORM: 'form', PARTITION: 'partitions' } as const;
export type AuthenticationStepType =
  (typeof AuthenticationStepType)[keyof typeof AuthenticationStepType];

/** App-only field types; realm documents never use them. */
export const LocalFieldTypes = { DROPDOWN: 'DROPDOWN' } as const;

/**
 * The local types are spread last, so on an equal key the app's value would replace the realm's.
 */
export const AuthenticationFieldTypesEnum = { ...FieldTypes, ...LocalFieldTypes } as const;
export type AuthenticationFieldTypesEnum =
  (typeof AuthenticationFieldTypesEnum)[keyof typeof AuthenticationFieldTypesEnum];

/** What triggered a field's last validation. */
export const ValidationTriggerType = {
  INACTIVE: 'INACTIVE',
  ON_CHANGE: 'ON_CHANGE',
  SUBMIT: 'SUBMIT',
} as const;
export type ValidationTriggerType =
  (typeof ValidationTriggerType)[keyof typeof ValidationTriggerType];

/** Fields that the app adds itself or derives from a single realm field. */
export const LocalFieldNames = {
  ADDRESS_COUNTRY: 'countryCode',
  ADDRESS_STATE: 'administrativeLevel1',
  ADDRESS_LINE_1: 'line1',
  ADDRESS_POST_CODE: 'postalCode',
  GENDER_DROPDOWN: 'genderDropdown',
  GENDER_TEXT: 'genderText',
  EMAIL: 'email',
  PASSWORD: 'password',
  PASSWORD_CONFIRM: 'passwordConfirm',
  PHONE_COUNTRY_CODE: 'phoneCountryCode',
} as const;

/**
 * Merges by key, not by value: a key in both sets takes the local value, while two keys with the
 * same value both stay and become one member of the type below.
 */
export const AuthenticationFieldNameEnum = { ...FieldNames, ...LocalFieldNames } as const;
export type AuthenticationFieldNameEnum =
  (typeof AuthenticationFieldNameEnum)[keyof typeof AuthenticationFieldNameEnum];

/** Whether an account still lacks information that the realm requires at sign-up. */
export const MissingInformationStatus = { MISSING: 'MISSING', NONE: 'NONE' } as const;
export type MissingInformationStatus =
  (typeof MissingInformationStatus)[keyof typeof MissingInformationStatus];
