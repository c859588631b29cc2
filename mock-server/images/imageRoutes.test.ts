/*
 * Requests images over HTTP and reads icons directly. The client started in beforeAll is shared by
 * the cases that call a URL, while the icon cases inspect the PNG bytes themselves, from the
 * header down to the unpacked pixels.
 */
import { inflateSync } from 'node:zlib';
import { setupTestClient, type TestClient } from '../setupTestClient';
import { getIcon } from './icons';

let client: TestClient;
beforeAll(async () => {
  client = await setupTestClient();
});
afterAll(() => client.service.close());

it.each([
  ['original', '1280', '720'],
  ['640x360', '640', '360'],
  ['640x360-webp', '640', '360'],
  ['320xAUTO', '320', '180'],
])('serves an image at size %s', async (size, width, height) => {
  const response = await client.call(`/images/${size}/vantor/wide/bout_morrowby_vallarin.svg`);
  expect(response.headers['content-type']).toBe('image/svg+xml');
  expect(response.text).toContain(`width="${width}" height="${height}"`);
});

it.each([
  ['wide/bout_morrowby_vallarin.jpg', 'image/jpeg'],
  ['logo/Vantor%20One.png', 'image/png'],
])('serves %s as %s', async (file, type) => {
  const response = await client.call(`/images/320xAUTO/vantor/${file}`);
  expect([response.status, response.headers['content-type']]).toEqual([200, type]);
});

it('serves the same image for the same name, and never injects markup from it', async () => {
  const draw = async (subject: string) =>
    (await client.call(`/images/original/vantor/wide/${encodeURIComponent(subject)}.svg`)).text;
  expect(await draw('event_lehtimaa_quarrie_87')).toBe(await draw('event_lehtimaa_quarrie_87'));
  // Words are drawn as glyph paths, so a subject's text must not turn up in the SVG. The last
  // subject starts with an inherited object property, which a plain lookup in the scene table
  // would find.
  for (const subject of ['<script>alert(1)</script>', 'bout_"/><script>_x', 'constructor_a']) {
    expect(await draw(subject)).not.toMatch(/script|NaN|undefined/);
  }
});

it.each(['home', 'live-active', 'schedule'])('serves the icon %s as a tab-sized PNG', name => {
  const icon = getIcon(name);
  expect(icon?.subarray(1, 4).toString()).toBe('PNG');
  expect([icon?.readUInt32BE(16), icon?.readUInt32BE(20)]).toEqual([72, 72]);
  // A PNG chunk is a four-byte length, a four-byte type and then its data, so the length sits just
  // before the name.
  const data = icon?.indexOf('IDAT') ?? 0;
  const length = icon?.readUInt32BE(data - 4) ?? 0;
  const pixels = inflateSync(icon?.subarray(data + 4, data + 4 + length) ?? Buffer.alloc(0));
  // A row unpacks to one filter byte and 72 pixels of four bytes: 289 bytes, or 20808 for 72 rows.
  expect(pixels).toHaveLength(72 * (1 + 72 * 4));
});

it('returns no icon for an unknown name', () => {
  expect(getIcon('constructor')).toBeUndefined();
});
