import { legacy_createStore } from 'redux';
import { type RootState, rootReducer } from '#/app/store/rootReducer';
import { type AppStore, setStore } from '#/base/store';
import { ContentActions } from '#/content/actions';
import { DownloadActions } from './actions';
import { getDownloadStatusText } from './getDownloadStatusText';
import { DownloadSelectors } from './selectors';
import { type DownloadRecord, DownloadStates } from './types';

const record = (id: number | string, downloadState: DownloadStates): DownloadRecord => ({
  id,
  type: 'VOD',
  downloadState,
});

let store: AppStore;
beforeEach(() => {
  store = legacy_createStore(rootReducer) as AppStore;
  setStore(store);
});

const getRecord = (id: number | string) =>
  DownloadSelectors.makeGetItemById()(store.getState() as RootState, id);

test('lists completed and in-progress downloads with their watch progress', () => {
  const getData = DownloadSelectors.makeGetData();
  const { DOWNLOADED, ERROR, NOT_DOWNLOADED, PAUSED } = DownloadStates;
  store.dispatch(
    DownloadActions.fetchSuccess([
      record(1, DOWNLOADED),
      record(2, ERROR),
      record(3, NOT_DOWNLOADED),
      record(4, PAUSED),
    ]),
  );
  const video = { id: 1, type: 'VOD', watchProgress: 80 };
  store.dispatch(ContentActions.fetchContentByIdSuccess(video));
  const listed = getData(store.getState());
  expect(listed.map(({ id, watchProgress }) => [id, watchProgress])).toEqual([
    [1, 80],
    [4, undefined],
  ]);
  store.dispatch({ type: 'something else' });
  expect(getData(store.getState())).toBe(listed);
});

test('finds a download by numeric or string id, and replaces it entirely when re-added', () => {
  store.dispatch(DownloadActions.addItem(record(42, DownloadStates.DOWNLOADING)));
  store.dispatch(DownloadActions.addItem(record(43, DownloadStates.DOWNLOADING)));
  store.dispatch(DownloadActions.updateItem({ id: '42', progress: 0.5 }));
  store.dispatch(DownloadActions.deleteItemPrepare('42'));
  expect(getRecord('42')).toMatchObject({ progress: 0.5, isDeleting: true });

  store.dispatch(DownloadActions.addItem(record('42', DownloadStates.DOWNLOADED)));
  expect(getRecord(42)).toEqual(record('42', DownloadStates.DOWNLOADED));
  expect(store.getState().download.ids).toEqual(['VOD.42', 'VOD.43']);

  const before = store.getState().download;
  store.dispatch(DownloadActions.updateItem({ id: 7, progress: 1 }));
  store.dispatch(DownloadActions.deleteItem(7));
  expect(store.getState().download).toBe(before);
});

test.each([
  [DownloadStates.DOWNLOADING, 0.457, '45% Downloaded'],
  [DownloadStates.DOWNLOADING, undefined, 'Downloading'],
  [DownloadStates.PAUSED, 0.5, 'Download paused'],
  [DownloadStates.DOWNLOADED, 1, ''],
])('%s at progress %s shows "%s"', (state, progress, text) => {
  expect(getDownloadStatusText(state, progress)).toBe(text);
});
