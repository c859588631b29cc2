import { lateImports } from '#/base/lateImports';
import { store } from '#/base/store';
import { ContentApi } from '#/content/api';
import { dialog } from '#/platform/dialog';
import { RNNorvShield } from '#/platform/downloads';
import { VideoApi } from '#/player/video/VideoApi';
import { makeToken } from '#/testing/makeToken';
import { setupTestSession } from '#/testing/setupTestSession';
import { DownloadActions } from './actions';
import { DownloadManager } from './DownloadManager';
import { DownloadSelectors } from './selectors';

jest.mock('#/navigation/overlays');

const flush = () => new Promise(setImmediate);
const toText = (id: string, fields = {}) =>
  JSON.stringify({ id, downloadState: 'DOWNLOADED', ...fields });
const getIds = () => store.getState().download.ids;

let session: ReturnType<typeof setupTestSession>;
let alert: jest.SpyInstance;
const getAlerts = () => alert.mock.calls.map(([{ message }]) => message);

beforeEach(async () => {
  jest.restoreAllMocks();
  session = setupTestSession();
  alert = jest.spyOn(dialog, 'alert').mockImplementation(() => undefined);
  jest.spyOn(RNNorvShield, 'setToken').mockImplementation(() => {});
  jest
    .spyOn(RNNorvShield, 'getAllDownloads')
    .mockResolvedValue(['1', '2', '3'].map(id => toText(id)));
  await session.signIn({ authorisationToken: makeToken({ sub: 'fan' }), refreshToken: '' });
  DownloadManager.setEnabled(true);
  await flush();
  session.logged.mockClear();
});

test.each([
  [{ code: '-116' }, /disable wifi only downloads/, false],
  [[-212], /^Download limit reached/, false],
  [{ code: -112 }, /not available to download/, true],
  [new Error('anything'), /The download failed/, true],
])('shows the alert for %j', (error, message, isLogged) => {
  DownloadManager.handleNorvShieldError('Cannot download', error);
  expect(getAlerts()).toEqual([expect.stringMatching(message)]);
  expect(session.logged.mock.calls.length > 0).toBe(isLogged);
});

describe('download', () => {
  const download = (
    offlinePlaybackLanguages: string[] | undefined,
    choice?: Promise<unknown>,
    result = Promise.resolve(),
  ) => {
    jest.spyOn(VideoApi, 'getPlaybackInfo').mockResolvedValue({ hls: [] });
    const content = { id: 7, type: 'VOD', title: 'Jab', offlinePlaybackLanguages };
    jest.spyOn(ContentApi, 'getById').mockResolvedValue(content);
    jest.spyOn(RNNorvShield, 'addDownload').mockReturnValue(result);
    Object.assign(lateImports, { sheets: { askForSelection: () => choice } });
    return DownloadManager.download({ id: 7 });
  };

  test.each([
    [undefined, 'eng'],
    [['xyz'], 'eng'],
    [['xyz', 'spa'], 'spa'],
    [['eng', 'spa'], 'chosen'],
  ])('with the languages %j requests %s', async (languages, language) => {
    await download(languages, Promise.resolve({ value: 'chosen' }));
    const [request] = jest.mocked(RNNorvShield.addDownload).mock.calls;
    expect(request?.slice(0, 5)).toEqual(['7', 'Jab', 'HIGH', language, '{"posterUrl":""}']);
    expect(getIds()[0]).toBe('VOD.7');
  });

  test('shows no alert for a video that is already being downloaded', async () => {
    const record = toText('7', { downloadState: 'DOWNLOADING' });
    jest.spyOn(RNNorvShield, 'getDownload').mockResolvedValue(record);
    await download(undefined, undefined, Promise.reject({ code: -102 }));
    expect(getAlerts()).toEqual([]);
    expect(getIds()[0]).toBe('VOD.7');
  });

  test('shows no alert when the language sheet is closed', async () => {
    const closed = Promise.reject();
    closed.catch(() => {});
    await expect(download(['eng', 'spa'], closed)).rejects.toBeUndefined();
    expect(getAlerts()).toEqual([]);
  });
});

test('keeps the records when a load fails, and skips only a malformed one', async () => {
  jest.mocked(RNNorvShield.getAllDownloads).mockRejectedValueOnce(new Error('unreadable'));
  await DownloadManager.getAllDownloads();
  expect(store.getState().download).toMatchObject({ isFetching: false, ids: { length: 3 } });

  const images = (thumbnail: string) => ({ images: JSON.stringify({ thumbnail }) });
  const texts = [toText('1', images('/a.jpg')), '{', toText('3', images('blob:a'))];
  const thumbnails = DownloadManager.storeData(texts).map(record => record.thumbnailUrl);
  expect(thumbnails).toEqual(['file:///a.jpg', 'blob:a']);
});

test.each([
  [-209, 'PAUSED'],
  // It continues by itself.
  [-117, 'DOWNLOADED'],
])('after the pause %s, the list shows %s', async (code, expected) => {
  const paused = toText('1', { downloadState: 'PAUSED' });
  jest.mocked(RNNorvShield.getAllDownloads).mockResolvedValue([paused]);
  DownloadManager.onDownloadPaused({ code });
  await flush();
  expect(Object.values(store.getState().download.data)[0]?.downloadState).toBe(expected);
});

test('deletes several, the last one first, and reports those that failed', async () => {
  const remove = jest.spyOn(RNNorvShield, 'removeDownload').mockImplementation(async id => {
    if (id !== '3') throw { code: -211 };
  });
  expect(await DownloadManager.deleteMany([1, 2, 3])).toEqual([1, 2]);
  expect(remove.mock.calls).toEqual([['3'], ['2'], ['1']]);
  const listed = Object.values(store.getState().download.data);
  expect(listed).toMatchObject([{ isDeleting: false }, { isDeleting: false }]);
  expect(getAlerts()).toHaveLength(2);
});

test('deletes all downloads on the device, even those that the slice has lost', async () => {
  jest.spyOn(RNNorvShield, 'removeDownload').mockResolvedValue();
  store.dispatch(DownloadActions.fetchSuccess([]));
  expect(await DownloadManager.deleteAll()).toEqual([true, true, true]);
});

test('a copy that has expired since the list was loaded leaves the list when it is opened', async () => {
  const expired = toText('2', { downloadState: 'NOT_DOWNLOADED' });
  jest.spyOn(RNNorvShield, 'getDownload').mockResolvedValue(expired);
  expect(await DownloadManager.getLocalCopy(2)).toBeUndefined();
  await flush();
  const listed = DownloadSelectors.makeGetData()(store.getState());
  expect(listed.map(({ id }) => id)).toEqual(['1', '3']);
});

test('a late reload does not bring back a deleted download', async () => {
  let respond = (_text: string) => {};
  const late = new Promise<string>(resolve => {
    respond = resolve;
  });
  jest.spyOn(RNNorvShield, 'getDownload').mockReturnValue(late);
  jest.spyOn(RNNorvShield, 'removeDownload').mockResolvedValue();
  const reload = DownloadManager.getDownloadById(2);
  await DownloadManager.delete(2);
  respond(toText('2'));
  await reload;
  expect(getIds()).toEqual(['VOD.1', 'VOD.3']);
});

test('signing out takes the token away and empties the list', async () => {
  await session.signIn({});
  expect(RNNorvShield.setToken).toHaveBeenLastCalledWith(undefined);
  expect(getIds()).toEqual([]);
});
