import { store } from '#/base/store';

const TOKENS_AND_PINS: ReadonlySet<string> = new Set([
  'apiAccessToken',
  'authorisationToken',
  'refreshToken',
  'pluginAccessTokens',
  'videoOverlayToken',
  'parentalPin',
]);
/** Form fields that hold the typed value; labels with the same keys are plain strings. */
const PASSWORD_FIELDS: ReadonlySet<string> = new Set(['password', 'passwordConfirm']);

const withoutCredentials = (key: string, value: unknown): unknown => {
  if (TOKENS_AND_PINS.has(key)) return undefined;
  // A plugin's payload may be a JSON string, even a broken one.
  if (key === 'payload' && typeof value === 'string' && value.includes('apiAccessToken'))
    return undefined;
  if (!PASSWORD_FIELDS.has(key) || typeof value !== 'object' || value === null) return value;
  return { ...value, value: undefined };
};

/** Serialises the whole store for sharing, without tokens, PINs or passwords. */
export function exportStoreState(): string {
  const state = store.getState();
  const userProfile = { ...state.userProfile, pin: undefined };
  return JSON.stringify({ ...state, userProfile }, withoutCredentials);
}
