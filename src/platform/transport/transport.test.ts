import { transport } from '.';

const never = () => new Promise<never>(() => {});

test.each([
  ['no response', never],
  ['half a response', async () => ({ text: never })],
])('times out with %s, even if `fetch` ignores the abort signal', async (_case, respond) => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(respond as never);
  const request = expect(transport('https://a.test', { timeout: 10_000 })).rejects.toThrow();
  await jest.advanceTimersByTimeAsync(10_000);
  await request;
});
