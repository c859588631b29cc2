/*
 * Checks fault injection through real requests to a freshly started service. Each test adds faults
 * to the running service, directly or over HTTP, and then looks at what a client gets from one
 * fixed path. The service is closed after each test, so faults don't leak into the next one.
 */
import { setupTestClient, type TestClient } from '../setupTestClient';
import type { Fault } from './Faults';

const PATH = '/api/v2/realm-settings/realm/qor.vantor';

let client: TestClient;
beforeEach(async () => {
  client = await setupTestClient();
});
afterEach(() => client.service.close());

/**
 * The default pattern matches the path that is asked for, but not the label path. A test can
 * override it.
 */
const fail = (fault: Partial<Fault>) =>
  client.service.faults.add({ path: '/api/*/realm/*', ...fault });
const ask = () => client.call(PATH);

it('fails the given number of times, and only on matching paths', async () => {
  fail({ kind: 'error', status: 503, messages: ['gatewayTimeout'], times: 1 });
  expect((await client.call('/api/v2/label/qor.vantor')).status).toBe(200);
  const failed = await ask();
  expect([failed.status, failed.data.messages]).toEqual([503, ['gatewayTimeout']]);
  expect((await ask()).status).toBe(200);
});

it('can fail every nth request', async () => {
  fail({ kind: 'error', every: 3 });
  const statuses: number[] = [];
  for (let index = 0; index < 6; index += 1) statuses.push((await ask()).status);
  expect(statuses).toEqual([200, 200, 500, 200, 200, 500]);
});

// The wider pattern also matches the label requests made in between. A single shared counter would
// shift with them, whereas attempts counted per path don't.
it('fails the same attempts for the same seed, whatever else is requested', async () => {
  const run = async (between?: string) => {
    const remove = fail({ path: '/api/*', kind: 'error', every: 3, seed: 7 });
    const statuses: number[] = [];
    for (let index = 0; index < 12; index += 1) {
      statuses.push((await ask()).status);
      if (between) await client.call(between);
    }
    // Adding the fault again starts with empty attempt counts, so both runs cover attempts 1 to
    // 12.
    remove();
    return statuses;
  };
  const statuses = await run();
  expect(new Set(statuses)).toEqual(new Set([200, 500]));
  expect(await run('/api/v2/label/qor.vantor')).toEqual(statuses);
});

it('sends a truncated body with a success status', async () => {
  fail({ kind: 'broken' });
  const broken = await ask();
  expect(broken.status).toBe(200);
  // The body is parsed when the data is read, so the cut JSON throws here and not during the
  // request.
  expect(() => broken.data).toThrow(SyntaxError);
});

it('drops the connection', async () => {
  fail({ kind: 'hangUp' });
  await expect(ask()).rejects.toThrow('socket hang up');
});

it('hangs until the server closes', async () => {
  fail({ kind: 'silent' });
  const response = ask();
  const first = await Promise.race([
    response,
    new Promise(done => setTimeout(done, 100, 'waiting')),
  ]);
  expect(first).toBe('waiting');
  // The expectation is attached before closing, so the rejection that closing causes is already
  // handled.
  const ended = expect(response).rejects.toThrow();
  await client.service.close();
  await ended;
  // Gives the closing hook a running service, since this test has closed its own.
  client = await setupTestClient();
});

it('can be set and cleared over HTTP', async () => {
  await client.call('/control/faults', { method: 'POST', body: { path: PATH, kind: 'expired' } });
  expect((await ask()).status).toBe(401);
  await client.call('/control/faults', { method: 'DELETE' });
  expect((await ask()).status).toBe(200);
});
