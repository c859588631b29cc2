import { setupTestClient } from '../setupTestClient';
import { getTvProvider } from './tvProviderRoutes';

it('upgrades a user to member after a TV provider sign-in', async () => {
  const client = await setupTestClient();
  await client.signIn('free@vantor.example');
  const { origin } = client.service;
  const provider = getTvProvider(origin);
  const post = async (url: string, body: unknown) =>
    (await client.call(url.replace(origin, ''), { method: 'POST', body })).data;

  const registered = await post(`${provider.baseUri}/o/client/register`, {});
  const list = await client.call(`/tv/api/v2/${provider.requestorId}/configuration`);
  const [network] = list.data.requestor.mvpds;
  expect(provider.allowedProviders).toContainEqual({ name: network.id, display: true });

  const { accessToken } = await post('/api/v3/adobe/regcode', registered);
  const tokens = await post('/api/v3/adobe/token', { accessToken, mvpd: network.id });
  const headers = { authorization: `Bearer ${tokens.authorisationToken}` };
  const { videos } = client.service.getCatalogue('qor.vantor');
  const locked = videos.find(({ access }) => access === 'MEMBERS');
  const video = await client.call(`/api/v2/vod/${locked?.id}`, { headers });
  expect(video.data.accessLevel).toBe('GRANTED');
  await client.service.close();
});
