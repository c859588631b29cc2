import { store } from '#/base/store';

const TOKENS_AND_PINS: ReadonlySet<string> = new Set([
  'authorisationToken',
  'refreshToken',
  'pluginAccessTokens',
  'videoOverlayToken',
  'parentalPin',
]);
/** Form fields that keep what was typed into them; labels of the same names are plain texts. */
const PASSWORD_FIELDS: ReadonlySet<string> = new Set(['password', 'passwordConfirm']);

const withoutCredentials = (key: string, value: unknown): unknown => {
  if (TOKENS_AND_PINS.has(key)) return undefined;
  if (!PASSWORD_FIELDS.has(key) || typeof value !== 'object' || value === null) return value;
  return { ...value, value: undefined };
};

/** Everything that the application holds, as text that may be passed on: no token, PIN or password in it. */
export function exportStoreState(): string {
  const state = store.getState();
  const userProfile = { ...state.userProfile, pin: undefined };
  return JSON.stringify({ ...state, userProfile }, withoutCredentials);
}
