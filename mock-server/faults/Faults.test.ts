import { setupTestClient, type TestClient } from '../setupTestClient';
import type { Fault } from './Faults';

const PATH = '/api/v2/realm-settings/realm/qor.vantor';

let client: TestClient;
beforeEach(async () => {
  client = await setupTestClient();
});
afterEach(() => client.service.close());

const fail = (fault: Partial<Fault>) =>
  client.service.faults.add({ path: '/api/*/realm/*', ...fault });
const ask = () => client.call(PATH);

it('fails as often as it is told to, and on its paths alone', async () => {
  fail({ kind: 'error', status: 503, messages: ['gatewayTimeout'], times: 1 });
  expect((await client.call('/api/v2/label/qor.vantor')).status).toBe(200);
  const failed = await ask();
  expect([failed.status, failed.data.messages]).toEqual([503, ['gatewayTimeout']]);
  expect((await ask()).status).toBe(200);
});

it('can hit one request in so many', async () => {
  fail({ kind: 'error', every: 3 });
  const statuses: number[] = [];
  for (let index = 0; index < 6; index += 1) statuses.push((await ask()).status);
  expect(statuses).toEqual([200, 200, 500, 200, 200, 500]);
});

it('sends half an answer under the status of a whole one', async () => {
  fail({ kind: 'broken' });
  const broken = await ask();
  expect(broken.status).toBe(200);
  expect(() => broken.data).toThrow(SyntaxError);
});

it('breaks the connection', async () => {
  fail({ kind: 'hangUp' });
  await expect(ask()).rejects.toThrow('socket hang up');
});

it('says nothing until the service closes', async () => {
  fail({ kind: 'silent' });
  const answer = ask();
  const first = await Promise.race([answer, new Promise(done => setTimeout(done, 100, 'waiting'))]);
  expect(first).toBe('waiting');
  const ended = expect(answer).rejects.toThrow();
  await client.service.close();
  await ended;
  client = await setupTestClient();
});

it('is set and cleared over the line as well', async () => {
  await client.call('/control/faults', { method: 'POST', body: { path: PATH, kind: 'expired' } });
  expect((await ask()).status).toBe(401);
  await client.call('/control/faults', { method: 'DELETE' });
  expect((await ask()).status).toBe(200);
});
