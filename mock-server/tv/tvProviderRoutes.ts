import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import type { AuthenticationProvider } from '#/session/types';
import type { Backend } from '../Backend';
import { fail } from '../http/fail';
import { readBody } from '../http/readBody';
import type { ServiceEnv } from '../http/ServiceEnv';
import { getSession } from '../session/getSession';

const REQUESTOR = 'vantor';
const CLIENT = { client_id: 'tv-client', client_secret: 'tv-client-secret' };
const ACCESS_TOKEN = 'tv-access-token';

const networks = [
  { id: 'brisa', displayName: 'Canal Brisa' },
  { id: 'fjordnet', displayName: 'Fjordnet' },
  { id: 'halcyon', displayName: 'Halcyon Cable' },
  { id: 'alder', displayName: 'Alder Fibre' },
  { id: 'copperline', displayName: 'Copperline TV' },
  { id: 'kestrel', displayName: 'Kestrel Satellite' },
  { id: 'lumen', displayName: 'Lumen Valley' },
  { id: 'meseta', displayName: 'Meseta Cable' },
  { id: 'northmoor', displayName: 'Northmoor TV' },
  { id: 'quayside', displayName: 'Quayside Digital' },
  { id: 'tamarack', displayName: 'Tamarack Co-op' },
  { id: 'zephyra', displayName: 'Zephyra Stream' },
];
const WITHOUT_LOGO = 'tamarack';
/** Its subscription is linked to somebody else's account. */
const ALREADY_LINKED = 'halcyon';

const renderPage = (body: string) =>
  `<!doctype html><html lang="en"><meta name="viewport" content="width=device-width"><title>TV provider</title><style>body{max-width:360px;margin:64px auto;padding:0 24px;font:16px/1.5 sans-serif;text-align:center}a{display:block;padding:12px;border-radius:6px;background:#1552b8;color:#fff;text-decoration:none}</style>${body}`;

/** The authentication provider to add to a realm to enable TV provider sign-in. */
export const getTvProvider = (origin: string): AuthenticationProvider => ({
  name: 'ADOBE_DCR',
  baseUri: `${origin}/tv`,
  requestorId: REQUESTOR,
  redirectUri: `${origin}/tv/signed-in`,
  version: 'V2',
  softwareStatement: 'statement',
  allowedProviders: networks.map(({ id }, index) => ({ name: id, display: index < 2 })),
});

const getLogo = (origin: string, id: string, name: string) =>
  id === WITHOUT_LOGO
    ? ''
    : `${origin}/images/original/vantor/logo/${encodeURIComponent(name)}.svg`;

/** Mocks the third-party TV authentication service; every provider accepts every user. */
export const tvProviderRoutes = new Hono<ServiceEnv>()
  .post('/o/client/register', context =>
    context.json({ ...CLIENT, grant_types: ['client_credentials'] }),
  )
  .post('/o/client/token', async context => {
    const form = new URLSearchParams(await context.req.text());
    const isKnown = form.get('client_secret') === CLIENT.client_secret;
    return isKnown ? context.json({ access_token: ACCESS_TOKEN }) : fail(context, 401, 'refused');
  })
  .get('/api/v1/config/:requestor', context => {
    const { origin } = new URL(context.req.url);
    const value = (text: string) => ({ value: text });
    const mvpd = networks.map(({ displayName, id }) => ({
      id: value(id),
      displayName: value(displayName),
      logoUrl: value(getLogo(origin, id, displayName)),
    }));
    return context.json({ requestor: { mvpds: { mvpd } } });
  })
  .get('/api/v2/:requestor/configuration', context => {
    const { origin } = new URL(context.req.url);
    const mvpds = networks.map(network => ({
      ...network,
      logoUrl: getLogo(origin, network.id, network.displayName),
    }));
    return context.json({ requestor: { mvpds } });
  })
  .post('/api/v2/:requestor/sessions', context => context.json({ url: '/sign-in' }))
  .get('/api/v1/authenticate', context => context.redirect('/tv/sign-in'))
  .get('/sign-in', context =>
    context.html(
      renderPage(
        '<h1>Your TV provider</h1><p>This sample page accepts every subscriber.</p><a href="/tv/signed-in">Sign in</a>',
      ),
    ),
  )
  // In a browser the app can't read its iframe's location, so the page announces it.
  .get('/signed-in', context =>
    context.html(
      renderPage(
        `<h1>You are signed in</h1><script>parent.postMessage({ type: 'navigation', url: location.href }, '*')</script>`,
      ),
    ),
  );

/** The API side of TV provider sign-in: a verified subscriber becomes a member. */
export function createTvExchangeRoutes({ accounts }: Backend) {
  return new Hono<ServiceEnv>()
    .post('/v3/adobe/regcode', context =>
      context.json({ accessToken: ACCESS_TOKEN, code: 'TV4700' }),
    )
    .post('/v3/adobe/token', async context => {
      const { account, profile } = getSession(context);
      const { accessToken, mvpd } = await readBody(context);
      if (accessToken !== ACCESS_TOKEN || account.isGuest) return fail(context, 401, 'refused');
      if (mvpd === ALREADY_LINKED) {
        const messages = ['user-4700', 'adobeIdAlreadyLinkedToAnotherAccount'];
        return context.json({ status: 409, messages, requestId: randomUUID().slice(0, 8) }, 409);
      }
      account.plan = 'MEMBER';
      if (!account.linkedAccounts.some(({ provider }) => provider === 'ADOBE_DCR')) {
        account.linkedAccounts.push({ provider: 'ADOBE_DCR', displayName: String(mvpd ?? '') });
      }
      return context.json({
        ...accounts.issue(account, context.get('caller').realm, profile, 'ADOBE_DCR'),
        linkedAccounts: account.linkedAccounts,
      });
    });
}
