import { setupTestClient, type TestClient } from '../setupTestClient';

let client: TestClient;
beforeEach(async () => {
  client = await setupTestClient();
  await client.signIn('family@vantor.example');
});
afterEach(() => client.service.close());

const switchTo = (id: string, pin?: string) =>
  client.call(`/api/v1/profile/${id}`, { method: 'POST', body: { 'profile-id': id, pin } });

it('requires the PIN only when switching to an adult profile', async () => {
  expect((await switchTo('user-family-child')).data.authToken).toBeTruthy();
  expect((await switchTo('user-family-main')).status).toBe(422);
  expect((await switchTo('user-family-main', '2580')).data.authToken).toBeTruthy();
});

it('keeps watch history and preferences separate for each profile', async () => {
  const { authToken } = (await switchTo('user-family-child')).data;
  const headers = { authorization: `Bearer ${authToken}` };
  await client.call('/api/v2/user/preferences', {
    method: 'PUT',
    body: { language: 'fr_FR' },
    headers,
  });
  expect((await client.call('/api/v2/user/preferences', { headers })).data).toEqual({
    language: 'fr_FR',
  });
  expect((await client.call('/api/v2/user/preferences')).data).toEqual({});
  const history = '/api/v4/customer/history/vod';
  expect((await client.call(history, { headers })).data.vods).toEqual([]);
  expect((await client.call(history)).data.vods.length).toBeGreaterThan(0);
});

it.each([
  ['PUT', 'user-family-child', { type: 'ADULT' }],
  ['PUT', 'user-family-main', { displayName: 'Wren' }],
  ['PUT', 'pin', {}],
  ['DELETE', 'user-family-child', undefined],
])("refuses a child's %s of profile/%s", async (method, path, body) => {
  const { authToken } = (await switchTo('user-family-child')).data;
  const headers = { authorization: `Bearer ${authToken}` };
  expect((await client.call(`/api/v1/profile/${path}`, { method, body, headers })).status).toBe(
    403,
  );
});
