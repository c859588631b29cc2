/*
 * Checks web sign-in through navigateInAuthFlow, with the in-app browser, the link opener and the
 * consent step replaced by spies. One test follows the in-app path from the built URL to the
 * forwarded response, the other covers the system browser and a provider without a client name.
 */
import { ConsentManager } from '#/analytics/ConsentManager';
import { authBrowser } from '#/platform/authBrowser';
import { links } from '#/platform/links';
import { flushPromises } from '#/testing/flushPromises';
import { makeToken } from '#/testing/makeToken';
import { setupTestSession } from '#/testing/setupTestSession';
import { navigateInAuthFlow } from './navigation';

const open = jest.spyOn(authBrowser, 'open');
const openLink = jest.spyOn(links, 'open').mockResolvedValue();
const isAvailable = jest.spyOn(authBrowser, 'isAvailable').mockResolvedValue(true);
// Appends a marker that shows whether the consent step ran: the first test expects it in the URL,
// the second expects it to be absent.
jest.spyOn(ConsentManager, 'transformUrlWithConsent').mockImplementation(async url => `${url}&c=1`);

/**
 * The space exercises the encoding: redirect_url must come out of the query equal to the redirect
 * URL that the browser was given.
 */
const gigya = { name: 'GIGYA', clientId: 'club id' };

// mockReset also drops the behaviour of `open`, so its response is set again; openLink loses only
// its calls and keeps resolving.
beforeEach(() => {
  open.mockReset().mockResolvedValue('club://login/gigya/club?code=x');
  openLink.mockClear();
});

it('opens the web page of a provider instead of a screen, and forwards its response', async () => {
  const test = setupTestSession();
  await test.signIn({ authorisationToken: makeToken({ sub: 'ann|7' }) });
  const passProps = { provider: gigya };
  navigateInAuthFlow({ componentId: 'component', screen: 'loginGigya', passProps });
  // The browser opens only after several awaits, which navigateInAuthFlow doesn't wait for.
  await flushPromises();

  expect(test.screens.navigate).not.toHaveBeenCalled();
  const [url = '', redirectUrl] = open.mock.calls[0] ?? [];
  const { origin, searchParams } = new URL(url);
  expect(origin).toBe('https://club.example');
  expect(Object.fromEntries(searchParams)).toEqual({
    authentication_provider_name: 'GIGYA',
    bundle_id: 'club',
    exid: 'ann|7',
    redirect_url: redirectUrl,
    type: 'login',
    use_token_exchange: 'true',
    c: '1',
  });
  expect(openLink).toHaveBeenCalledWith('club://login/gigya/club?code=x');
});

it('falls back to the system browser without an in-app one, and opens nothing without a client', async () => {
  setupTestSession();
  isAvailable.mockResolvedValueOnce(false);
  const provider = { name: 'OPENID_CONNECT', openIdClientName: 'club' };
  const move = { componentId: 'component', screen: 'registerOpenId' };
  navigateInAuthFlow({ ...move, passProps: { provider } });
  await flushPromises();
  expect(openLink).toHaveBeenCalledWith(expect.stringMatching(/^https:.*type=signup(?!.*&c=1)/));
  expect(open).not.toHaveBeenCalled();

  // Without openIdClientName the sign-in stops before it reaches a browser, so the count stays at
  // the one link from above.
  navigateInAuthFlow({ ...move, passProps: { provider: { name: 'OPENID_CONNECT' } } });
  await flushPromises();
  expect(openLink).toHaveBeenCalledTimes(1);
});
