import 'react-native-gesture-handler/jestSetup';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { store } from '#/base/store';
import * as overlays from '#/navigation/overlays';
import { haptics } from '#/platform/haptics';
import { setupTestApp } from '#/testing/setupTestApp';
import { WatchlistActions } from '../watchlist/actions';
import type { CreateRequest } from '../watchlist/types';
import { ActionSheetAddToWatchlist } from './ActionSheetAddToWatchlist';
import { ActionSheetCreateWatchlist } from './ActionSheetCreateWatchlist';

const pagingInfo = { lastSeen: null, moreDataAvailable: false };
const lists = (...names: string[]) => ({
  watchlists: names.map(name => ({ watchlistExternalId: `id of ${name}`, name })),
  pagingInfo,
});
const list = { watchlistExternalId: 'id of Classics', content: [], name: 'Classics' };

const send = (action: Parameters<typeof store.dispatch>[0]) =>
  act(() => void store.dispatch(action));
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

function open(renderSheet: (dismiss: jest.Mock) => React.JSX.Element) {
  const dismiss = jest.fn();
  const app = setupTestApp();
  const dispatched = jest.spyOn(app.store, 'dispatch');
  app.render(renderSheet(dismiss));
  return { dismiss, dispatched };
}

const openAddSheet = () =>
  open(dismiss => (
    <ActionSheetAddToWatchlist
      contentId={5}
      contentType="VOD"
      dismiss={dismiss}
      onScrollY={jest.fn()}
    />
  ));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(haptics, 'notification').mockReset();
});

it('saves to the selected list and closes automatically', async () => {
  const { dismiss, dispatched } = openAddSheet();
  expect(store.getState().watchlist.isFetching).toBe(false);
  await wait(250);
  expect(store.getState().watchlist.isFetching).toBe(true);
  send(WatchlistActions.fetchSuccess(lists('Classics', 'Knockouts')));

  const row = () => screen.getByRole('checkbox', { name: 'Classics' });
  const isSavable = () => screen.queryByRole('button', { name: 'Save', disabled: true }) === null;
  expect(isSavable()).toBe(false);
  fireEvent.press(row());
  fireEvent.press(row());
  expect(isSavable()).toBe(false);
  fireEvent.press(row());
  press('Save');
  const content = [{ contentType: 'VOD', id: '5' }];
  expect(dispatched).toHaveBeenLastCalledWith(
    WatchlistActions.addContentRequest({ content, watchlistExternalId: 'id of Classics' }),
  );

  send(WatchlistActions.addContentSuccess({ watchlist: list }));
  expect(haptics.notification).toHaveBeenCalledWith('success');
  await wait(799);
  expect(dismiss).not.toHaveBeenCalled();
  await wait(1);
  expect(dismiss).toHaveBeenCalledTimes(1);
});

it('shows the error and stays open when saving fails', async () => {
  const { dismiss } = openAddSheet();
  await wait(250);
  send(WatchlistActions.fetchSuccess(lists('Classics')));
  fireEvent.press(screen.getByRole('checkbox', { name: 'Classics' }));
  press('Save');
  send(WatchlistActions.errorRequest({ status: 404 }));
  expect(screen.getByText('Shared watchlists are not editable.')).toBeTruthy();
  expect(haptics.notification).toHaveBeenCalledWith('error');
  await wait(2000);
  expect(dismiss).not.toHaveBeenCalled();
  screen.unmount();
  expect(store.getState().watchlist.error).toBeUndefined();
});

it('offers a retry instead of the empty state when the lists fail to load', async () => {
  openAddSheet();
  await wait(250);
  send(WatchlistActions.errorRequest({ status: 500 }));
  expect(screen.queryByText(/currently don't have any watchlists/)).toBeNull();
  press('Retry');
  expect(store.getState().watchlist.isFetching).toBe(true);
});

it.each([
  [
    'selects the newly created list',
    WatchlistActions.fetchSuccess(lists('Classics', 'New')),
    ['New'],
  ],
  ['selects nothing if the new list fails to load', WatchlistActions.errorRequest({}), []],
])('%s', async (_name, outcome, names) => {
  const show = jest.spyOn(overlays, 'showActionSheet').mockReturnValue();
  openAddSheet();
  await wait(250);
  send(WatchlistActions.fetchSuccess(lists('Classics')));
  press('Create');
  const props = show.mock.lastCall?.[1] as { onCreate(id: string): void } | undefined;
  act(() => props?.onCreate('id of New'));
  send(WatchlistActions.fetchRequest());
  send(outcome);
  expect(screen.queryByRole('checkbox')).toBeNull();
  await wait(500);
  expect(screen.getByRole('checkbox', { name: 'Classics' })).toBeTruthy();
  const selected = screen.queryAllByRole('checkbox', { checked: true });
  expect(selected.map(row => row.props['aria-label'] ?? row.props.accessibilityLabel)).toEqual(
    names,
  );
});

it('creates a list with any non-blank name', () => {
  const onCreate = jest.fn();
  const { dismiss, dispatched } = open(close => (
    <ActionSheetCreateWatchlist dismiss={close} onCreate={onCreate} />
  ));
  const field = screen.getByLabelText('Create watchlist');
  expect(field.props['maxLength']).toBe(60);
  fireEvent.changeText(field, '   ');
  expect(screen.getByRole('button', { name: 'OK', disabled: true })).toBeTruthy();
  fireEvent.changeText(field, ' Best of ');
  press('OK');
  const sent = dispatched.mock.lastCall?.[0] as { payload: CreateRequest } | undefined;
  expect(sent?.payload.name).toBe(' Best of ');
  expect(store.getState().watchlist.isCreating).toBe(true);

  act(() => sent?.payload.callback?.(12));
  expect(onCreate).toHaveBeenCalledWith(12);
  expect(store.getState().watchlist.isFetching).toBe(true);
  expect(dismiss).toHaveBeenCalledTimes(1);
});
