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
    data: { id: 42, title: 'Weigh-in' },
    error: true,
    isFetching: false,
  });
});

test.each(['<html>Welcome to the hotel</html>', null])(
  'treats the response %p as a failure',
  async parsedData => {
    const test = setupTestStore({ newsItem: newsItemReducer }, newsItemSagas);
    test.get.mockResolvedValueOnce({ parsedData });
    await test.dispatch(NewsItemActions.fetchRequest({ feedName: 'events', itemId: 42 }));
    expect(test.getState().newsItem).toMatchObject({ data: {}, error: true });
  },
);

test('drops a late response for an article that the user has left', async () => {
  const test = setupTestStore({ newsItem: newsItemReducer }, newsItemSagas);
  let respond: (response: unknown) => void = () => undefined;
  test.get.mockReturnValueOnce(
    new Promise(resolve => {
      respond = resolve;
    }),
  );
  test.get.mockResolvedValueOnce({ parsedData: { title: 'B' } });
  await test.dispatch(NewsItemActions.fetchRequest({ feedName: 'events', itemId: 'a' }));
  await test.dispatch(NewsItemActions.fetchRequest({ feedName: 'events', itemId: 'b' }));
  respond({ parsedData: { title: 'A' } });
  await test.dispatch({ type: 'flush' });
  expect(test.getState().newsItem.data.title).toBe('B');
});
