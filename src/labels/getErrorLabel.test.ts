import { setupTestLanguage } from '#/testing/setupTestLanguage';
import { getErrorLabel } from './getErrorLabel';

beforeEach(() => setupTestLanguage());

test.each([
  ['its status in a context', { status: 404 }, 'navigation', 'contentNotAvailable'],
  ['its message as a key', { message: 'Network request failed' }, 'init', 'networkRequestFailed'],
  [
    'its message before its status',
    { message: 'id should be printable ascii', status: 400 },
    'authentication',
    'mustBePrintableAscii',
  ],
  [
    'the first message with a text',
    { messages: ['nonsense', 'invalidPin'] },
    'watchlist',
    'invalidPin',
  ],
  [
    'its code',
    { code: 'auth/user-not-found', message: 'No user' },
    'firebase',
    'failedAuthentication',
  ],
])('resolves the error label from %s', (_case, error, context, key) => {
  expect(getErrorLabel(error, context)).toBe(key);
});

test.each([
  ['nothing at all', undefined, 'init'],
  ['nothing that has a text', { message: 'constructor', status: 0 }, 'init'],
  ['a status that another context knows', { status: 404 }, 'watchlist'],
  ['a context that is none', { status: 404 }, 'toString'],
])('falls back to the generic label for an error with %s', (_case, error, context) => {
  expect(getErrorLabel(error, context)).toBe('sorrySomethingWentWrong');
});
