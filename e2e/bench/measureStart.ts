import { once } from 'node:events';
import { readFileSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Browser } from 'playwright-core';
import { PHONE, startHarness } from '../harness';
import { buildScript } from './buildScript';
import { getMedian } from './getMedian';
import { limitTime } from './limitTime';
import type { Measurement } from './types';

const STARTS = 5;
/** API latency on a good connection, in milliseconds. */
const API_LATENCY = 50;

/**
 * Runs in the page: reports the time from navigation start until the first card's image has loaded.
 */
function reportFirstCard(bench: string): void {
  const look = () => {
    const isRendered = [...document.images].some(
      ({ src, complete, naturalWidth }) => src.includes('/wide/') && complete && naturalWidth > 0,
    );
    if (isRendered) navigator.sendBeacon(`${bench}/first-card`, String(performance.now()));
    else requestAnimationFrame(look);
  };
  look();
}

/** Serves the bare page the same way as the app's page, and collects the reported timings. */
async function openBench(): Promise<Server> {
  const script = readFileSync(buildScript('barePage.tsx'));
  const server = createServer(async (request, response) => {
    const { pathname, searchParams } = new URL(request.url ?? '', 'http://bench');
    if (pathname === '/first-card') {
      const body = Buffer.concat(await request.toArray());
      response.end();
      server.emit('first card', Number(body));
      return;
    }
    response.writeHead(200, {
      'content-type': pathname === '/script.js' ? 'text/javascript' : 'text/html',
      'cache-control': pathname === '/script.js' ? 'max-age=3600' : 'no-store',
    });
    if (pathname === '/script.js') response.end(script);
    // Give a new window time to finish its own start-up work.
    else if (pathname === '/window')
      response.end(
        `<script>setTimeout(() => location.replace(${searchParams.get('next')}), 1000)</script>`,
      );
    else
      response.end(`<!doctype html><script>${searchParams.get('script')}</script>
        <div id="root" style="display: flex; height: 100vh"></div>
        <script src="/script.js"></script>`);
  });
  server.listen(0, '127.0.0.1');
  await once(server, 'listening');
  return server;
}

interface Visitor {
  open(page: string): Promise<number>;
  leave(): Promise<void>;
}

/**
 * Opens pages with no debugger attached, like a real browser: an inspected page parses its scripts
 * a second time to find each request's initiator.
 */
async function sendVisitor(browser: Browser, bench: Server): Promise<Visitor> {
  const { port } = bench.address() as AddressInfo;
  const session = await browser.newBrowserCDPSession();
  const { browserContextId } = await session.send('Target.createBrowserContext');
  return {
    async open(page) {
      const next = encodeURIComponent(JSON.stringify(page));
      const url = `http://127.0.0.1:${port}/window?next=${next}`;
      const firstCard = once(bench, 'first card');
      const window = { url, browserContextId, newWindow: true, ...PHONE };
      const { targetId } = await session.send('Target.createTarget', window);
      const [time] = await limitTime(firstCard, `the first card of ${page}`);
      // The page persists its state after a short delay.
      await new Promise(resolve => setTimeout(resolve, 1500));
      await session.send('Target.closeTarget', { targetId });
      return time;
    },
    leave: () => session.send('Target.disposeBrowserContext', { browserContextId }).then(() => {}),
  };
}

/** Times the pages in turn, so that a change in the machine's load affects them all alike. */
async function timeInTurn(visits: (() => Promise<number>)[], warmUps: number): Promise<number[]> {
  const times = visits.map((): number[] => []);
  for (let round = 0; round < warmUps + STARTS; round += 1) {
    for (const [index, visit] of visits.entries()) times[index]?.push(await visit());
  }
  return times.map(own => getMedian(own.slice(warmUps)));
}

function timeFirstVisits(browser: Browser, bench: Server, pages: string[]): Promise<number[]> {
  const visits = pages.map(page => async () => {
    const visitor = await sendVisitor(browser, bench);
    return visitor.open(page).finally(visitor.leave);
  });
  // The first round warms up the browser, and the mock server's image cache.
  return timeInTurn(visits, 1);
}

async function timeLaterVisits(browser: Browser, bench: Server, pages: string[]) {
  const visitor = await sendVisitor(browser, bench);
  const visits = pages.map(page => () => visitor.open(page));
  // The second visit still fills the browser's code cache.
  return timeInTurn(visits, 2).finally(visitor.leave);
}

/** Compares start-up with a bare page that only fetches and renders the same content. */
export async function measureStart(): Promise<Measurement[]> {
  const bench = await openBench();
  const { port } = bench.address() as AddressInfo;
  const origin = `http://127.0.0.1:${port}`;
  // tsx wraps functions in a `__name` helper that the page doesn't define.
  const script = `globalThis.__name = value => value; (${reportFirstCard})('${origin}')`;
  const harness = await startHarness(script);
  harness.service.faults.add({ path: '*', delay: API_LATENCY });
  const own = `window.serviceOrigin = '${harness.service.origin}'; ${script}`;
  const barePage = `${origin}/?script=${encodeURIComponent(own)}`;
  try {
    const pages = [barePage, harness.origin];
    const [bareFirst = 0, first = 0] = await timeFirstVisits(harness.browser, bench, pages);
    const [bare = 0, application = 0] = await timeLaterVisits(harness.browser, bench, pages);
    return [
      { name: 'First visit: first card of a bare page', value: bareFirst, unit: 'ms' },
      { name: 'First visit: first card of the application', value: first, unit: 'ms' },
      {
        name: 'First visit: the application against the bare page',
        value: first / bareFirst,
        unit: 'times',
        target: 1.3,
      },
      { name: 'Later visits: first card of a bare page', value: bare, unit: 'ms' },
      { name: 'Later visits: first card of the application', value: application, unit: 'ms' },
      {
        name: 'Later visits: the application against the bare page',
        value: application / bare,
        unit: 'times',
        target: 1.2,
      },
    ];
  } finally {
    bench.close();
    bench.closeAllConnections();
    await harness.close();
  }
}
