import { setupTestClient, type TestClient } from '../setupTestClient';
import { countSegments, getSegment, getTrack } from './film';

let client: TestClient;
let now = Date.UTC(2030, 4, 1, 12);
beforeAll(async () => {
  client = await setupTestClient({ now: () => now });
  await client.signIn();
});
afterAll(() => client.service.close());

const OPEN_VIDEO = 900_001;
const CHANNEL = 401;

const read = async (url: string) => client.call(url.replace(client.service.origin, ''));
const getLines = (text: string) => text.split('\n').filter(line => line && !line.startsWith('#'));

async function getManifest(kind: string, id: number) {
  const { data } = await client.call(`/api/v5/manifest/${kind}/${id}`, { method: 'POST' });
  return data;
}

test('a video has renditions, languages, segments, chapters and thumbnails', async () => {
  const { annotations, duration, streams } = await getManifest('video', OPEN_VIDEO);
  const { text: main } = await read(streams[0].url);
  expect(getLines(main)).toHaveLength(3);
  expect(main.match(/LANGUAGE="\w+"/g)).toEqual(
    ['"en"', '"en"', '"es"', '"es"'].map(code => `LANGUAGE=${code}`),
  );

  const place = streams[0].url.replace('index.m3u8', '');
  const { text: list } = await read(`${place}audio-es/index.m3u8`);
  const pieces = getLines(list);
  expect(pieces).toHaveLength(Math.floor(duration / 4));
  for (const file of ['start.mp4', pieces[0], pieces.at(-1)]) {
    expect(await read(`${place}audio-es/${file}`)).toMatchObject({ status: 200 });
  }
  expect((await read(`${place}subtitles-en/7.vtt`)).text).toContain(
    '00:00:28.000 --> 00:00:32.000',
  );

  const [chapters, images] = await Promise.all(
    [annotations.titles, annotations.thumbnails].map(read),
  );
  expect(chapters?.text).toContain('00:00:00.000 --> ');
  const [image = ''] = /http\S+/.exec(images?.text ?? '') ?? [];
  expect(await read(image)).toMatchObject({ headers: { 'content-type': 'image/jpeg' } });
});

test('the film loops every minute with increasing timestamps', () => {
  for (const name of ['video-720', 'audio-en']) {
    const track = getTrack(name);
    const [early, late] = [getSegment(track, 1), getSegment(track, 16)];
    const at = early.indexOf('tfdt') + 8;
    expect(late.readBigUInt64BE(at)).toBe(BigInt(64 * track.clock));
    expect(late.subarray(at + 8)).toEqual(early.subarray(at + 8));
  }
});

test.each([
  ['bout', 'bout', 15],
  ['camp', 'training', 5],
  ['talk', 'talk', 5],
] as const)(
  'a video about a %s plays the film %s, with its own thumbnails',
  async (kind, film, count) => {
    const { videos } = client.service.getCatalogue('qor.vantor');
    const video = videos.find(
      ({ access, subject }) => access === 'OPEN' && subject.startsWith(kind),
    );
    const { annotations } = await getManifest('video', video?.id ?? 0);
    expect((await read(annotations.thumbnails)).text).toContain(`/stills/${film}/${count}.jpg`);
    expect(countSegments(film)).toBe(count);
    for (const name of ['video-240', 'video-480', 'video-720', 'audio-en', 'audio-es']) {
      expect(getTrack(name, film).pieces).toHaveLength(count);
    }
  },
);

test('the legacy endpoints return the same streams', async () => {
  const { data: url } = await client.call(`/api/v3/stream/vod/${OPEN_VIDEO}`);
  const { data: response } = await read(url.playerUrlCallback);
  expect((await read(response.hls[0].url)).text).toMatch(/^#EXTM3U/);
  const { data: live } = await client.call(`/api/v2/stream/event/${CHANNEL}`);
  const { data: liveResponse } = await read(`${live.playerUrlCallback}&dvr=true`);
  expect((await read(liveResponse.hlsUrl)).text).toMatch(/^#EXTM3U/);
});

test('a live playlist advances with the clock and includes program dates', async () => {
  const { streams } = await getManifest('event', CHANNEL);
  const list = streams[0].url.replace('index.m3u8', 'video-240/index.m3u8');
  const before = (await read(list)).text;
  expect(before).toContain('#EXT-X-PROGRAM-DATE-TIME:2030-05-01T11:45:00.000Z');
  expect(before).not.toContain('ENDLIST');
  now += 8000;
  expect(getLines((await read(list)).text)[0]).toBe(getLines(before)[2]);
});

test('an expired ticket is rejected and a new one works', async () => {
  const { streams } = await getManifest('video', OPEN_VIDEO);
  await client.call('/control/streams/expire', { method: 'POST' });
  expect(await read(streams[0].url)).toMatchObject({ status: 403 });
  const fresh = await getManifest('video', OPEN_VIDEO);
  expect(await read(fresh.streams[0].url)).toMatchObject({ status: 200 });
});

test('locked and upcoming content has no streams', async () => {
  const locked = client.service
    .getCatalogue('qor.vantor')
    .videos.find(({ access }) => access === 'MEMBERS');
  const later = client.service.events.getShows().find(show => !client.service.events.isLive(show));
  expect((await getManifest('video', locked?.id ?? 0)).streams).toEqual([]);
  expect((await getManifest('event', later?.id ?? 0)).streams).toEqual([]);
  expect(await client.call(`/api/v3/stream/vod/${locked?.id}`)).toMatchObject({ status: 403 });
});

test('returns adjacent videos and stores the progress that the player reports', async () => {
  const [season] = client.service.getCatalogue('qor.vantor').seasons;
  const [first, second, third] = season?.episodes ?? [];
  const { data } = await client.call(`/api/v4/vod/${second?.id}/adjacent?size=1`);
  expect(data).toMatchObject({
    precedingVods: [{ id: first?.id }],
    followingVods: [{ id: third?.id }],
  });

  const beacon = { video: second?.id, cid: 'a', startedAt: now, action: 2, ctx: 0, progress: 77 };
  const report = (change: object) =>
    client.call('/api/v1/beacon', { method: 'POST', body: [{ ...beacon, ...change }] });
  expect((await report({})).data).toEqual({ heartbeatInterval: 5 });
  // Previews don't count as watch progress.
  await report({ ctx: 1, progress: 99 });
  const { data: record } = await client.call(`/api/v2/vod/${second?.id}`);
  expect(record.watchProgress).toBe(77);
});
