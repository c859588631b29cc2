import type { Page } from 'playwright-core';
import { startHarness } from '../harness';
import { buildScript } from './buildScript';
import { getMedian } from './getMedian';
import { limitTime } from './limitTime';
import type { Measurement } from './types';

const RUNS = 5;
/** Episodes of about six minutes and about an hour. */
const SHORT_VIDEO = '22101';
const LONG_VIDEO = '23101';
const SAMPLE_INTERVAL = 250;

const timeEngine = (page: Page, id: string) =>
  limitTime(
    page.evaluate(video => window.downloadPage.timeEngine(video), id),
    `the download of video ${id}`,
  );

/** The most that the page holds on to during a download, in megabytes, including buffers. */
async function measurePeakMemory(page: Page, id: string): Promise<number> {
  const devTools = await page.context().newCDPSession(page);
  let isDone = false;
  let peak = 0;
  const sample = async () => {
    while (!isDone) {
      await devTools.send('HeapProfiler.collectGarbage');
      const { usedSize, backingStorageSize } = await devTools.send('Runtime.getHeapUsage');
      peak = Math.max(peak, usedSize + backingStorageSize);
      await page.waitForTimeout(SAMPLE_INTERVAL);
    }
  };
  const download = timeEngine(page, id).finally(() => {
    isDone = true;
  });
  await Promise.all([download, sample()]);
  return peak / 2 ** 20;
}

/** A download compared with plain `fetch` of the same segments into the same store. */
export async function measureDownload(): Promise<Measurement[]> {
  const script = buildScript('downloadPage.ts');
  const harness = await startHarness();
  const { accounts, origin, requests } = harness.service;
  try {
    const account = accounts.findByEmail('fan@vantor.example');
    if (!account) throw new Error('The sample user is missing');
    const page = await harness.browser.newPage();
    await page.goto(`${origin}/control/requests`);
    await page.addScriptTag({ path: script });
    await page.evaluate(
      ([base = '', token = '']) => window.downloadPage.signIn(base, token),
      [origin, accounts.issue(account, 'qor.vantor').authorisationToken],
    );

    // The first run warms up the browser and the mock server, and shows what there is to fetch.
    await timeEngine(page, SHORT_VIDEO);
    const urls = requests
      .find('/streams/')
      .map(({ path }) => origin + path)
      .filter(url => !url.endsWith('.m3u8'));
    const times = { engine: [] as number[], bare: [] as number[] };
    for (let run = 0; run < RUNS; run += 1) {
      times.bare.push(await page.evaluate(list => window.downloadPage.timeFetch(list), urls));
      times.engine.push(await timeEngine(page, SHORT_VIDEO));
    }
    const bare = getMedian(times.bare);
    const engine = getMedian(times.engine);
    const short = await measurePeakMemory(page, SHORT_VIDEO);
    const long = await measurePeakMemory(page, LONG_VIDEO);
    return [
      {
        name: `Fetching and storing ${urls.length} segments, four at a time`,
        value: bare,
        unit: 'ms',
      },
      { name: 'Downloading the same video', value: engine, unit: 'ms' },
      { name: 'A download against plain fetch', value: engine / bare, unit: 'times', target: 1.3 },
      { name: 'Memory while downloading six minutes', value: short, unit: 'MB' },
      { name: 'Additional memory for an hour', value: long - short, unit: 'MB', target: 2 },
    ];
  } finally {
    await harness.close();
  }
}
