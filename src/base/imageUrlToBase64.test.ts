import { imageUrlToBase64 } from './imageUrlToBase64';

test('an image becomes a data address, and anything else an empty text', async () => {
  const answers = jest.spyOn(globalThis, 'fetch');
  const headers = { 'content-type': 'image/png; charset=binary' };
  answers.mockResolvedValueOnce(new Response(new Uint8Array([1, 2, 3]), { headers }));
  expect(await imageUrlToBase64('https://a.example/icon.png')).toBe('data:image/png;base64,AQID');
  answers.mockResolvedValueOnce(new Response('<html>', { status: 404, headers }));
  expect(await imageUrlToBase64('https://a.example/icon.png')).toBe('');
  answers.mockRejectedValueOnce(new TypeError('Network request failed'));
  expect(await imageUrlToBase64('https://a.example/icon.png')).toBe('');
});

test('an image host that never answers holds nobody up', async () => {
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
});
