/*
 * Drives the promo sagas and reducer through a test store with mocked HTTP calls, fake timers and
 * a stub pop-up. `fetch` answers one request with the given promos and then skips the pop-up
 * delay, so a test can check the display, the acknowledgement and the slice straight after it.
 */
import { combineReducers } from 'redux';
import { lateImports } from '#/base/lateImports';
import type { RootState } from '#/base/store';
import { setupTestStore } from '#/testing/setupTestStore';
import { PromoActions } from './actions';
import { promoInitialState, promoReducer } from './reducer';
import { PromoSagas } from './sagas';

const promo = {
  id: 7,
  title: 'Fight night',
  description: '',
  image: '',
  cta: 'Watch',
  link: { linkUrl: 'https://arena.example' },
};

const showPromoPopUp = jest.fn();

function open() {
  const data = combineReducers({ promo: promoReducer }) as never;
  const test = setupTestStore({ data }, PromoSagas);
  test.put.mockResolvedValue({ response: {}, parsedData: undefined });
  const read = () => (test.getState() as RootState).data.promo;
  const fetch = async (...promoNotifications: unknown[]) => {
    test.get.mockResolvedValueOnce({ response: { ok: true }, parsedData: { promoNotifications } });
    await test.dispatch(PromoActions.fetchPromoRequest());
    // Covers the saga's 2000 ms wait before it offers the promo; without this step the stub would
    // not be called.
    jest.advanceTimersByTime(2000);
  };
  return { ...test, read, fetch };
}

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  showPromoPopUp.mockClear();
  // The saga reaches the pop-up through `lateImports` when its timer fires, so the stub has to be
  // in place by then.
  Object.assign(lateImports, { overlays: { showPromoPopUp } });
});
afterEach(() => jest.useRealTimers());

test('shows each promo once per launch, and a new one fully replaces the previous one', async () => {
  const test = open();
  await test.fetch(promo);
  expect(test.get).toHaveBeenCalledWith('/promo-notification', {
    queryParams: { maxNotifications: '1' },
  });
  await test.fetch(promo);
  expect(showPromoPopUp).toHaveBeenCalledTimes(1);
  expect(test.read()).toMatchObject({ ...promo, error: false });

  // Without a title and cta of its own, promo 8 must get blanks, not the texts of promo 7.
  await test.fetch({ id: 8, image: '/poster.png', link: promo.link });
  expect(showPromoPopUp).toHaveBeenCalledTimes(2);
  expect(test.read()).toMatchObject({ id: 8, title: '', cta: '' });
});

test.each([
  ['has nothing to show', { ...promo, title: '' }],
  ['has nothing to open', { ...promo, link: {} }],
])('acknowledges a promo that %s without showing it', async (_case, notice) => {
  const test = open();
  await test.fetch(notice);
  expect(test.put).toHaveBeenCalledWith('/promo-notification/7');
  expect(showPromoPopUp).not.toHaveBeenCalled();
  expect(test.read()).toEqual(promoInitialState);
});

test('neither shows nor acknowledges a missing promo or one without an id', async () => {
  const test = open();
  await test.fetch();
  expect(test.read().error).toBe(true);
  // With a null id there is nothing to acknowledge by, so the saga puts no action.
  await test.fetch({ ...promo, id: null });
  expect(test.put).not.toHaveBeenCalled();
  expect(showPromoPopUp).not.toHaveBeenCalled();
});

test('retries the acknowledgement until it succeeds, up to five attempts', async () => {
  const test = open();
  test.put.mockRejectedValue(new Error('Network request failed'));
  await test.dispatch(PromoActions.sendUserResponse({ id: 7 }));
  // Eight rounds make 24 seconds, well past the 15 that five attempts with their pauses take, so a
  // sixth call would show up.
  for (let round = 0; round < 8; round += 1) await jest.advanceTimersByTimeAsync(3000);
  expect(test.put).toHaveBeenCalledTimes(5);

  test.put.mockReset();
  // One rejection, then a result without a refusing status: the second attempt is accepted and
  // ends the retries.
  test.put.mockRejectedValueOnce(new Error('Time-out')).mockResolvedValue({ response: {} });
  await test.dispatch(PromoActions.sendUserResponse({ id: 7 }));
  for (let round = 0; round < 8; round += 1) await jest.advanceTimersByTimeAsync(3000);
  expect(test.put).toHaveBeenCalledTimes(2);
});
