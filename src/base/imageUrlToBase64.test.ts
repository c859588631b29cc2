import { imageUrlToBase64 } from './imageUrlToBase64';

test('returns a data URL for an image and an empty string otherwise', async () => {
  const responses = jest.spyOn(globalThis, 'fetch');
  const headers = { 'content-type': 'image/png; charset=binary' };
  responses.mockResolvedValueOnce(new Response(new Uint8Array([1, 2, 3]), { headers }));
  expect(await imageUrlToBase64('https://a.example/icon.png')).toBe('data:image/png;base64,AQID');
  responses.mockResolvedValueOnce(new Response('<html>', { status: 404, headers }));
  expect(await imageUrlToBase64('https://a.example/icon.png')).toBe('');
  responses.mockRejectedValueOnce(new TypeError('Network request failed'));
  expect(await imageUrlToBase64('https://a.example/icon.png')).toBe('');
});

test('times out only once when the image host never responds', async () => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (_url, request) =>
      new Promise((_resolve, reject) => {
        request?.signal?.addEventListener('abort', () => reject(new Error('aborted')));
      }),
  );
  const image = imageUrlToBase64('https://a.example/icon.png');
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await image).toBe('');
  // Resolves without a second wait.
  expect(await imageUrlToBase64('https://a.example/icon.png')).toBe('');
});
