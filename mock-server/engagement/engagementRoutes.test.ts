/*
 * Tests the engagement API over HTTP against one service that all tests share, with a clock they
 * can move.
 */
import { setupTestClient, type TestClient } from '../setupTestClient';

let client: TestClient;
/**
 * The service reads this on each call, so raising it makes time pass without waiting.
 */
let time = Date.now();

beforeAll(async () => {
  client = await setupTestClient({ now: () => time });
});
afterAll(() => client.service.close());

/**
 * A body, even an empty one, makes the call a POST.
 */
const call = (path: string, token = '', body?: object) =>
  client.call(`/engagement/api/v1/${path}`, {
    method: body ? 'POST' : 'GET',
    body,
    headers: { authorization: `Bearer ${token}` },
  });
const signIn = (token: string) => call('profile-by-custom-id/vantor/u1', token, {});

it('gives the same profile for one id, and only for the API token', async () => {
  expect((await signIn('wrong')).status).toBe(401);
  expect((await signIn('stand-in')).data).toEqual((await signIn('stand-in')).data);
});

it("withholds a quiz's solution, keeps the first answer and refuses late ones", async () => {
  const token = (await signIn('stand-in')).data.access_token;
  const { data } = await client.call('/control/widgets', {
    method: 'POST',
    body: { kind: 'text-quiz', seconds: 10 },
  });
  const answer = (option_id: string, as = token) =>
    call(`widgets/${data.id}/answers`, as, { option_id });

  expect((await call(`widgets/${data.id}`, token)).text).not.toContain('is_correct');
  expect((await answer('a', '')).status).toBe(401);
  await answer('a');
  await answer('b');
  const reopened = (await call(`widgets/${data.id}`, token)).data;
  // The second answer was ignored, and the solution, option b, is shown now that the profile has
  // answered.
  expect([reopened.answer, reopened.options[1].is_correct]).toEqual([{ option_id: 'a' }, true]);
  // Beyond the 10 seconds plus 2 of grace. Lateness is checked before repeats, hence 409 although
  // this profile has answered.
  time += 20_000;
  expect((await answer('b')).status).toBe(409);
});
