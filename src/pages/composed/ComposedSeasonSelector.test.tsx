import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { SeriesActions } from '#/flows/series/actions';
import { showActionSheet } from '#/navigation/overlays';
import { host } from '#/platform/navigation';
import { setupTestApp } from '#/testing/setupTestApp';
import { ActionSheetSeriesSelection } from './ActionSheetSeriesSelection';
import { ComposedSeasonSelector } from './ComposedSeasonSelector';
import { type ContentView, ContentViewProvider } from './ContentViewContext';

jest.mock('#/navigation/overlays', () => ({ showActionSheet: jest.fn() }));
const updateProps = jest.spyOn(host, 'updateProps').mockResolvedValue();

const makeSeason = (id: number, episodeCount = 2) => ({
  id,
  seasonNumber: id,
  title: `Season ${id}`,
  episodeCount,
});
type Seasons = ReturnType<typeof makeSeason>[];

function open(seasons: Seasons, view: ContentView = {}, tab?: string) {
  const app = setupTestApp();
  const paging = { lastSeen: 2, moreDataAvailable: true };
  if (seasons.length) app.store.dispatch(SeriesActions.fetchSuccess({ id: 7, seasons, paging }));
  const dispatch = jest.spyOn(app.store, 'dispatch');
  app.render(
    <ContentViewProvider componentId="page" selectedSeasonId="1" type="series" {...view}>
      <ComposedSeasonSelector id="7" tab={tab} />
    </ContentViewProvider>,
  );
  return { ...app, dispatch };
}

type Sheet = ComponentProps<typeof ActionSheetSeriesSelection>;
const getSheet = () => jest.mocked(showActionSheet).mock.calls.at(-1)?.[1] as Sheet;

test('requests seasons only if none are loaded, and again later if that fails', () => {
  jest.useFakeTimers();
  const { dispatch, store } = open([]);
  const request = SeriesActions.fetchRequest({ seriesId: 7, rpp: 20 });
  const countRequestsIn = (seconds: number) => {
    dispatch.mockClear();
    for (let second = 0; second < seconds; second += 1) {
      act(() => void store.dispatch(SeriesActions.fetchFailure()));
      act(() => jest.advanceTimersByTime(1000));
    }
    return dispatch.mock.calls.filter(([action]) => Object(action).type === request.type).length;
  };
  expect(dispatch).toHaveBeenCalledWith(request);
  expect([countRequestsIn(1), countRequestsIn(10), countRequestsIn(100)]).toEqual([0, 2, 2]);
  expect(screen.toJSON()).toBeNull();
  screen.unmount();
  jest.useRealTimers();
  expect(open([makeSeason(1)]).dispatch).not.toHaveBeenCalled();
});

test.each<[string, ContentView, string | undefined]>([
  ['on another tab', { selectedTab: 'related' }, 'season'],
  ['of a season that is not loaded', { selectedSeasonId: 9 }, undefined],
])('renders nothing %s', (_case, view, tab) => {
  open([makeSeason(1), makeSeason(2)], view, tab);
  expect(screen.toJSON()).toBeNull();
});

test('a single season shows its name and is not pressable', () => {
  open([makeSeason(1, 0)]);
  expect(screen.getByText('Season 1')).toBeTruthy();
  expect(screen.queryByRole('combobox')).toBeNull();
});

test('the page switches to the selected season', () => {
  const contentContext = [
    { type: 'SEASON' as const, id: 1 },
    { type: 'WATCHLIST' as const, id: 9 },
    { type: 'SERIES' as const, id: 5 },
  ];
  const { dispatch, render } = open([makeSeason(1), makeSeason(2), makeSeason(3, 0)], {
    contentContext,
  });
  fireEvent.press(screen.getByText('Season 1 (2 Episodes)'));
  const sheet = getSheet();
  act(() => sheet.onEndReached?.());
  expect(dispatch).toHaveBeenCalledWith(SeriesActions.fetchNextRequest({ seriesId: 7, rpp: 20 }));

  const dismiss = (after?: () => void) => after?.();
  render(<ActionSheetSeriesSelection {...sheet} dismiss={dismiss} onScrollY={() => undefined} />);
  expect(screen.getAllByRole('radio')).toHaveLength(2);
  fireEvent.press(screen.getByText('Season 2 (2 Episodes)'));
  expect(updateProps).toHaveBeenCalledWith('page', {
    seasonId: 2,
    type: 'series',
    contentContext: [
      { type: 'SEASON', id: '2' },
      { type: 'SERIES', id: 5 },
    ],
  });
});
