import { HttpClient } from './HttpClient';

/** A connection that delivers one byte after each of these seconds, and a playlist at once. */
function createSlowClient(...delays: number[]): HttpClient {
  const wait = (seconds: number) => new Promise(resolve => setTimeout(resolve, seconds * 1000));
  return new HttpClient(async url => {
    const remaining = url.endsWith('.m3u8') ? [0] : [...delays];
    const read = async () => {
      const delay = remaining.shift();
      if (delay === undefined) return { done: true };
      await wait(delay);
      return { done: false, value: Uint8Array.of(delay) };
    };
    const arrayBuffer = async () => {
      await wait(remaining.reduce((sum, delay) => sum + delay));
      return Uint8Array.from(remaining).buffer;
    };
    return { status: 200, arrayBuffer, body: { getReader: () => ({ read }) } } as never;
  });
}

async function load(client: HttpClient, url = '/0.m4s'): Promise<unknown> {
  const result = client.getFile(url).catch(() => 'failed');
  await jest.advanceTimersByTimeAsync(200_000);
  return result;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('after a timeout, a file may take as long as data arrives', async () => {
  const slow = createSlowClient(50, 50, 50);
  expect(await load(slow)).toBe('failed');
  expect(await load(slow)).toEqual(Uint8Array.of(50, 50, 50));
  // It arrives with its headers, which says nothing about the speed.
  await load(slow, '/index.m3u8');
  expect(await load(slow)).toEqual(Uint8Array.of(50, 50, 50));

  const stalling = createSlowClient(50, 70);
  expect(await load(stalling)).toBe('failed');
  expect(await load(stalling)).toBe('failed');
});
