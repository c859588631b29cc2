import { HttpClient } from './HttpClient';

/** A connection that delivers one byte after each of these seconds. */
function createSlowClient(...delays: number[]): HttpClient {
  const wait = (seconds: number) => new Promise(resolve => setTimeout(resolve, seconds * 1000));
  return new HttpClient(async () => {
    const remaining = [...delays];
    const read = async () => {
      const delay = remaining.shift();
      if (delay === undefined) return { done: true };
      await wait(delay);
      return { done: false, value: Uint8Array.of(delay) };
    };
    const arrayBuffer = async () => {
      await wait(delays.reduce((sum, delay) => sum + delay));
      return Uint8Array.from(delays).buffer;
    };
    return { status: 200, arrayBuffer, body: { getReader: () => ({ read }) } } as never;
  });
}

async function load(client: HttpClient): Promise<unknown> {
  const result = client.getFile('/0.m4s').catch(() => 'failed');
  await jest.advanceTimersByTimeAsync(200_000);
  return result;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('after a timeout, a file may take as long as data arrives', async () => {
  const slow = createSlowClient(50, 50, 50);
  expect(await load(slow)).toBe('failed');
  expect(await load(slow)).toEqual(Uint8Array.of(50, 50, 50));

  const stalling = createSlowClient(50, 70);
  expect(await load(stalling)).toBe('failed');
  expect(await load(stalling)).toBe('failed');
});
