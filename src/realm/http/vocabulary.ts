import { StorageKeys } from '#/base/StorageKeys';

export const METHODS = {
  connect: 'CONNECT',
  delete: 'DELETE',
  get: 'GET',
  head: 'HEAD',
  options: 'OPTIONS',
  patch: 'PATCH',
  post: 'POST',
  put: 'PUT',
  trace: 'TRACE',
} as const;

export const HTTPHeaders = {
  ACCEPT: 'Accept',
  ACCEPT_LANGUAGE: 'Accept-Language',
  API_KEY: 'x-api-key',
  APP: 'app',
  APP_VERSION: 'x-app-var',
  AUTHORIZATION: 'Authorization',
  CONTENT_TYPE: 'Content-Type',
  DATE: 'Date',
  DEVICE_ID: 'x-device-id',
  OUTSIDE_REGION: 'outside-region',
  REALM: 'Realm',
  REPLACEMENT_AUTHORISATION: 'ReplacementAuthorisation',
  REQUEST_ID: 'request-id',
} as const;

export const APPLICATION_JSON = 'application/json';

export const HTTPContentTypes = {
  JSON: APPLICATION_JSON,
  FORM: 'application/x-www-form-urlencoded',
  FORM_DATA: 'multipart/form-data',
} as const;

/** Value of the "app" header. */
export const NORV_APP_HEADER = 'norv';

export const OutsideRegionValues = { INSIDE: 'INSIDE', OUTSIDE: 'OUTSIDE', VPN: 'VPN' } as const;

/** The path that identifies a token refresh request. */
export const REFRESH_TOKEN_PATH = '/token/refresh';

/** Storage keys that the client reads, plus the key of the device id that it writes. */
export const AUTH_TOKEN_KEY = StorageKeys.AUTH_TOKEN;
export const REFRESH_TOKEN_KEY = StorageKeys.REFRESH_TOKEN;
export const API_KEY = StorageKeys.API_KEY;
export const REALM_KEY = StorageKeys.REALM;
export const DEVICE_ID_KEY = 'device-id';
export const TIME_OFFSET_STORAGE_KEY = 'timeOffset';
