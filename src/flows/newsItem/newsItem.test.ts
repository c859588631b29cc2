import { setupTestStore } from '#/testing/setupTestStore';
import { NewsItemActions } from './actions';
import { newsItemReducer } from './reducer';
import { newsItemSagas } from './sagas';

test('keeps the article until the next one has loaded', async () => {
  const test = setupTestStore({ newsItem: newsItemReducer }, newsItemSagas);
  test.get.mockResolvedValueOnce({ parsedData: { title: 'Weigh-in' } });
  await test.dispatch(NewsItemActions.fetchRequest({ feedName: 'events', itemId: 42 }));
  expect(test.get).toHaveBeenCalledWith('/news/events/42');

  test.get.mockRejectedValueOnce(new Error('Network request failed'));
  await test.dispatch(NewsItemActions.fetchRequest({ feedName: 'a/../b', itemId: 'x?y=1' }));
  expect(test.get).toHaveBeenLastCalledWith('/news/a%2F..%2Fb/x%3Fy%3D1');
  expect(test.getState().newsItem).toEqual({
    data: { title: 'Weigh-in' },
    error: true,
    isFetching: false,
  });
});

test('treats an HTML response as a failure', async () => {
  const test = setupTestStore({ newsItem: newsItemReducer }, newsItemSagas);
  test.get.mockResolvedValueOnce({ parsedData: '<html>Welcome to the hotel</html>' });
  await test.dispatch(NewsItemActions.fetchRequest({ feedName: 'events', itemId: 42 }));
  expect(test.getState().newsItem).toMatchObject({ data: {}, error: true });
});
