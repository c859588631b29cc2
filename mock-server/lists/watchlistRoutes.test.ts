import { setupTestClient, type TestClient } from '../setupTestClient';

let client: TestClient;
beforeEach(async () => {
  client = await setupTestClient();
  await client.signIn('free@vantor.example');
});
afterEach(() => client.service.close());

const add = (list: number | string, ...ids: number[]) =>
  client.call(`/api/v4/user/watchlist/${list}/content`, {
    method: 'POST',
    body: { content: ids.map(id => ({ contentType: 'VOD', id })) },
  });

it('appends added items, rejects duplicates and drops removed items', async () => {
  const [first, second] = client.service.getCatalogue('qor.vantor').getReleased();
  const ids = [first?.id ?? 0, second?.id ?? 0];
  const created = await client.call('/api/v3/user/watchlist', {
    method: 'POST',
    body: { name: 'Finals' },
  });
  const list = created.data.id;
  for (const id of ids) expect((await add(list, id)).status).toBe(200);
  const double = await add(list, ids[0] ?? 0);
  expect([double.status, double.data.messages]).toEqual([409, ['duplicatedItemMessage']]);

  const read = async () =>
    (await client.call(`/api/v4/user/watchlist/${list}`)).data.content.map(
      ({ id }: { id: number }) => id,
    );
  expect(await read()).toEqual(ids);
  const path = `/api/v4/user/watchlist/${list}/content/VOD/${ids[0]}`;
  await client.call(path, { method: 'DELETE' });
  expect(await read()).toEqual([ids[1]]);
});

it('marks a video as in My List for its owner only', async () => {
  const id = client.service.getCatalogue('qor.vantor').getReleased()[0]?.id ?? 0;
  await add('FAVOURITES', id);
  const own = await client.call(`/api/v2/vod/${id}`);
  expect(own.data.watchlists).toMatchObject([{ systemDefinedType: 'FAVOURITES' }]);
  await client.signIn('family@vantor.example');
  expect((await client.call(`/api/v2/vod/${id}`)).data.watchlists).toEqual([]);
});

it('serves a shared list only through its owner, and refuses additions', async () => {
  await client.signIn('fan@vantor.example');
  const { watchlists } = (await client.call('/api/v3/user/watchlist')).data;
  const shared = watchlists.find(({ ownership }: { ownership: string }) => ownership === 'SHARED');
  const path = `/api/v4/user/watchlist/${shared.watchlistExternalId}`;
  expect((await client.call(`${path}/${shared.ownerExternalId}/`)).data.content).toHaveLength(8);
  expect((await client.call(path)).status).toBe(404);
  expect((await add(shared.watchlistExternalId, 900001)).status).toBe(404);
});
