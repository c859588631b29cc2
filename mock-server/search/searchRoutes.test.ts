import { setupTestClient, type TestClient } from '../setupTestClient';

let client: TestClient;
beforeAll(async () => {
  client = await setupTestClient();
});
afterAll(() => client.service.close());

function search(request: object, key = '00000000000000000000000000004700') {
  const credentials = `x-algolia-application-id=VANTOR0001&x-algolia-api-key=${key}`;
  const requests = [{ indexName: 'prod-qor.vantor-livestreaming-events', ...request }];
  return client.call(`/1/indexes/*/queries?${credentials}`, { method: 'POST', body: { requests } });
}

it.each([
  [403, {}, 'wrong'],
  [404, { indexName: 'dev-qor.vantor-livestreaming-events' }, undefined],
  [400, { filters: 'type' }, undefined],
])('responds with %i to a bad request', async (status, request, key) => {
  expect((await search(request, key)).data).toEqual({ status, message: expect.any(String) });
});

it('applies filters and facet filters, and paginates', async () => {
  const filters = 'type:VOD_VIDEO OR type:VOD_SERIES AND duration > 0';
  const [result] = (await search({ filters, facetFilters: ['rating:ALL'], page: 1 })).data.results;
  expect(result).toMatchObject({ page: 1, nbPages: Math.ceil(result.nbHits / 20) });
  expect(result.hits).toHaveLength(20);
  for (const hit of result.hits) expect(hit).toMatchObject({ type: 'VOD_VIDEO', rating: 'ALL' });
});

it('matches words in every language', async () => {
  const filters = 'type:VOD_PLAYLIST';
  const [playlist] = (await search({ filters })).data.results[0].hits;
  const query = playlist.localisations.ru_RU.title.toUpperCase();
  expect((await search({ filters, query })).data.results[0].hits).toContainEqual(playlist);
});
