import { setupTestClient, type TestClient } from '../setupTestClient';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

let now = Date.UTC(2030, 4, 1, 9, 30);
let client: TestClient;
beforeAll(async () => {
  client = await setupTestClient({ now: () => now });
  await client.signIn('fan@vantor.example');
});
afterAll(() => client.service.close());

// biome-ignore lint/suspicious/noExplicitAny: responses are untyped JSON.
type Json = any;

const get = async (path: string): Promise<Json> => (await client.call(path)).data;

it('always has a live show, one starting within minutes, one tomorrow and a premiere', async () => {
  const start = now;
  for (let time = start; time < start + 30 * DAY; time += 7 * HOUR + 13 * MINUTE) {
    now = time;
    await client.signIn('fan@vantor.example');
    const shows = client.service.events.getShows();
    const tomorrow = Math.floor(now / DAY) + 1;
    expect(shows.some(({ startsAt }) => startsAt <= now)).toBe(true);
    expect(shows.some(({ startsAt }) => startsAt > now && startsAt <= now + 10 * MINUTE)).toBe(
      true,
    );
    expect(shows.some(({ startsAt }) => Math.floor(startsAt / DAY) === tomorrow)).toBe(true);

    const { heroes } = await get('/api/v4/content/home?bpp=1&rpp=1');
    const previewId = heroes[0].background.animatedBackground.entityId;
    expect(shows.find(({ id }) => id === previewId)?.access).toBe('OPEN');

    const stories = await get('/api/v4/content/home/bucket/home-stories?rpp=3');
    const premieres = stories.contentList.map((video: Json) => video.premiereRelease);
    expect(premieres.some((release: Json) => release?.computedState === 'PLANNED')).toBe(true);
  }
  now = start;
});

it('returns each card of a row exactly once across pages', async () => {
  await client.signIn('fan@vantor.example');
  const whole = await get('/api/v4/content/home/bucket/home-latest?rpp=500');
  const ids: number[] = [];
  let cursor = '';
  for (;;) {
    const page = await get(`/api/v4/content/home/bucket/home-latest?rpp=7${cursor}`);
    ids.push(...page.contentList.map(({ id }: Json) => id));
    if (!page.paging.moreDataAvailable) break;
    cursor = `&lastSeen=${page.paging.lastSeen}`;
  }
  expect(ids).toEqual(whole.contentList.map(({ id }: Json) => id));
  expect(new Set(ids).size).toBe(ids.length);
});

it('paginates the rows of a section by cursor', async () => {
  const first = await get('/api/v4/content/home?bpp=3&rpp=2');
  const next = await get(`/api/v4/content/home?bpp=3&rpp=2&lastSeen=${first.paging.lastSeen}`);
  const exids = [...first.buckets, ...next.buckets].map(({ exid }: Json) => exid);
  expect(exids).toEqual([
    'home-continue',
    'home-live',
    'home-latest',
    'home-top',
    'home-series',
    'home-collections',
  ]);
  expect(next.heroes).toHaveLength(first.heroes.length);
});

it('omits content that the query hides', async () => {
  const all = await get('/api/v4/playlist/804?rpp=100');
  const some = await get('/api/v4/playlist/804?rpp=100&displayGeoblocked=HIDE');
  const isBlocked = ({ accessLevel }: Json) => accessLevel === 'GEOBLOCKED';
  expect(all.vods.some(isBlocked)).toBe(true);
  expect(some.vods).toEqual(all.vods.filter((video: Json) => !isBlocked(video)));

  const home = await get('/api/v4/content/home?bpp=40&displaySectionLinkBuckets=HIDE');
  expect(home.buckets.some(({ type }: Json) => type === 'SECTION_LINK')).toBe(false);
});

it('groups the schedule by day in the time zone of the caller', async () => {
  const here = await get('/api/v4/content/schedule?bpp=20&rpp=50&zo=UTC');
  const there = await get('/api/v4/content/schedule?bpp=20&rpp=50&zo=Pacific/Auckland');
  const count = ({ buckets }: Json) =>
    buckets.reduce((sum: number, { contentList }: Json) => sum + contentList.length, 0);
  expect(there.buckets[0].contentList.length).toBeLessThan(here.buckets[0].contentList.length + 1);
  expect(there.buckets.map(({ name }: Json) => name)).not.toEqual(
    here.buckets.map(({ name }: Json) => name),
  );
  expect(count(there)).toBe(count(here));
});

it('translates content into the requested language', async () => {
  const headers = { 'accept-language': 'pt-BR' };
  const home = (await client.call('/api/v4/content/home?bpp=3', { headers })).data;
  expect(home.buckets.map(({ name }: Json) => name)).toEqual([
    'Continuar assistindo',
    'Ao vivo e em breve',
    'Últimas lutas',
  ]);
});
