/*
 * Builds the mock server's shared state, mounts the route groups around it on one Hono app and
 * listens on the loopback interface. The state has to exist first, because the route factories
 * that need it close over the same backend object. A request outside `/control` passes CORS, the
 * request log and the faults, in that order, before it reaches a route. Once the port is known, a
 * timer starts to poll the announcer. Closing stops the timer first and then the server.
 */
import type { AddressInfo } from 'node:net';
import { createAdaptorServer } from '@hono/node-server';
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { createAnalyticsRoutes, createEnvelopeRoutes } from './analytics/analyticsRoutes';
import { createAthleteRoutes } from './athletes/athleteRoutes';
import { LiveFights } from './athletes/LiveFights';
import { createStatsRoutes } from './athletes/statsRoutes';
import type { Backend } from './Backend';
import { Catalogue } from './content/Catalogue';
import { createContentRoutes } from './content/contentRoutes';
import { createItemRoutes } from './content/itemRoutes';
import { createControlRoutes } from './control/controlRoutes';
import { DownloadGrants } from './downloads/DownloadGrants';
import { createDownloadControlRoutes, createDownloadRoutes } from './downloads/downloadRoutes';
import { Engagement } from './engagement/Engagement';
import {
  createEngagementControlRoutes,
  createEngagementRoutes,
} from './engagement/engagementRoutes';
import { Faults } from './faults/Faults';
import { createGuideRoutes } from './guide/guideRoutes';
import { fail } from './http/fail';
import { RequestLog } from './http/RequestLog';
import type { ServiceEnv } from './http/ServiceEnv';
import { imageRoutes } from './images/imageRoutes';
import { labelRoutes } from './labels/labelRoutes';
import { fillSampleLibraries } from './lists/fillSampleLibraries';
import { createLibraryRoutes } from './lists/libraryRoutes';
import { createWatchlistRoutes } from './lists/watchlistRoutes';
import { Announcer } from './live/Announcer';
import { Broker } from './live/Broker';
import { createBrokerRoutes } from './live/brokerRoutes';
import { LiveEvents } from './live/LiveEvents';
import { createMenuRoutes } from './menus/menuRoutes';
import { createNewsRoutes } from './news/newsRoutes';
import { createPageRoutes } from './pages/pageRoutes';
import { createPlaybackRoutes } from './playback/playbackRoutes';
import { createStreamRoutes } from './playback/streamRoutes';
import { Tickets } from './playback/Tickets';
import { createPluginHostRoutes, pluginRoutes } from './plugins/pluginRoutes';
import { getPresets } from './presets/presets';
import { createAccountRoutes } from './profiles/accountRoutes';
import { createPartitionRoutes, partitionListRoutes } from './profiles/partitionRoutes';
import { createProfileRoutes } from './profiles/profileRoutes';
import { signUpRoutes } from './profiles/signUpRoutes';
import { RealmSettings } from './realms/RealmSettings';
import type { RealmId } from './realms/realmIds';
import { createRealmRoutes } from './realms/realmRoutes';
import { ErrorReports } from './reports/ErrorReports';
import { createReportRoutes } from './reports/reportRoutes';
import { createSearchRoutes } from './search/searchRoutes';
import { Accounts } from './session/Accounts';
import { identifyCaller, requireSession } from './session/identifyCaller';
import { createSignInRoutes } from './session/signInRoutes';
import { siteRoutes } from './site/siteRoutes';
import { createInitRoutes } from './start/initRoutes';
import { createTvExchangeRoutes, tvProviderRoutes } from './tv/tvProviderRoutes';
import { updateRoutes } from './updates/updateRoutes';

export interface ServiceOptions {
  /** A free port is chosen when undefined or 0. */
  port?: number;
  /** Returns epoch milliseconds; defaults to the system clock. */
  now?: () => number;
  /** Token signing key: with the same key, tokens from an earlier run stay valid. */
  tokenKey?: string;
  /** Comma-separated names of presets. */
  preset?: string;
}

/** A running mock server, with its state exposed for inspection and control. */
export interface Service extends Backend {
  /**
   * Built from the port that was really bound, so it is also right when a free port was chosen.
   */
  origin: string;
  /**
   * Resolves once the server has shut down. A second call rejects, because Node reports an error
   * when a server that isn't running is closed.
   */
  close(): Promise<void>;
}

const LOOPBACK = '127.0.0.1';
/**
 * In milliseconds of real time: replacing `now` with a test clock doesn't speed up the polling.
 */
const POLL_INTERVAL = 1000;

/**
 * Hands the same clock to the parts that depend on time, so a test that moves `now` moves them all
 * together.
 */
function createBackend(now: () => number, tokenKey: string): Backend {
  // One catalogue per realm, made when it is first asked for and then kept, so that later requests
  // see the same object.
  const catalogues = new Map<RealmId, Catalogue>();
  const getCatalogue = (realm: RealmId) => {
    // A new catalogue gets the time of its first use, not of the server's start. On a hit, the
    // line below only stores the same object again.
    const catalogue = catalogues.get(realm) ?? new Catalogue(realm, now());
    catalogues.set(realm, catalogue);
    return catalogue;
  };
  const accounts = new Accounts(tokenKey, now);
  // Needs the accounts, so it comes after them. It also creates this realm's catalogue at start,
  // while other realms wait for their first request.
  fillSampleLibraries(accounts, getCatalogue('qor.vantor'), now());
  // Held in a constant because `Engagement` must publish through the very broker that the backend
  // exposes; with a second instance, its events would not reach that one.
  const live = new Broker(now);
  return {
    now,
    accounts,
    analytics: [],
    getCatalogue,
    downloads: new DownloadGrants(),
    engagement: new Engagement(live, now),
    events: new LiveEvents(now),
    faults: new Faults(),
    live,
    fights: new LiveFights(now),
    reports: new ErrorReports(),
    requests: new RequestLog(),
    settings: new RealmSettings(),
    tickets: new Tickets(),
  };
}

/** The API routes. Those registered before `requireSession` are public. */
function createApi(backend: Backend) {
  // Hono runs middleware and routes in the order of registration, so moving a line changes what a
  // route can rely on. The report routes come before `identifyCaller` and can't count on a known
  // caller. The routes between the two `use` calls run after the caller is identified but need no
  // session. Whatever calls `getSession` belongs after `requireSession`.
  return new Hono<ServiceEnv>()
    .route('/', createReportRoutes(backend))
    .use(identifyCaller(backend.accounts))
    .route('/', createInitRoutes(backend))
    .route('/', createRealmRoutes(backend))
    .route('/', createSignInRoutes(backend))
    .route('/', labelRoutes)
    .route('/', signUpRoutes)
    .route('/', partitionListRoutes)
    .use(requireSession)
    .route('/', createAccountRoutes(backend))
    .route('/', createProfileRoutes(backend))
    .route('/', createPartitionRoutes(backend))
    .route('/', createTvExchangeRoutes(backend))
    .route('/', createEnvelopeRoutes(backend))
    .route('/', createMenuRoutes(backend))
    .route('/', createNewsRoutes(backend))
    .route('/', createItemRoutes(backend))
    .route('/', createPageRoutes(backend))
    .route('/', createContentRoutes(backend))
    .route('/', createLibraryRoutes(backend))
    .route('/', createWatchlistRoutes(backend))
    .route('/', createDownloadRoutes(backend))
    .route('/', createGuideRoutes(backend))
    .route('/', createAthleteRoutes(backend))
    .route('/', pluginRoutes)
    .route('/', createStatsRoutes(backend))
    .route('/', createPlaybackRoutes(backend))
    .put('/v2/device/FIREBASE/:device', context => context.json({}));
}

/**
 * The order matters here too. A control route answers before the later middleware is reached, so
 * control calls are neither logged nor subject to faults, and a fault can still be lifted while it
 * is active. CORS answers preflight requests itself, so these don't get to the log or the faults.
 * The log comes before the faults, so that a request that a fault answers passes through it as
 * well.
 */
function createApp(backend: Backend) {
  const app = new Hono<ServiceEnv>()
    // Before the CORS rule, and closed to web pages: these routes expose tokens and change state.
    .use('/control/*', async (context, next) =>
      context.req.header('origin') ? fail(context, 403, 'forbidden') : next(),
    )
    .route('/control', createControlRoutes(backend))
    .route('/control', createEngagementControlRoutes(backend))
    .route('/control/downloads', createDownloadControlRoutes(backend))
    .use(
      cors({
        origin: '*',
        exposeHeaders: ['ReplacementAuthorisation', 'outside-region', 'request-id'],
        maxAge: 7200,
      }),
    )
    .use(backend.requests.record)
    .use(backend.faults.apply)
    .route('/api', createApi(backend))
    .route('/analytics', createAnalyticsRoutes(backend))
    .route('/engagement/api/v1', createEngagementRoutes(backend))
    .route('/', createPluginHostRoutes(backend))
    .route('/', imageRoutes)
    .route('/', createSearchRoutes(backend))
    .route('/', createStreamRoutes(backend))
    .route('/site', siteRoutes)
    .route('/tv', tvProviderRoutes)
    .route('/updates', updateRoutes)
    .route('/', createBrokerRoutes(backend));
  // Reached when no route has answered, which includes unknown paths below the mounted prefixes.
  app.notFound(context => fail(context, 404, 'notFound404'));
  // Replaces Hono's own handler, so an `HTTPException` thrown in a route also ends as a 500 here.
  // The details go to the console, and the client gets only the general message.
  app.onError((error, context) => {
    console.error(error);
    return fail(context, 500, 'sorrySomethingWentWrong');
  });
  return app;
}

/** Starts the mock server on the loopback interface. */
export async function startService({
  port = 0,
  now = Date.now,
  tokenKey = 'mock-server',
  preset,
}: ServiceOptions = {}): Promise<Service> {
  // State and presets are complete before the server listens, so the first request already meets
  // them.
  const backend = createBackend(now, tokenKey);
  backend.settings.presets = getPresets(preset);
  // Only creates the server. Listening is a separate step, so that its failure can be awaited.
  const server = createAdaptorServer({ fetch: createApp(backend).fetch });
  // Whichever comes first settles the promise: a port that is already in use makes `startService`
  // reject instead of raising an unhandled error event.
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, LOOPBACK, resolve);
  });
  // The address is known only after listening, and is an object because the server listens on a
  // port, not on a pipe. With `port` 0 and 53124 chosen by the system, the origin ends in
  // `:53124`.
  const origin = `http://${LOOPBACK}:${(server.address() as AddressInfo).port}`;
  // Has to wait until here because it needs the final origin.
  const announcer = new Announcer(backend, origin);
  const timer = setInterval(() => announcer.look(), POLL_INTERVAL);
  // A shallow copy: its fields are the same objects that the routes use, so changing
  // `service.downloads.limits` takes effect in the running server. Assigning a new object to a
  // field of the service itself would not reach the routes.
  return {
    ...backend,
    origin,
    close: () => {
      // First, so that the announcer doesn't look again while the server shuts down.
      clearInterval(timer);
      return new Promise((resolve, reject) => {
        // Stops new connections, but calls back only when the open ones have ended. That is why
        // they are cut off afterwards: in the reverse order, a client could connect in between and
        // delay the end. The `in` check is there because the adaptor's server type also covers
        // HTTP/2 servers, which may lack the method.
        server.close(error => (error ? reject(error) : resolve()));
        // Long polls stay open for minutes, and silent faults forever.
        if ('closeAllConnections' in server) server.closeAllConnections();
      });
    },
  };
}
