/*
 * Exercises the live event sagas, reducer and selectors together in a test store, with only the
 * HTTP call mocked. Each test queues answers, dispatches requests or live messages and reads the
 * outcome through the selectors. The content reducer takes part because the slice stores just
 * keys, while the records themselves live in the content slice.
 */
import { contentReducer } from '#/content/reducer';
import { flushPromises } from '#/testing/flushPromises';
import { setupTestStore } from '#/testing/setupTestStore';
import { LiveEventActions } from './actions';
import { liveEventReducer } from './reducer';
import { liveEventSagas } from './sagas';
import { LiveEventSelectors } from './selectors';

const event = (id: number) => ({ id, type: 'LIVE', live: true, title: `Event ${id}` });
/**
 * The totals are fixed: two pages and four events, however many ids are passed. Page 1 therefore
 * has more to load and page 2 doesn't.
 */
const page = (number: number, ...ids: number[]) => ({
  parsedData: { events: ids.map(event), page: number, totalPages: 2, totalResults: 4 },
});

const open = () =>
  setupTestStore({ content: contentReducer, liveEvent: liveEventReducer }, liveEventSagas);
const idsOf = (test: ReturnType<typeof open>) =>
  LiveEventSelectors.getBucket(test.getState()).contentList.map(record => record.id);

test('appends pages without duplicating events', async () => {
  const test = open();
  // The bucket counts as loading before any request is sent, so an empty list isn't taken for a
  // final result.
  expect(LiveEventSelectors.getBucket(test.getState())).toMatchObject({
    bucketId: 'LIVE',
    contentList: [],
    isFetching: true,
  });

  test.get.mockResolvedValueOnce(page(1, 1, 2));
  await test.dispatch(LiveEventActions.fetchRequest({ rpp: 2 }));
  expect(test.get).toHaveBeenCalledWith('/event/live', { queryParams: { rpp: 2 } });
  expect(LiveEventSelectors.getBucket(test.getState())).toMatchObject({
    isFetching: false,
    paging: { page: 1, moreDataAvailable: true },
  });

  // Event 2 is on both pages, as happens when the list shifts between requests. The total stays at
  // the server's 4 though three events are listed.
  test.get.mockResolvedValueOnce(page(2, 2, 3));
  await test.dispatch(LiveEventActions.fetchNextPageRequest({ p: 2, rpp: 2 }));
  expect(idsOf(test)).toEqual([1, 2, 3]);
  expect(LiveEventSelectors.getTotalCount(test.getState())).toBe(4);
  expect(LiveEventSelectors.getState(test.getState()).paging.moreDataAvailable).toBe(false);
});

test('drops a next page that arrives after a refresh has begun', async () => {
  const test = open();
  let respond = (_response: object) => {};
  // The first call stays pending until respond is called, and the second is answered at once. The
  // promise constructor runs its callback immediately, so respond is already set when it is
  // needed.
  test.get
    .mockReturnValueOnce(new Promise(resolve => (respond = resolve)))
    .mockResolvedValueOnce(page(1, 1));
  await test.dispatch(LiveEventActions.fetchNextPageRequest({ p: 3, rpp: 1 }));
  await test.dispatch(LiveEventActions.fetchRequest({ rpp: 1 }));
  // The late page arrives when its saga has been cancelled, so event 3 isn't added. The refresh
  // itself has reset isFetchingNext, since the cancelled saga reports neither success nor failure.
  respond(page(3, 3));
  await flushPromises();
  expect(idsOf(test)).toEqual([1]);
  expect(LiveEventSelectors.getState(test.getState()).isFetchingNext).toBe(false);
});

test.each([
  ['a refusal', () => Promise.reject(new Error('Network request failed'))],
  ['a page in place of the answer', async () => ({ parsedData: '<html>' })],
])('%s keeps the list and sets the error flag', async (_case, response) => {
  // The first request succeeds and fills the list; the second gets the bad response. The HTML case
  // reaches the same error flag because the API throws when there is no events array.
  const test = open();
  test.get.mockResolvedValueOnce(page(1, 1)).mockImplementationOnce(response);
  await test.dispatch(LiveEventActions.fetchRequest({ rpp: 1 }));
  await test.dispatch(LiveEventActions.fetchRequest({ rpp: 1 }));
  expect(idsOf(test)).toEqual([1]);
  expect(LiveEventSelectors.getState(test.getState())).toMatchObject({
    error: true,
    isFetching: false,
  });
});

describe('live messages', () => {
  async function openWith(...ids: number[]) {
    const test = open();
    test.get.mockResolvedValueOnce(page(1, ...ids));
    await test.dispatch(LiveEventActions.fetchRequest({ rpp: 20 }));
    // Brings the total in line with the ids given, as the page helper would leave it at 4.
    await test.dispatch(LiveEventActions.setCount(ids.length));
    return test;
  }
  const countOf = (test: ReturnType<typeof open>) =>
    LiveEventSelectors.getTotalCount(test.getState());

  // Event 7 raises the total from 1 to 2 and its removal lowers it to 1 again, without ever
  // entering the list.
  test('update only the count when the event is not being watched', async () => {
    const test = await openWith(1);
    await test.dispatch(
      LiveEventActions.addEvent({ content: event(7), shouldUpdateContent: false }),
    );
    expect(countOf(test)).toBe(2);
    await test.dispatch(
      LiveEventActions.removeEvent({ content: event(7), shouldUpdateContent: false }),
    );
    expect(countOf(test)).toBe(1);
    expect(idsOf(test)).toEqual([1]);
  });

  // The total goes from 2 to 1 and back. The record stays in the content slice after the removal,
  // with only its live flag turned off.
  test('update the list and the item when the event is being watched', async () => {
    const test = await openWith(1, 7);
    await test.dispatch(
      LiveEventActions.removeEvent({ content: event(7), shouldUpdateContent: true }),
    );
    expect(idsOf(test)).toEqual([1]);
    expect(test.getState().content.contents['LIVE.7']?.live).toBe(false);

    await test.dispatch(
      LiveEventActions.addEvent({ content: event(7), shouldUpdateContent: true }),
    );
    expect(idsOf(test)).toEqual([1, 7]);
    expect(test.getState().content.contents['LIVE.7']?.live).toBe(true);
    expect(countOf(test)).toBe(2);
  });

  test('never list an event twice, or an unknown event', async () => {
    const test = await openWith(1);
    await test.dispatch(
      LiveEventActions.addEvent({ content: event(1), shouldUpdateContent: true }),
    );
    // Going straight to addedEvent bypasses the saga that counts, so the total remains 1.
    await test.dispatch(LiveEventActions.addedEvent({ id: 99 }));
    expect(idsOf(test)).toEqual([1]);
    expect(countOf(test)).toBe(1);
  });

  // Compares the whole state, so a change to the count, the list or the records would fail the
  // test.
  test('are ignored without an id', async () => {
    const test = await openWith(1);
    const before = test.getState();
    await test.dispatch(LiveEventActions.addEvent({ content: {}, shouldUpdateContent: true }));
    await test.dispatch(LiveEventActions.removeEvent({ content: {}, shouldUpdateContent: true }));
    expect(test.getState()).toEqual(before);
  });
});

test('the row next to the player excludes the current event', async () => {
  const test = open();
  test.get.mockResolvedValueOnce(page(1, 1, 2));
  await test.dispatch(LiveEventActions.fetchRequest({ rpp: 2 }));
  const select = LiveEventSelectors.makeGetBucketExcludingContentId();
  expect(select(test.getState(), 1).contentList.map(record => record.id)).toEqual([2]);
  // With nothing to exclude, the very same bucket object comes back, not an equal copy.
  expect(select(test.getState(), null)).toBe(LiveEventSelectors.getBucket(test.getState()));
});
