import 'react-native-gesture-handler/jestSetup';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { ConnectionStateActions } from '#/base/state/connection/actions';
import { store } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { ContentActions } from '#/content/actions';
import { DownloadActions } from '#/downloads/actions';
import { DownloadManager } from '#/downloads/DownloadManager';
import { type DownloadRecord, DownloadStates } from '#/downloads/types';
import { WatchlistActions } from '#/lists/watchlist/actions';
import { SystemDefinedType } from '#/lists/watchlist/vocabulary';
import { dialog } from '#/platform/dialog';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { EpisodicContentPolicy } from '#/realm/vocabulary';
import { setupTestApp } from '#/testing/setupTestApp';
import { ContentActionSheet } from './ContentActionSheet';
import type { SheetItem } from './types';

const send = (action: Parameters<typeof store.dispatch>[0]) =>
  act(() => void store.dispatch(action));
const download = (downloadState: DownloadStates): DownloadRecord => ({
  id: 5,
  type: 'VOD',
  downloadState,
  extraData: { episodeInformation: { season: 7 } },
});
const getButtons = () =>
  screen.getAllByRole('button').map(button =>
    button
      .findAll(({ type }) => (type as unknown) === 'Text')
      .at(-1)
      ?.children.join(''),
  );
const press = (text: string) => fireEvent.press(screen.getByText(text));

interface Given {
  item?: Partial<SheetItem>;
  /** Null: not in the store. */
  record?: object | null;
  policy?: EpisodicContentPolicy;
  download?: DownloadStates;
  isOffline?: boolean;
  features?: object;
}

function open({ item, record = {}, policy, isOffline, features, ...given }: Given = {}) {
  SupportedFeatures.updateConfig({
    enableDownloadToGo: true,
    enableMyList: false,
    enableSharing: true,
    enableWatchlist: false,
    ...features,
  });
  const app = setupTestApp();
  if (isOffline) {
    const network = { type: 'none', isConnected: false, isInternetReachable: false } as const;
    app.store.dispatch(ConnectionStateActions.updateNetwork(network));
  }
  if (record)
    app.store.dispatch(ContentActions.fetchContentByIdSuccess({ id: 5, type: 'VOD', ...record }));
  if (given.download) app.store.dispatch(DownloadActions.addItem(download(given.download)));
  Object.assign(DependencyManager.getRealmData()?.settings ?? {}, {
    episodicContentPolicy: policy,
  });
  const dismiss = jest.fn((_after?: () => void) => undefined);
  const sheet = { dismiss, focusTargetRef: null, onScrollY: jest.fn() };
  app.render(<ContentActionSheet id={5} item={{ id: 5, type: 'VOD', ...item }} {...sheet} />);
  return { dismiss };
}

let track: jest.SpyInstance;
beforeEach(() => {
  track = jest.spyOn(AnalyticsManager, 'track').mockReset();
});

const offline = { isOffline: true, item: { isDownloadItem: true } };
const myList = { enableMyList: true, enableWatchlist: true };

it.each<[string, Given, string[]]>([
  ['a video', {}, ['Play', 'Add to Favorites', 'Share']],
  [
    'one that was begun',
    { record: { watchProgress: 9 } },
    ['Resume', 'Restart', 'Add to Favorites', 'Share'],
  ],
  [
    'one for a realm with watchlists',
    { features: { enableWatchlist: true } },
    ['Play', 'Add to watchlist', 'Share'],
  ],
  [
    'one that can be kept',
    { item: { isDownloadable: true } },
    ['Play', 'Download', 'Add to Favorites', 'Share'],
  ],
  [
    'one on its way to the device',
    { item: { isDownloadable: true }, download: DownloadStates.DOWNLOADING },
    ['Play', 'Pause download', 'Add to Favorites', 'Share', 'Delete download'],
  ],
  [
    'a download',
    { ...offline, download: DownloadStates.DOWNLOADED },
    ['Play offline', 'Delete download'],
  ],
  [
    'a failed download',
    { ...offline, download: DownloadStates.ERROR },
    ['Retry download', 'Delete download'],
  ],
  [
    'a downloaded episode, which My List takes only with its series',
    { item: { isDownloadItem: true }, download: DownloadStates.DOWNLOADED, features: myList },
    ['Play offline', 'Delete download'],
  ],
])('shows the available actions for %s', (_name, given, buttons) => {
  open(given);
  expect(getButtons()).toEqual(buttons);
});

it('shows a loader for a video that is not in the store, unless offline', () => {
  open({ record: null });
  expect(screen.getByTestId(TestIDs.LOADER)).toBeTruthy();
  send(ContentActions.fetchContentByIdSuccess({ id: 5, type: 'VOD', duration: 65 }));
  expect(screen.getByText('01:05')).toBeTruthy();
  open({ record: null, isOffline: true });
  expect(getButtons()).toEqual(['Play', 'Share']);
});

it('starts playback after the sheet has closed', async () => {
  const { dismiss } = open({ record: { watchProgress: 9, accessLevel: 'GRANTED' } });
  press('Resume');
  expect(track).toHaveBeenCalledWith('play.resume.button', { id: 5, type: 'VOD' });
  expect(store.getState().video.currentVideo).toBeFalsy();
  await act(async () => dismiss.mock.lastCall?.[0]?.());
  expect(store.getState().video.currentVideo).toMatchObject({ id: 5, resumePosition: 9 });
});

it('shows a spinner from the press until the download is registered', () => {
  jest.spyOn(DownloadManager, 'download').mockResolvedValue();
  open({ item: { isDownloadable: true } });
  press('Download');
  expect(getButtons()).toContain('Downloading');
  send(DownloadActions.addItem(download(DownloadStates.PAUSED)));
  expect(getButtons()).toContain('Resume download');
  send(DownloadActions.deleteItem(5));
  expect(getButtons()).toContain('Download');
});

it('asks for confirmation, then closes before deleting the download', () => {
  const alert = jest.spyOn(dialog, 'alert').mockReturnValue();
  const remove = jest.spyOn(DownloadManager, 'delete').mockResolvedValue(true);
  const { dismiss } = open({ ...offline, download: DownloadStates.DOWNLOADED });
  press('Delete download');
  expect(dismiss).not.toHaveBeenCalled();
  alert.mock.lastCall?.[0].buttons?.[1]?.onPress?.();
  expect(remove).not.toHaveBeenCalled();
  dismiss.mock.lastCall?.[0]?.();
  expect(remove).toHaveBeenCalledWith(5);
});

it('updates My List optimistically and rolls back on failure', () => {
  open({ features: myList, policy: EpisodicContentPolicy.SHOW_ALL });
  press('Add to watchlist');
  expect(getButtons()).toContain('Added to Watchlist');
  expect(track).toHaveBeenCalledWith('watchlists.add.to.list', { id: 5, type: 'VOD' });
  send(WatchlistActions.errorRequest({ status: 500 }));
  expect(getButtons()).toContain('Add to watchlist');

  press('Add to watchlist');
  const watchlist = { watchlistExternalId: 1, systemDefinedType: SystemDefinedType.FAVOURITES };
  send(WatchlistActions.addContentSuccess({ watchlist: { ...watchlist, content: ['VOD.5'] } }));
  expect(getButtons()).toContain('Added to Watchlist');
});

it('shows the buttons of a video that is stored under its playlist type', () => {
  open({ item: { type: 'VOD_VIDEO' }, record: { type: 'VOD_VIDEO' } });
  expect(getButtons()).toContain('Share');
});

it('takes back a favourite that the API rejects', () => {
  const request = jest.spyOn(ContentActions, 'favouriteContentRequest');
  open();
  press('Add to Favorites');
  act(() => request.mock.lastCall?.[0].onFailure?.());
  expect(getButtons()).toContain('Add to Favorites');
});
