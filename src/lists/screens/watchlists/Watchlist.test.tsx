import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppActions, AppActionTypes } from '#/base/state/app/actions';
import * as alerts from '#/components/alerts/alerts';
import type { ContentItem } from '#/content/types';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { navigation } from '#/platform/navigation';
import { setupTestApp } from '#/testing/setupTestApp';
import { WatchlistActions } from '../../watchlist/actions';
import type { DetailedWatchlist } from '../../watchlist/types';
import { Watchlist } from './Watchlist';

jest.mock('#/components/alerts/alerts');
const showOverlay = jest.spyOn(navigation, 'showOverlay').mockResolvedValue();
const mergeOptions = jest.spyOn(NavigationWrapper, 'mergeOptions').mockReturnValue();
const removeRequest = jest.spyOn(WatchlistActions, 'removeContentRequest');

const getSnackbar = (index: number) =>
  showOverlay.mock.calls[index]?.[0].passProps as { action(): void; callback(): void };
const remove = (index: number) =>
  fireEvent.press(screen.getByTestId(`DELETE_ITEM_BUTTON_${index}`));
const getTitles = () =>
  screen
    .queryAllByTestId(/^DELETE_ITEM/)
    .map(({ props }) => props.accessibilityLabel.split(', ')[1]);

function open(ownership: DetailedWatchlist['ownership'] = 'OWNED') {
  const { store, render } = setupTestApp();
  const content = [
    { id: 1, type: 'PLAYLIST', title: 'Playlist' },
    { id: 1, type: 'VOD', title: 'Fight' },
    { id: 2, type: 'VOD', title: 'Rematch' },
  ];
  store.dispatch(WatchlistActions.fetchByIdSuccess({ watchlistExternalId: 7, ownership, content }));
  render(<Watchlist componentId="list" watchlistExternalId={7} />);
  return store;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

it('undoes one removal without affecting another, and hides that one while it is sent', () => {
  open();
  remove(2);
  remove(1);
  act(getSnackbar(0).action);
  act(getSnackbar(1).callback);
  act(() => jest.advanceTimersByTime(10_000));
  expect(getTitles()).toEqual(['Playlist', 'Rematch']);
  expect(removeRequest.mock.calls).toMatchObject([[{ contentType: 'VOD', contentId: 1 }]]);
});

it('shows the item again, with an alert, if the removal fails', () => {
  open();
  remove(1);
  act(getSnackbar(0).callback);
  act(() => removeRequest.mock.calls[0]?.[0].onError?.({ status: 500 }));
  expect(getTitles()).toHaveLength(3);
  expect(alerts.callErrorAlert).toHaveBeenCalledWith({ status: 500 }, 'watchlist');
});

it('offers the next video in place of a removed one, and names what was removed', () => {
  const store = open();
  const content = [1, 2].map(id => ({ id, type: 'VOD', title: `Fight ${id}` }));
  const currentVod = { ...content[0], watchStatus: 'IN_PROGRESS' } as ContentItem;
  act(
    () =>
      void store.dispatch(
        WatchlistActions.fetchByIdSuccess({ watchlistExternalId: 7, content, currentVod }),
      ),
  );
  screen.getByRole('button', { name: 'Continue' });
  remove(0);
  screen.getByRole('button', { name: 'Start watching' });
  expect(showOverlay.mock.calls[0]?.[0].passProps).toMatchObject({
    description: 'Item Removed: Fight 1',
  });
});

it('commits a removal whose snackbar could not be shown', async () => {
  showOverlay.mockRejectedValueOnce(new Error('No root'));
  open();
  remove(0);
  await act(async () => {});
  expect(removeRequest).toHaveBeenCalledTimes(1);
});

it('sends a pending removal before a profile switch, and never after it', () => {
  const store = open();
  remove(0);
  act(() => void store.dispatch(AppActions.update({ showSplashOverlay: true })));
  expect(removeRequest).toHaveBeenCalledTimes(1);

  removeRequest.mockClear();
  act(() => void store.dispatch(AppActions.update({ showSplashOverlay: false })));
  remove(1);
  act(() => void store.dispatch({ type: AppActionTypes.PROFILE_SWITCH_PURGE }));
  act(getSnackbar(1).callback);
  expect(removeRequest).not.toHaveBeenCalled();
});

it('offers neither removal nor renaming for a shared list', () => {
  open('SHARED');
  expect(getTitles()).toEqual([]);
  expect(mergeOptions.mock.calls.filter(([, { topBar }]) => topBar?.rightButtons)).toEqual([]);
});
