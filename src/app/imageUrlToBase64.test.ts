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
