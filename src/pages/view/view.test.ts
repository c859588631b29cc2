/*
 * Runs the view's reducer and sagas together in a test store whose GET requests stay pending until
 * a test settles them. Most tests dispatch actions, answer requests by position, in or out of
 * order, and then check the stored view. That covers late responses, repeated requests, merged
 * pages and failures. After `setupLoadedGrid`, position 0 is already used by the first load, so a
 * test's own requests start at 1. Two tests check the key and pagination helpers directly.
 */
import { flushPromises } from '#/testing/flushPromises';
import { pageElement as element } from '#/testing/renderKitElement';
import { setupTestStore } from '#/testing/setupTestStore';
import type { CMSElement } from '#/uikit/elements/types';
import { ViewActions } from './actions';
import { getEntries } from './appendPage';
import { getPaginationInfo } from './getPaginationInfo';
import { getViewId } from './getViewId';
import { viewReducer } from './reducer';
import { viewSagas } from './sagas';

const timezone = 'Europe/London';
const grid = { type: 'grid', id: '5', timezone };
/**
 * The type `grid` makes `getPager` page by URL, so the attributes need no `paging`.
 */
const nextOfGrid = { ...grid, attributes: { type: 'grid', newUrl: 'https://a.example/next' } };

/**
 * Without this zone, `countEntries` would skip the list and the page sizes would be 0.
 */
const inList = (list: CMSElement) => ({ ...list, $zone: 'list' });
/**
 * The list has the next action that `normalizeSearch` looks for; without it, a next page would
 * find no list to extend.
 */
const gridPage = (...ids: string[]) => ({
  elements: [
    inList(
      element('cardList', {
        cards: ids.map(id => element('card', { action: { type: 'route', data: { id } } })),
        actions: { next: { action: { type: 'CARDLIST_PAGE_NEXT', data: { url: ids.at(-1) } } } },
      }),
    ),
  ],
});

/** Each request waits until the test settles it, by its position. */
function setup() {
  const store = setupTestStore({ view: viewReducer }, viewSagas);
  const pending: { resolve: (result: object) => void; reject: (error: Error) => void }[] = [];
  store.get.mockImplementation(
    () => new Promise((resolve, reject) => pending.push({ resolve, reject })),
  );
  const getView = (key = 'grid_5') => store.getState().view.data?.[key];
  return {
    ...store,
    getView,
    // Gives one string per list, made of the ids found in its serialized entries: cards `a` and
    // `b` give `'ab'`, and numeric ids 1 and 2 give `'12'`.
    getIds: (key?: string) =>
      getView(key)?.elements?.map(list =>
        JSON.stringify(getEntries(list))
          .match(/(?<="id":"?)\w+/g)
          ?.join(''),
      ),
    // Waits for pending promises after settling, so the sagas have handled the response by the
    // time a test checks the state.
    async respond(index: number, parsedData: object | Error) {
      if (parsedData instanceof Error) pending[index]?.reject(parsedData);
      else pending[index]?.resolve({ parsedData });
      await flushPromises();
    },
  };
}

/**
 * Leaves the view `grid_5` with cards `a` and `b` and one request made.
 */
async function setupLoadedGrid() {
  const store = setup();
  await store.dispatch(ViewActions.fetch(grid));
  await store.respond(0, gridPage('a', 'b'));
  return store;
}

// Without an id the key is the type alone, and an id that equals the type or already starts with
// it isn't prefixed again.
test.each([
  ['playlist', 42, 'playlist_42'],
  ['search', 'search', 'search'],
  ['grid', undefined, 'grid'],
  ['grid', 'grid_7', 'grid_7'],
  ['vod', 'series-top', 'series-top'],
  ['VOD', '12', 'VOD_12'],
  ['VOD', 'VOD_12', 'VOD_12'],
])('the key of %s %s is %s', (type, id, key) => expect(getViewId(type, id)).toBe(key));

// 20 + 20 + 7 makes 47 items on three pages. A negative size, a fraction or something other than
// an array gives undefined.
test('pagination needs whole, non-negative page sizes', () => {
  expect(getPaginationInfo([20, 20, 7])).toMatchObject({ itemCount: 47, pageCount: 3 });
  expect([[20, -1], [2.5], 'x'].map(getPaginationInfo)).toEqual([undefined, undefined, undefined]);
});

test('an update of a video page is stored under the key that the request marked', async () => {
  const store = setup();
  await store.dispatch(ViewActions.update({ type: 'VOD', id: '12', timezone }));
  await store.respond(0, { elements: [] });
  // Compares the whole of `data`, so a second entry under another key would fail the test too.
  expect(store.getState().view.data).toEqual({
    VOD_12: expect.objectContaining({ isUpdating: false }),
  });
});

test.each([
  [[1, 2], 'in order'],
  [[2, 1], 'out of order'],
])('only the last of two updates shows when responses arrive %j (%s)', async order => {
  const store = await setupLoadedGrid();
  await store.dispatch(ViewActions.update({ ...grid, newUrl: 'https://a.example/1' }));
  await store.dispatch(ViewActions.update({ ...grid, newUrl: 'https://a.example/2' }));
  // The card in each response is named after its request. In order, the first response is dropped
  // and `ab` stays; out of order, `2` is stored first and the late `1` must not replace it.
  for (const index of order) {
    await store.respond(index, gridPage(String(index)));
    expect(store.getIds()).not.toEqual(['1']);
  }
  expect(store.getIds()).toEqual(['2']);
  expect(store.getView()?.isUpdating).toBe(false);
});

test.each([
  ['an update', ViewActions.update(grid), ['ab']],
  ['a sign-in', ViewActions.empty(), undefined],
])('drops a next page that was requested before %s', async (_name, action, ids) => {
  const store = await setupLoadedGrid();
  await store.dispatch(ViewActions.fetchNext(nextOfGrid));
  await store.dispatch(action);
  // After a sign-in there is no view left, so the flag is undefined rather than false.
  expect(store.getView()?.isFetchingNext).toBeFalsy();
  await store.respond(1, gridPage('c'));
  // The update itself is never answered here, so the old cards `ab` remain; `c` must not join
  // them.
  expect(store.getIds()).toEqual(ids);
});

test('requests a next page once, although its list reports its end twice', async () => {
  const store = await setupLoadedGrid();
  await store.dispatch(ViewActions.fetchNext(nextOfGrid));
  await store.dispatch(ViewActions.fetchNext(nextOfGrid));
  // One call for the first load and one for the next page; the repeated dispatch adds none.
  expect(store.get).toHaveBeenCalledTimes(2);
  await store.respond(1, gridPage('c'));
  await store.dispatch(ViewActions.fetchNext(nextOfGrid));
  // The payload is identical, but its key was released when the page arrived, so it is sent again.
  expect(store.get).toHaveBeenCalledTimes(3);
  await store.respond(2, gridPage('d'));
  expect(store.getIds()).toEqual(['abcd']);
});

test('a sent review stays sent when a next page fails', async () => {
  const store = await setupLoadedGrid();
  await store.dispatch(ViewActions.submitFormSuccess({ viewType: 'grid', viewId: '5' }));
  await store.dispatch(ViewActions.fetchNext(nextOfGrid));
  await store.respond(1, new Error('offline'));
  // `error` belongs to the failed page and mustn't reset the form's own flags.
  expect(store.getView()).toMatchObject({ error: true, isFormSuccess: true });
});

test('keeps the cards after a failed next page, and adds each card once on retry', async () => {
  const store = await setupLoadedGrid();
  await store.dispatch(ViewActions.fetchNext(nextOfGrid));
  await store.respond(1, new Error('offline'));
  expect(store.getView()).toMatchObject({
    error: true,
    isFetchingNext: false,
    failedRequest: nextOfGrid,
  });

  await store.dispatch(ViewActions.fetchNext(nextOfGrid));
  // `b` is already in the list, so only `c` is new and the second page size is 1.
  await store.respond(2, gridPage('b', 'c'));
  expect(store.getIds()).toEqual(['abc']);
  expect(store.getView()).toMatchObject({ error: false, fetchedPageSizes: [2, 1] });
});

test('two lists that page at once both keep their new items', async () => {
  const store = setup();
  const target = { type: 'series', id: '5', timezone };
  const paging = { lastSeen: 'c1', moreDataAvailable: true };
  // Both lists share the id and the cursor; only type and tab tell them apart.
  const lists = ['season', 'related'].map(type => ({ type, tab: type, id: 7, paging }));
  await store.dispatch(ViewActions.fetch(target));
  await store.respond(0, {
    elements: lists.map(list => inList(element('bucket', { ...list, items: [{ id: 1 }] }))),
  });
  for (const attributes of lists)
    await store.dispatch(ViewActions.fetchNext({ ...target, attributes }));
  // Answers the later request first. The season page must then be merged into a state that already
  // holds item 3, and the null item must be dropped.
  await store.respond(2, { contentItems: [{ id: 3 }, null] });
  await store.respond(1, { episodes: [{ id: 2 }] });

  expect(store.getIds('series_5')).toEqual(['12', '13']);
  expect(store.get).toHaveBeenLastCalledWith('https://service.example/api/v4/series/5/related', {
    queryParams: { lastSeen: 'c1', rpp: 20 },
  });
});

// The first list has a type that can't be paged, and the second lacks the `paging` that its type
// needs. Both fail before a request is sent, so there is nothing to answer.
test.each([{ type: 'bucket' }, { type: 'season', id: 7 }])(
  'paging the list %j fails',
  async attributes => {
    const store = await setupLoadedGrid();
    await store.dispatch(ViewActions.fetchNext({ ...grid, attributes }));
    expect(store.getView()).toMatchObject({ error: true, isFetchingNext: false });
  },
);

test('a response without elements is a failure, not an empty page', async () => {
  const store = setup();
  await store.dispatch(ViewActions.fetch(grid));
  // `elements` is null here, so `sanitizePage` throws and the saga reports a failure.
  await store.respond(0, { elements: null });
  expect(store.getView()).toMatchObject({ error: true, isFetching: false });
});
