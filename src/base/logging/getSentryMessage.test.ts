import { getSentryMessage } from './getSentryMessage';
import { mapErrorProperties } from './mapErrorProperties';

const error = new Error('no tokens');
const response = { url: 'https://api.example/v2/menu?code=123', status: 404 };
const parsedData = { messages: ['Not there'] };
const failure = { response, parsedData, messages: ['Not there'], code: 12, status: 404 };

test.each([
  ['a script error', 'App:start', error, 'JSError:App:start:no tokens:'],
  ['a script error alone', undefined, error, 'JSError:no tokens:'],
  [
    'a failed request',
    'App:start',
    failure,
    'HttpError:[12, 404] Not there - https://api.example/v2/menu',
  ],
  [
    'a failed request without numbers',
    undefined,
    { parsedData, messages: ['Not there'] },
    'HttpError: Not there',
  ],
  ['a failed request without messages', undefined, { parsedData }, 'HttpError: undefined'],
  [
    'a page instead of an answer',
    'App:start',
    { response, parsedData: '<html>' },
    'HttpError:NonJsonResponse:App:start:',
  ],
  [
    'a request that got no answer',
    'App:start',
    { response: error, parsedData: error },
    'HttpJSError:App:start:no tokens:',
  ],
  ['a text', 'App:start', 'too late', 'App:start'],
  ['nothing', 'App:start', undefined, 'App:start'],
])('%s', (_name, message, payload, expected) => {
  expect(getSentryMessage(message, mapErrorProperties(payload))).toBe(expected);
});
