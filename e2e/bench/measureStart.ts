import { once } from 'node:events';
import { readFileSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Browser } from 'playwright-core';
import { openStage, PHONE } from '../viewer';
import { buildScript } from './buildScript';
import { getMedian } from './getMedian';
import type { Measurement } from './types';

const STARTS = 5;

/** Runs in the page: tells the bench how long the first card's picture took from the start of the page. */
function reportFirstCard(bench: string): void {
  const look = () => {
    const isDrawn = [...document.images].some(
      ({ src, complete, naturalWidth }) => src.includes('/wide/') && complete && naturalWidth > 0,
    );
    if (isDrawn) navigator.sendBeacon(`${bench}/first-card`, String(performance.now()));
    else requestAnimationFrame(look);
  };
  look();
}

/** Serves the bare page, as the application's own page is served, and hears how long pages took. */
async function openBench(): Promise<Server> {
  const script = readFileSync(buildScript('barePage.tsx'));
  const server = createServer(async (request, answer) => {
    const { pathname, searchParams } = new URL(request.url ?? '', 'http://bench');
    if (pathname === '/first-card') {
      const body = Buffer.concat(await request.toArray());
      answer.end();
      server.emit('first card', Number(body));
      return;
    }
    answer.writeHead(200, {
      'content-type': pathname === '/script.js' ? 'text/javascript' : 'text/html',
    });
    if (pathname === '/script.js') answer.end(script);
    // A new window is busy with itself for a while.
    else if (pathname === '/window')
      answer.end(
        `<script>setTimeout(() => location.replace(${searchParams.get('next')}), 1000)</script>`,
      );
    else
      answer.end(`<!doctype html><script>${searchParams.get('script')}</script>
        <div id="root" style="display: flex; height: 100vh"></div>
        <script src="/script.js"></script>`);
  });
  server.listen(0, '127.0.0.1');
  await once(server, 'listening');
  return server;
}

/**
 * Opens the page as a viewer's browser does, with nobody attached to it: a page that is watched
 * reads its scripts a second time, to say where each request comes from.
 */
async function timeStart(browser: Browser, bench: Server, page: string): Promise<number> {
  const { port } = bench.address() as AddressInfo;
  const next = encodeURIComponent(JSON.stringify(page));
  const url = `http://127.0.0.1:${port}/window?next=${next}`;
  const session = await browser.newBrowserCDPSession();
  const { browserContextId } = await session.send('Target.createBrowserContext');
  const firstCard = once(bench, 'first card');
  await session.send('Target.createTarget', { url, browserContextId, ...PHONE });
  const [time] = await firstCard;
  await session.send('Target.disposeBrowserContext', { browserContextId });
  await session.detach();
  return time;
}

/** A start against the least that would show the same: a page that only asks and draws. */
export async function measureStart(): Promise<Measurement[]> {
  const bench = await openBench();
  const { port } = bench.address() as AddressInfo;
  const origin = `http://127.0.0.1:${port}`;
  // The compiler of these files marks functions with a helper that the page doesn't have.
  const script = `globalThis.__name = value => value; (${reportFirstCard})('${origin}')`;
  const stage = await openStage(script);
  const own = `window.serviceOrigin = '${stage.service.origin}'; ${script}`;
  const bareAddress = `${origin}/?script=${encodeURIComponent(own)}`;
  const times = { application: [] as number[], bare: [] as number[] };
  try {
    for (let start = 0; start <= STARTS; start += 1) {
      times.bare.push(await timeStart(stage.browser, bench, bareAddress));
      times.application.push(await timeStart(stage.browser, bench, stage.origin));
    }
  } finally {
    bench.close();
    await stage.close();
  }
  // The first one warms up the browser and the service.
  const bare = getMedian(times.bare.slice(1));
  const application = getMedian(times.application.slice(1));
  return [
    { name: 'First card of a bare page', value: bare, unit: 'ms' },
    { name: 'First card of the application', value: application, unit: 'ms' },
    {
      name: 'The application against the bare page',
      value: application / bare,
      unit: 'times',
      target: 1.5,
    },
  ];
}
