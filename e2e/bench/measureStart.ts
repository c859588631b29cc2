import { readFileSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Page } from 'playwright-core';
import { openStage, PHONE, type Stage } from '../viewer';
import { buildScript } from './buildScript';
import { getMedian } from './getMedian';
import type { Measurement } from './types';

const STARTS = 5;

/** Milliseconds from the start of the page until the first card's picture is drawn. */
async function waitForFirstCard(page: Page): Promise<number> {
  const time = await page.waitForFunction(
    () =>
      [...document.images].some(
        ({ src, complete, naturalWidth }) => src.includes('/wide/') && complete && naturalWidth > 0,
      ) && performance.now(),
    undefined,
    { polling: 'raf' },
  );
  return Number(await time.jsonValue());
}

async function timeStarts(stage: Stage, address: string): Promise<number> {
  const times: number[] = [];
  for (let start = 0; start <= STARTS; start += 1) {
    const context = await stage.browser.newContext({ viewport: PHONE });
    const page = await context.newPage();
    await page.goto(address);
    times.push(await waitForFirstCard(page));
    await context.close();
  }
  // The first one warms up the browser and the service.
  return getMedian(times.slice(1));
}

/** Serves the bare page, as the application's own page is served. */
async function serveBarePage(serviceOrigin: string): Promise<{ origin: string; server: Server }> {
  const script = readFileSync(buildScript('barePage.tsx'));
  const page = `<!doctype html><div id="root" style="display: flex; height: 100vh"></div>
    <script>window.serviceOrigin = '${serviceOrigin}'</script><script src="/script.js"></script>`;
  const server = createServer(({ url }, answer) => {
    const isScript = url === '/script.js';
    answer.writeHead(200, { 'content-type': isScript ? 'text/javascript' : 'text/html' });
    answer.end(isScript ? script : page);
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  return { origin: `http://127.0.0.1:${port}`, server };
}

/** A start against the least that would show the same: a page that only asks and draws. */
export async function measureStart(): Promise<Measurement[]> {
  const stage = await openStage();
  const { origin: bareOrigin, server } = await serveBarePage(stage.service.origin);
  try {
    const bare = await timeStarts(stage, bareOrigin);
    const application = await timeStarts(stage, stage.origin);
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
  } finally {
    server.close();
    await stage.close();
  }
}
