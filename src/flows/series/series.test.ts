import { setupTestStore } from '#/testing/setupTestStore';
import { seasonReducer } from '../season/reducer';
import { seasonSagas } from '../season/sagas';
import { SeriesActions } from './actions';
import { seriesReducer } from './reducer';
import { seriesSagas } from './sagas';
import { SeriesSelectors } from './selectors';

const root = 'https://service.example/api/v4';
const season = (id: number, seasonNumber: number) => ({ id, seasonNumber });
const series = {
  id: 7,
  title: 'Harbour',
  seasons: [season(71, 1), season(72, 2)],
  paging: { lastSeen: 72, moreDataAvailable: true },
};

const open = () =>
  setupTestStore({ season: seasonReducer, series: seriesReducer }, [
    ...seriesSagas,
    ...seasonSagas,
  ]);

test('fetches the first season with the series when requested', async () => {
  const test = open();
  test.get.mockResolvedValueOnce({ parsedData: series });
  test.get.mockResolvedValueOnce({ parsedData: { id: 71, episodes: [] } });
  await test.dispatch(
    SeriesActions.fetchRequest({ seriesId: 7, rpp: 20, shouldFetchFirstSeason: true }),
  );
  expect(test.get.mock.calls).toEqual([
    [`${root}/series/7`, { queryParams: { rpp: 20 } }],
    [`${root}/season/71`, { queryParams: {} }],
  ]);
  expect(SeriesSelectors.getSeriesById(test.getState(), 7)).toEqual(series);
});

test('deduplicates the next page by season number', async () => {
  const test = open();
  await test.dispatch(SeriesActions.fetchNextRequest({ seriesId: 7 }));
  expect(test.get).not.toHaveBeenCalled();

  await test.dispatch(SeriesActions.fetchSuccess(series));
  const paging = { lastSeen: 73, moreDataAvailable: false };
  test.get.mockResolvedValueOnce({
    parsedData: { id: 7, seasons: [season(99, 2), season(73, 3)], paging },
  });
  await test.dispatch(SeriesActions.fetchNextRequest({ seriesId: 7, rpp: 20 }));
  expect(test.get).toHaveBeenCalledWith(`${root}/series/7`, {
    queryParams: { lastSeen: 72, rpp: 20 },
  });
  expect(SeriesSelectors.getData(test.getState())).toEqual([
    { ...series, seasons: [season(71, 1), season(72, 2), season(73, 3)], paging },
  ]);
});

test('a series page replaces the stored series', async () => {
  const test = open();
  await test.dispatch(SeriesActions.fetchSuccess(series));
  const { seasons: items, paging } = series;
  await test.dispatch(SeriesActions.setSeriesView({ id: 7, seasons: { items, paging } }));
  expect(test.getState().series.data).toEqual({ 7: { id: 7, seasons: items, paging } });
});
