import { authBrowser } from './index.web';

it('navigates to the sign-in page with a same-origin redirect URL', async () => {
  const assign = jest.fn();
  const location = { origin: 'https://app.example', assign };
  Object.defineProperty(window, 'location', { configurable: true, value: location });
  const redirectUrl = 'club://login/openid/club';
  const query = new URLSearchParams({ bundle_id: 'club', redirect_url: redirectUrl });

  await authBrowser.open(`https://club.example/login?${query}`, redirectUrl);
  const target = new URL(String(assign.mock.calls[0]?.[0]));
  expect(target.origin).toBe('https://club.example');
  expect(Object.fromEntries(target.searchParams)).toEqual({
    bundle_id: 'club',
    redirect_url: 'https://app.example/login/openid/club',
  });
});
