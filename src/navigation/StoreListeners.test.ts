import { type AppStore, setStore } from '#/base/store';
import { ContentSelectors } from '#/content/selectors';
import type { ContentItem } from '#/content/types';
import { appState } from '#/platform/appState';
import { StoreListeners } from './StoreListeners';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

let premieres: ContentItem[] = [];
const listeners: (() => void)[] = [];
const dispatch = jest.fn();
const upcoming = jest.fn(() => premieres);
const listen = jest.spyOn(appState, 'addListener');
const returnToApp = () => listen.mock.lastCall?.[0]('active');

const premiere = (id: number, startsIn: number): ContentItem => ({
  id,
  type: 'VOD',
  duration: 600,
  premiereRelease: {
    type: 'PREMIERE',
    state: 'READY_FOR_RELEASE',
    scheduledAt: new Date(Date.now() + startsIn).toISOString(),
  } as ContentItem['premiereRelease'],
});

function change(next: ContentItem[]) {
  premieres = next;
  for (const listener of listeners) listener();
}

beforeAll(() => {
  jest.useFakeTimers();
  const subscribe = (listener: () => void) => listeners.push(listener);
  setStore({ getState: () => ({}), dispatch, subscribe } as unknown as AppStore);
  jest.spyOn(ContentSelectors, 'makeGetUpcomingPremiereVods').mockReturnValue(upcoming as never);
  StoreListeners.premiereVodStateChange();
});
beforeEach(() => dispatch.mockClear());
afterAll(() => jest.useRealTimers());

it('updates premieres just after the earliest one starts and after it ends', () => {
  const [first, second] = [premiere(1, 10 * MINUTE), premiere(2, 30 * MINUTE)];
  change([first, second]);
  change([{ ...first }, second]);
  jest.advanceTimersByTime(10 * MINUTE);
  expect(dispatch).not.toHaveBeenCalled();
  jest.advanceTimersByTime(200);
  expect(dispatch).toHaveBeenCalledTimes(1);

  change([{ ...first, isPremiereVodCurrentlyLive: true }, second]);
  jest.advanceTimersByTime(10 * MINUTE);
  expect(dispatch).toHaveBeenCalledTimes(2);
});

it('handles a premiere beyond the maximum timer delay', () => {
  change([premiere(3, 40 * DAY)]);
  jest.advanceTimersByTime(39 * DAY);
  expect(dispatch).not.toHaveBeenCalled();
  jest.advanceTimersByTime(2 * DAY);
  expect(dispatch).toHaveBeenCalledTimes(1);
});

it('catches up when the phone has slept past the start', () => {
  change([premiere(6, MINUTE)]);
  jest.setSystemTime(Date.now() + 10 * MINUTE);
  returnToApp();
  returnToApp();
  expect(dispatch).toHaveBeenCalledTimes(1);
});

it('cancels the timer when all premieres are over', () => {
  change([premiere(4, MINUTE)]);
  change([premiere(5, -DAY)]);
  jest.advanceTimersByTime(DAY);
  expect(dispatch).not.toHaveBeenCalled();
});
