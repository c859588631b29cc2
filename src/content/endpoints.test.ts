/*
 * Covers the helpers that build API URLs: swapping the version, building a path from a target,
 * encoding one segment and setting query parameters. Names and ids come from links and responses,
 * so several cases make sure that a value cannot change the host or leave its place in the path.
 */
import { encodePathSegment, getEndpointUrl, replaceApiVersion, setUrlParams } from './endpoints';
import { Endpoints } from './vocabulary';

test.each([
  ['https://api.example.org/api/v2', 'v4', 'https://api.example.org/api/v4'],
  ['https://api.example.org/v2/x/v3', 'v4', 'https://api.example.org/v4/x/v3'],
  ['https://api.example.org/v12', 'v4', 'https://api.example.org/v42'],
  ['/v2/menu', 'v1', '/v1/menu'],
  ['https://api.example.org', 'v4', 'https://api.example.org'],
  ['https://api.example.org/v2', '', 'https://api.example.org/v2'],
  // The host must not change: it determines who receives the bearer token.
  ['https://v2.example.org/api/v2', 'v4', 'https://v2.example.org/api/v4'],
  ['https://v2.example.org/api', 'v4', 'https://v2.example.org/api'],
])('the version of %s becomes %s', (url, version, expected) => {
  expect(replaceApiVersion(url, version)).toBe(expected);
});

// A `bucketExid` takes precedence over the bucket name, and the favourites and history endpoints
// ignore the section.
test.each([
  [{ section: 'home' }, '/content/home'],
  [{ section: 'my sport/live' }, '/content/my%20sport%2Flive'],
  [{ section: 'home', bucket: 'Top picks' }, '/content/home/Top%20picks'],
  [{ section: 'home', bucket: 'Top', bucketExid: 'a b' }, '/content/home/bucket/a%20b'],
  [{ section: 'home', endpoint: Endpoints.PLAYLIST, id: 12 }, '/playlist/12'],
  [{ endpoint: Endpoints.PLAYLIST, id: '12?x=1#y' }, '/playlist/12%3Fx%3D1%23y'],
  [{ section: 'any', endpoint: Endpoints.FAVOURITE }, '/favourite/vods'],
  [{ section: 'any', endpoint: Endpoints.HISTORY }, '/customer/history/vod'],
])('builds the path for %j', (target, path) => {
  expect(getEndpointUrl(target)).toBe(path);
});

test('rejects path traversal', () => {
  expect(() => encodePathSegment('..')).toThrow();
  expect(() => getEndpointUrl({ section: '.' })).toThrow();
  // Decoding comes before the check, so '%2e%2E' is recognised as '..'. A slash inside a name is
  // no reason to throw, because it is encoded and the name stays one segment.
  expect(() => encodePathSegment('%2e%2E')).toThrow();
  expect(encodePathSegment('a/../b')).toBe('a%2F..%2Fb');
});

test('does not double-encode an encoded name', () => {
  expect(encodePathSegment('My%20Section')).toBe('My%20Section');
  // The lone '%' makes decoding fail, so the text is taken as it stands and its '%' becomes '%25'.
  expect(encodePathSegment('My Section, 50%')).toBe('My%20Section%2C%2050%25');
});

test('sets query parameters without duplicates, on absolute URLs only', () => {
  const params = { timezone: 'Europe/London' };
  // An existing parameter is replaced where it stands, so `timezone` still precedes `b`.
  expect(setUrlParams('https://a.org/p?timezone=x&b=1', params)).toBe(
    'https://a.org/p?timezone=Europe%2FLondon&b=1',
  );
  expect(setUrlParams('/p', params)).toBe('/p');
});
