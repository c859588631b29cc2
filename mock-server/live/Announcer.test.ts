import { setupTestClient, type TestClient } from '../setupTestClient';

const LIVE = 'qor.vantor_dev_events_live';
const NOT_LIVE = 'qor.vantor_dev_events_not_live';
const HOUR = 3_600_000;

let now: number;
let client: TestClient;
beforeEach(async () => {
  now = Date.UTC(2030, 4, 1, 9, 35);
  client = await setupTestClient({ now: () => now });
});
afterEach(() => client.service.close());

const listen = async (channels: string, since = '') => {
  const response = await client.call(`/v2/subscribe/sub-c-1/${channels}/0?tt=${since}`);
  return { since: response.data.t.t, messages: response.data.m };
};

it('notifies a waiting subscriber immediately, and only once, when an event goes live', async () => {
  const { since } = await listen(LIVE);
  const next = client.service.events.getShows().find(({ startsAt }) => startsAt > now);
  const heard = listen(LIVE, since);
  client.service.events.start(next?.id ?? 0);
  const { messages, since: later } = await heard;
  expect(messages).toHaveLength(1);
  expect(messages[0].d).toMatchObject({ id: next?.id, type: 'LIVE', live: true });

  client.service.events.end(next?.id ?? 0);
  const ended = await listen(`${LIVE},${NOT_LIVE}`, later);
  expect(ended.messages.map(({ d }: { d: unknown }) => d)).toEqual([{ id: next?.id, live: false }]);
  expect((await client.signIn()).status).toBe(200);
  expect((await client.call(`/api/v2/event/${next?.id}`)).data.live).toBe(false);
});

it('buffers messages for a disconnected subscriber and publishes changes as time passes', async () => {
  const channels = `${LIVE},${NOT_LIVE},qor.vantor_dev_epg_now_playing`;
  const { since } = await listen(channels);
  const live = new Set(client.service.events.getLive().map(({ id }) => id));
  now += 2 * HOUR;
  const { messages } = await listen(channels, since);
  const about = (channel: string) => messages.filter(({ c }: { c: string }) => c === channel);
  expect(about(LIVE).every(({ d }: { d: { id: number } }) => !live.has(d.id))).toBe(true);
  expect(about(NOT_LIVE).length).toBeGreaterThan(0);
  const nowPlaying = await listen('qor.vantor_dev_epg_now_playing', since);
  const { programmingInfo } = JSON.parse(nowPlaying.messages[0].d);
  expect(programmingInfo[0].currentProgramme.programme.localisedValues.fr_FR).toBeTruthy();
});
