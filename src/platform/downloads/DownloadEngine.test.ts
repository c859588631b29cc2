import { runInThisContext } from 'node:vm';
import { File } from 'expo-file-system';
import type { NetworkState } from '#/platform/reachability/types';
import { createMemoryFileStore } from '#/testing/createMemoryFileStore';
import { waitUntil } from '#/testing/waitUntil';
import { type Service, startService } from '../../../mock-server/createService';
import type { Fault } from '../../../mock-server/faults/Faults';
import { DownloadEngine } from './DownloadEngine';
import { HttpClient } from './HttpClient';
import type { DownloadProgressEvent, FileStore, NativeDownloadRecord } from './types';

/** One minute long: 15 segments for each track. */
const ID = '21001';
const DAY = 86_400_000;
/** Node's own, since the global one is React Native's. */
const nodeFetch: typeof fetch = runInThisContext('fetch');
const NodeAbortController: typeof AbortController = runInThisContext('AbortController');

const http = new HttpClient((url, { signal, ...init }) => {
  const aborter = new NodeAbortController();
  if (signal?.aborted) aborter.abort();
  signal?.addEventListener('abort', () => aborter.abort());
  return nodeFetch(url, { ...init, signal: aborter.signal });
});

let service: Service;
let files: FileStore;
let engines: DownloadEngine[];
let elapsed: number;

beforeEach(async () => {
  elapsed = 0;
  engines = [];
  files = createMemoryFileStore();
  service = await startService({ now: () => Date.now() + elapsed });
});
afterEach(async () => {
  jest.restoreAllMocks();
  for (const engine of engines) engine.setToken(undefined);
  await service.close();
});

function issueToken(email = 'fan@vantor.example', profile = 0): string {
  const account = service.accounts.findByEmail(email);
  if (!account) return '';
  return service.accounts.issue(account, 'qor.vantor', account.profiles[profile])
    .authorisationToken;
}

/** Starts the app on the current files. */
function launch() {
  let notify = (_network: NetworkState) => {};
  const toNetwork = (type: NetworkState['type']): NetworkState => ({
    type,
    isConnected: type !== 'none',
    isInternetReachable: null,
  });
  /** Whether the app was kept running, without repetitions. */
  const background: boolean[] = [];
  const engine = new DownloadEngine({
    setBackgroundWork: work => {
      if (background.at(-1) !== Boolean(work)) background.push(Boolean(work));
    },
    files,
    http,
    now: () => Date.now() + elapsed,
    retryDelays: [1, 10],
    reachability: {
      fetch: async () => toNetwork('wifi'),
      addListener: listener => {
        notify = listener;
        return { remove() {} };
      },
    },
  });
  engines.push(engine);
  const events: DownloadProgressEvent[] = [];
  const pauses: unknown[] = [];
  engine.downloadUpdate(event => events.push(JSON.parse(event)));
  engine.downloadPaused(error => pauses.push(error));
  engine.tokenExpired(() => engine.setToken(issueToken()));
  engine.startDownloadsNotifications();
  engine.setup(service.origin, 'qor.vantor', 'key', 'device', { app: 'test' });
  engine.setToken(issueToken());
  const thumbnail = `${service.origin}/stills/bout/1.jpg`;
  return {
    background,
    engine,
    events,
    pauses,
    setNetwork: (type: NetworkState['type']) => notify(toNetwork(type)),
    add: (id = ID, quality = 'LOW') =>
      engine.addDownload(id, 'Title', quality, 'spa', '{"duration":60}', { thumbnail }),
    list: async (shouldCheck = false): Promise<NativeDownloadRecord[]> =>
      (await engine.getAllDownloads(shouldCheck)).map(text => JSON.parse(text)),
    reach: (wanted: string) => waitUntil(() => events.some(({ state }) => state === wanted)),
  };
}

async function launchWithDownload() {
  const app = launch();
  await app.add();
  await app.reach('DOWNLOADED');
  return app;
}

const stall = (segment: number) =>
  service.faults.add({ path: `/streams/*/${segment}.m4s`, kind: 'silent' });
const waitForRequest = (part: string) => waitUntil(() => service.requests.find(part).length);
const listDownloadFolders = async () => (await files.listFolders()).filter(name => /-/.test(name));

test.each([
  ['HIGH', 'video-720'],
  ['MEDIUM', 'video-480'],
  ['LOW', 'video-240'],
])(
  'quality %s stores %s, one audio track, the subtitles and the thumbnail',
  async (quality, track) => {
    const { add, list, reach } = launch();
    await add(ID, quality);
    await reach('DOWNLOADED');
    const tracks = service.requests.find('.m4s').map(({ path }) => path.split('/').at(-2));
    expect(new Set(tracks)).toEqual(new Set([track, 'audio-es']));
    expect(service.requests.find('/streams/').filter(request => request.authorization)).toEqual([]);

    const [{ url = '', subtitles = '', images = '', ...record } = {}] = await list();
    expect(record).toMatchObject({ id: ID, progress: 1, extraData: '{"duration":60}' });
    expect(new File(JSON.parse(images).thumbnail).exists).toBe(true);
    expect((await new File(JSON.parse(subtitles).es).text()).match(/-->/g)).toHaveLength(15);
    const folder = url.replace(/[^/]*$/, '');
    const playlists = (await new File(url).text()).match(/track-\d\.m3u8/g) ?? [];
    const texts = await Promise.all(playlists.map(name => new File(folder + name).text()));
    const names = texts.join('').match(/[\w-]+\.(m4s|mp4)/g) ?? [];
    expect(names.filter(name => new File(folder + name).exists)).toHaveLength(32);
  },
);

test('refuses with a code and stores nothing', async () => {
  const { add, engine, setNetwork } = launch();
  const getCode = (result: Promise<void>) => result.catch(({ code }) => code);
  expect(await getCode(add('../1'))).toBe(-103);
  expect(await getCode(add('900001'))).toBe(-112);
  service.downloads.limits = { downloads: 0 };
  expect(await getCode(add())).toBe(-212);
  expect(await getCode(engine.pauseDownload(ID))).toBe(-100);
  engine.setWiFiOnlyDownloads(true);
  setNetwork('cellular');
  expect(await getCode(add())).toBe(-116);
  engine.setToken(undefined);
  expect(await getCode(add())).toBe(-110);
  expect(await files.listFolders()).toEqual([]);
});

test('completes despite server errors, truncated responses and expired credentials', async () => {
  const { add, events, reach } = launch();
  await add();
  await expect(add()).rejects.toMatchObject({ code: -102 });
  service.faults.add({ path: '/streams/*', kind: 'error', status: 503, every: 9 });
  service.faults.add({ path: '/streams/*.m4s', kind: 'broken', every: 7 });
  service.faults.add({ path: '/streams/*', kind: 'hangUp', every: 11 });
  await waitForRequest('/6.m4s');
  service.tickets.expire();
  service.accounts.expireTokens();
  await reach('DOWNLOADED');
  expect(service.requests.find('/v1/downloads').map(({ status }) => status)).toContain(401);
  const progress = events.map(event => event.progress);
  expect(progress).toEqual([...progress].sort());
});

test.each(['hls', 'mp4'] as const)('an %s download continues after a restart', async format => {
  const readVideo = async ({ url = '' }: Partial<NativeDownloadRecord> = {}) =>
    Buffer.from(await new File(url).bytes());
  files = { ...files, format };
  const expected = await readVideo((await (await launchWithDownload()).list())[0]);

  files = { ...createMemoryFileStore(), format };
  // Slow enough for progress to be saved before the stall.
  service.faults.add({ path: '/streams/*/4.m4s', delay: 600 });
  service.faults.add({ path: '/streams/*/12.m4s', kind: 'silent' });
  service.faults.add({ path: '/streams/*/5.m4s', delay: 600 });
  const first = launch();
  await first.add();
  await first.reach('DOWNLOADING');
  first.engine.setToken(undefined);
  service.faults.clear();
  service.requests.clear();

  const second = launch();
  await second.reach('DOWNLOADED');
  expect(service.requests.find('/1.m4s')).toEqual([]);
  expect((await readVideo((await second.list())[0])).equals(expected)).toBe(true);
});

test('a video that the CDN fails to deliver does not hold up the others', async () => {
  const { add, events } = launch();
  const restore = service.faults.add({ path: '/streams/*/22102/*.m4s', kind: 'error' });
  await add('22102');
  await add();
  const reach = (id: string, wanted: string) =>
    waitUntil(() => events.some(event => event.id === id && event.state === wanted));
  await reach(ID, 'DOWNLOADED');
  restore();
  await reach('22102', 'DOWNLOADING');
});

test('a paused download writes nothing and stays paused after a restart', async () => {
  const release = stall(5);
  const first = launch();
  await first.add();
  await waitForRequest('/5.m4s');
  await expect(first.engine.resumeDownload(ID)).rejects.toMatchObject({ code: -115 });
  await first.engine.pauseDownload(ID);
  const write = jest.spyOn(files, 'write');
  release();

  const { engine, list, reach } = launch();
  expect(await list(true)).toMatchObject([{ downloadState: 'PAUSED' }]);
  await expect(engine.pauseDownload(ID)).rejects.toMatchObject({ code: -114 });
  expect(write).not.toHaveBeenCalled();
  await engine.resumeDownload(ID);
  await reach('DOWNLOADED');
});

test('keeps the app running unless the download waits for Wi-Fi, which it reports once', async () => {
  const release = stall(5);
  const { add, background, engine, pauses, reach, setNetwork } = launch();
  engine.setWiFiOnlyDownloads(true);
  await add();
  await waitForRequest('/5.m4s');
  await engine.pauseDownload(ID);
  await engine.resumeDownload(ID);
  setNetwork('none');
  expect(background).toEqual([false, true, false, true]);
  for (const type of ['cellular', 'none', 'cellular'] as const) setNetwork(type);
  engine.setWiFiOnlyDownloads(true);
  release();
  setNetwork('wifi');
  await reach('DOWNLOADED');
  expect(pauses).toEqual([{ code: -117 }]);
  await waitUntil(() => background.at(-1) === false);
});

test("signing out offline ends the background work for the member's download", async () => {
  stall(5);
  const { add, background, engine, setNetwork } = launch();
  await add();
  await waitForRequest('/5.m4s');
  setNetwork('none');
  await new Promise(setImmediate);
  expect(background.at(-1)).toBe(true);
  engine.setToken(undefined);
  expect(background.at(-1)).toBe(false);
});

test.each<[string, Partial<Fault>]>([
  ['while the network blocks its videos', { kind: 'error', status: 403 }],
  ['when its playlist arrives cut short', { path: '/streams/*.m3u8', kind: 'broken' }],
])('pauses a download %s, and keeps the files', async (_name, fault) => {
  // Slow enough for progress to be saved, and then for the fault to begin before the end.
  for (const segment of [4, 13]) {
    service.faults.add({ path: `/streams/*/${segment}.m4s`, delay: 600 });
  }
  stall(12);
  const { add, engine, events, list, pauses, reach } = launch();
  await add();
  await waitUntil(() => events.some(({ progress }) => progress > 0));
  service.faults.clear();
  const unblock = service.faults.add({ path: '/streams/*', ...fault });
  // Its URLs are requested again.
  service.tickets.expire();
  await reach('PAUSED');
  await waitUntil(() => pauses.length);
  expect(pauses).toEqual([{ code: -209 }]);
  expect(await list()).toMatchObject([{ downloadState: 'PAUSED' }]);

  unblock();
  service.requests.clear();
  await engine.resumeDownload(ID);
  await reach('DOWNLOADED');
  expect(service.requests.find('/1.m4s')).toEqual([]);
});

test.each([
  ['a full disk', () => jest.spyOn(files, 'write').mockRejectedValue(new Error('ENOSPC'))],
  [
    'a disk with room for a part of a segment',
    () => {
      const { writeSync } = File.prototype;
      jest.spyOn(File.prototype, 'writeSync').mockImplementation(function (this: File, content) {
        writeSync.call(this, typeof content === 'string' ? content : content.slice(0, 100));
      });
    },
  ],
  [
    'a refusal on the way',
    () => {
      service.downloads.revoked.add(Number(ID));
      service.tickets.expire();
    },
  ],
])('%s fails the download and removes it', async (_name, breakIt) => {
  const { add, engine, list, reach } = launch();
  await add();
  breakIt();
  await reach('ERROR');
  expect(await listDownloadFolders()).toEqual([]);
  await engine.removeDownload(ID);
  expect(await list()).toEqual([]);
  await waitUntil(() => service.downloads.size === 0);
});

test('keeps a download for its own account', async () => {
  const { engine, list } = await launchWithDownload();
  engine.setToken(issueToken('free@vantor.example'));
  expect(await list(true)).toEqual([]);
  await expect(engine.getDownload(ID, false)).rejects.toMatchObject({ code: -100 });
  await expect(engine.removeDownload(ID)).rejects.toMatchObject({ code: -100 });
  engine.setToken(issueToken());
  expect(await list()).toHaveLength(1);
});

test('continues where each profile left off', async () => {
  const { add, engine, list, reach } = launch();
  const switchTo = (profile: number) =>
    engine.setToken(issueToken('family@vantor.example', profile));
  switchTo(0);
  await add();
  await reach('DOWNLOADED');
  await engine.updateWatchProgress(ID, 40);
  switchTo(1);
  expect((await list()).map(({ position }) => position)).toEqual([undefined]);
  await engine.updateWatchProgress(ID, 5);
  switchTo(0);
  expect((await list()).map(({ position }) => position)).toEqual([40]);
});

test('an expired download keeps its files until it is renewed or revoked', async () => {
  const { add, list } = await launchWithDownload();
  service.requests.clear();
  elapsed = 31 * DAY;
  service.faults.add({ path: '*/check', kind: 'error', times: 1 });
  expect(await list(true)).toMatchObject([{ downloadState: 'NOT_DOWNLOADED' }]);
  expect(await list(true)).toMatchObject([{ downloadState: 'DOWNLOADED' }]);
  elapsed = 62 * DAY;
  await add();
  expect(await list()).toMatchObject([{ downloadState: 'DOWNLOADED' }]);
  expect(service.requests.find('/streams/')).toEqual([]);

  service.downloads.revoked.add(Number(ID));
  expect(await list(true)).toEqual([]);
  expect(await listDownloadFolders()).toEqual([]);
});

test('plays a download after a clock that was ahead has been corrected', async () => {
  elapsed = 20 * DAY;
  const { engine, list } = await launchWithDownload();
  await engine.updateWatchProgress(ID, 7);
  elapsed = 0;
  expect(await list()).toMatchObject([{ downloadState: 'DOWNLOADED', position: 7 }]);
});

test('removes a download offline and notifies the backend after a restart', async () => {
  const { engine } = await launchWithDownload();
  const reconnect = service.faults.add({ path: '*', kind: 'hangUp' });
  await engine.removeDownload(ID);
  expect(await listDownloadFolders()).toEqual([]);
  await waitUntil(() => service.requests.find('/downloads/', 'DELETE').length);
  reconnect();
  expect(service.downloads.size).toBe(1);
  launch();
  await waitUntil(() => service.downloads.size === 0);
});

test('completes a deletion that the end of the app interrupted', async () => {
  const first = await launchWithDownload();
  const [{ url = '' } = {}] = await first.list();
  const removeFolder = jest.spyOn(files, 'removeFolder').mockImplementation(() => {
    new File(url.replace(/[^/]*$/, '7.m4s')).delete();
    return new Promise(() => {});
  });
  void first.engine.removeDownload(ID);
  await waitUntil(() => removeFolder.mock.calls.length);
  removeFolder.mockRestore();

  expect(await launch().list()).toEqual([]);
  expect(await listDownloadFolders()).toEqual([]);
  await waitUntil(() => service.downloads.size === 0);
});

test('recovers a record from an interrupted save, and removes files without a record', async () => {
  const [{ url = '' } = {}] = await (await launchWithDownload()).list();
  const record = url.replace(/[^/]*$/, 'record.json');
  new File(record).moveSync(new File(`${record}.new`));
  await files.write('abc-7', '0.m4s', 'left over');
  expect(await launch().list()).toHaveLength(1);
  expect(await listDownloadFolders()).toHaveLength(1);

  new File(url).delete();
  expect(await launch().list()).toEqual([]);
});
