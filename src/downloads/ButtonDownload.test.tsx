import { act, fireEvent, screen } from '@testing-library/react-native';
import { dialog } from '#/platform/dialog';
import { setupTestApp } from '#/testing/setupTestApp';
import { DownloadActions } from './actions';
import { ButtonDownload } from './ButtonDownload';
import { DownloadManager } from './DownloadManager';
import type { DownloadStates } from './types';

jest.mock('#/navigation/overlays');

function setup(hideWhenCompleted = false) {
  const { render, store } = setupTestApp();
  DownloadManager.enabledState.set(false);
  render(<ButtonDownload hideWhenCompleted={hideWhenCompleted} id={7} title="Jab" />);
  expect(screen.queryByRole('button')).toBeNull();
  act(() => DownloadManager.enabledState.set(true));
  const setState = (downloadState: DownloadStates) =>
    store.dispatch(DownloadActions.addItem({ id: '7', type: 'VOD', downloadState }));
  return { setState, store };
}

const press = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('a download can be cancelled as soon as it has started, and only once', async () => {
  const { setState, store } = setup();
  jest
    .spyOn(DownloadManager, 'download')
    .mockImplementation(async () => void setState('DOWNLOADING'));
  const remove = jest.spyOn(DownloadManager, 'delete').mockImplementation(id => {
    store.dispatch(DownloadActions.deleteItemPrepare(id));
    return new Promise(() => {});
  });
  await press('Download, Jab');
  await press('Downloading, press to delete download, Jab');
  await press('Downloading, press to delete download, Jab');
  expect(remove).toHaveBeenCalledTimes(1);
});

test('asks before deleting a complete download, hides, and returns when it is gone', async () => {
  jest.useFakeTimers();
  const alert = jest.spyOn(dialog, 'alert').mockImplementation(() => undefined);
  const { setState, store } = setup(true);
  act(() => void setState('DOWNLOADED'));
  await press('Downloaded, Jab');
  expect(alert).toHaveBeenCalledTimes(1);
  act(() => jest.advanceTimersByTime(1400));
  expect(screen.queryByRole('button')).toBeNull();
  act(() => void store.dispatch(DownloadActions.deleteItem(7)));
  expect(screen.getByRole('button', { name: 'Download, Jab' })).toBeTruthy();
});
