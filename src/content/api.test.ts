/*
 * Checks the HTTP request that a content call sends and how the call treats the response. The
 * realm's HTTP client is replaced by one whose `get` and `post` both report to `mockRequest`, with
 * the method name as the first argument, so no network is involved. A table covers GET calls by
 * URL and query; separate tests cover the POST for streams, the rejected input and responses, and
 * the removal of nulls.
 */
import { ContentApi } from './api';
import { Endpoints } from './vocabulary';

const mockRequest = jest.fn();
// Jest moves this call above the imports, so the factory can run before `mockRequest` has a value.
// The arrow functions read it when a request is made, by which time it is set.
jest.mock('#/realm/DependencyManager', () => ({
  http: () => ({
    baseUrl: 'https://api.test/v2',
    get: (...args: unknown[]) => mockRequest('GET', ...args),
    post: (...args: unknown[]) => mockRequest('POST', ...args),
  }),
}));

beforeEach(() => {
  // The reset also drops the resolved value, so the default response has to be set again before
  // each test.
  mockRequest.mockReset().mockResolvedValue({ parsedData: { answer: true } });
});

/**
 * Reads the options from the last argument of the first call; a request without a query passes
 * undefined there and yields ''. Parameters keep their insertion order and are not URL-encoded, so
 * 'Europe/London' appears as is.
 */
const sentQuery = () => {
  const { queryParams = {} } = mockRequest.mock.calls[0]?.at(-1) ?? {};
  return Object.entries(queryParams)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}=${value}`)
    .join('&');
};

const windowOfTime = { from: 0, to: 1000 };
const times = 'from=1970-01-01T00:00:00.000Z&to=1970-01-01T00:00:01.000Z';

// Each row wraps its call in a function so that it runs inside the test, after the reset, and not
// while the table is built.
test.each([
  [
    'a section with its defaults',
    () => ContentApi.getSection({ section: 'home', sectionProps: { resultPerPage: 5 } }),
    'https://api.test/v4/content/home',
    'rpp=5&displaySectionLinkBuckets=HIDE&displayEpgBuckets=HIDE&displayEmptyBucketShortcuts=SHOW',
  ],
  [
    'a section without paging',
    () => ContentApi.getSection({ section: 'home', bucketId: 'b1' }),
    'https://api.test/v4/content/home',
    '',
  ],
  [
    'a row of the schedule, which needs the time zone',
    () =>
      ContentApi.getSection({
        section: 'schedule',
        bucketId: 'b1',
        bucketExid: 'e1',
        bucketProps: {
          resultPerPage: 5,
          displayGeoblocked: false,
          lastSeen: 12,
          zoneOffset: 'Europe/London',
        },
      }),
    'https://api.test/v4/content/schedule/bucket/e1',
    'rpp=5&displayGeoblocked=false&lastSeen=12&zo=Europe/London',
  ],
  [
    'a section that hides what is blocked by sending nothing',
    () =>
      ContentApi.getSection({
        section: 'home',
        endpoint: Endpoints.HISTORY,
        sectionProps: { displayGeoblocked: false, lastSeen: null, zoneOffset: 'Europe/London' },
      }),
    'https://api.test/v4/customer/history/vod',
    'displaySectionLinkBuckets=HIDE&displayEpgBuckets=HIDE&displayEmptyBucketShortcuts=SHOW',
  ],
  [
    'shortcuts',
    () => ContentApi.getBucketShortcuts({ sectionName: 'a/../b', lastSeen: null }),
    'https://api.test/v4/content/a%2F..%2Fb/bucket-shortcuts',
    '',
  ],
  [
    'a video on the default version',
    () => ContentApi.getById({ id: 7, type: 'VOD' }),
    '/vod/7',
    '',
  ],
  [
    'an event on another version',
    () =>
      ContentApi.getById({
        id: 7,
        type: 'LIVE_EVENT',
        version: 'v4',
        includePlaybackDetails: 'URL',
      }),
    'https://api.test/v4/event/7',
    'includePlaybackDetails=URL',
  ],
  [
    'videos by tag',
    () => ContentApi.getContentsByTag({ id: 'fm12', lastSeen: 0 }),
    'https://api.test/v3/tagged/vod',
    'tag=fm12&rpp=5',
  ],
  [
    'videos of an event',
    () => ContentApi.getContentsByEventId({ eventId: 8, lastSeen: 'x', rpp: 2 }),
    'https://api.test/v4/vods/live/8',
    'rpp=2&lastSeen=x',
  ],
  [
    'programmes',
    () => ContentApi.getEPGProgrammes({ channelId: 45, ...windowOfTime }),
    'https://api.test/v4/epg/content/programmes',
    `categorisedChannelId=45&channelId=45&${times}`,
  ],
])('requests %s', async (_name, call, url, query) => {
  await expect(call()).resolves.toEqual({ answer: true });
  expect(mockRequest.mock.calls[0]?.slice(0, 2)).toEqual(['GET', url]);
  expect(sentQuery()).toBe(query);
});

test('sends the media capabilities of the device with a stream request', async () => {
  const mediaCapabilities = { drm: 'x' };
  await ContentApi.getByIdV5({ id: 7, type: 'LIVE', mediaCapabilities });
  expect(mockRequest).toHaveBeenCalledWith(
    'POST',
    'https://api.test/v5/manifest/event/7',
    mediaCapabilities,
    undefined,
  );
});

test('rejects an invalid time range without a request, and a response that is not an object', async () => {
  // The times are converted before the GET is sent, so the bad one surfaces as a rejection of the
  // async method.
  await expect(ContentApi.getEPGNextProgrammes({ from: Number.NaN, to: 0 })).rejects.toThrow();
  expect(mockRequest).not.toHaveBeenCalled();

  // A string is truthy and null has the type 'object', so the two values fail different halves of
  // the check.
  for (const parsedData of ['<html>Welcome to the hotel</html>', null]) {
    mockRequest.mockResolvedValue({ parsedData });
    await expect(ContentApi.getSection({ section: 'home' })).rejects.toThrow();
  }
});

test('converts nulls in a response to undefined', async () => {
  const hero = { title: 'Final', background: null };
  mockRequest.mockResolvedValue({ parsedData: { heroes: [hero], buckets: null } });
  const section = await ContentApi.getSection({ section: 'home' });
  // `toStrictEqual` tells an undefined property from an absent one, so the keys must survive the
  // conversion.
  expect(section).toStrictEqual({
    heroes: [{ title: 'Final', background: undefined }],
    buckets: undefined,
  });
});
