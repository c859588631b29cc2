import { transport } from '.';

test('times out a request whose response never completes', async () => {
  jest.useFakeTimers();
  const hang = (signal?: AbortSignal | null) =>
    new Promise<never>((_resolve, reject) => {
      signal?.addEventListener('abort', () => reject(new Error('aborted')));
    });
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(
      async (_url, init) => ({ text: () => hang(init?.signal) }) as unknown as Response,
    );
  const request = expect(transport('https://a.test', { timeout: 10_000 })).rejects.toThrow();
  await jest.advanceTimersByTimeAsync(10_000);
  await request;
});
