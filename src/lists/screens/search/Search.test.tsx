import { act, fireEvent, screen } from '@testing-library/react-native';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { navigation } from '#/platform/navigation';
import { hostedSearch } from '#/platform/search';
import { setupTestApp } from '#/testing/setupTestApp';
import { LegacySearchActions } from '../../search/actions';
import { buildFilters, getSearchFilter } from '../../search/filters';
import { Search } from './Search';

jest.spyOn(hostedSearch, 'preload').mockReturnValue();
const track = jest.spyOn(AnalyticsManager, 'track').mockReturnValue();
const request = jest.spyOn(LegacySearchActions, 'fetchSearchRequest');

const advance = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const type = (text: string) => fireEvent.changeText(screen.getByTestId('SEARCH_BAR_FIELD'), text);
const getQueries = () => request.mock.calls.map(([{ query }]) => query);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

it('searches once per pause, also when cleared, but not after unmounting', () => {
  setupTestApp().render(<Search componentId="search" />);
  for (const text of ['k', 'ko', 'kos']) {
    type(text);
    advance(299);
  }
  advance(1);
  fireEvent.press(screen.getByTestId('ERASE_TEXT_BUTTON'));
  advance(300);
  type('late');
  screen.unmount();
  advance(300);
  expect(getQueries()).toEqual(['kos', '']);
  expect(track.mock.calls).toEqual([['search', { keyword: 'kos' }]]);
});

it.each([
  [undefined, 'held'],
  ['linked', 'linked'],
])('with the initial query %s, searches for "%s" as of now', (initialQuery, expected) => {
  const { store, render } = setupTestApp();
  store.dispatch(LegacySearchActions.fetchSearchFailure('held'));
  render(<Search componentId="search" initialQuery={initialQuery} />);
  advance(300);
  expect(getQueries()).toEqual([expected]);
  const upcoming = getSearchFilter(store.getState().search.filters, 'search-upcoming-bucket');
  expect(upcoming?.content).toBe(`type:LIVE_EVENT AND startDate > ${Date.now()}`);
});

it('keeps its text and repeats its search after another search screen has searched', () => {
  const { store, render } = setupTestApp();
  const bind = jest.spyOn(navigation, 'bindComponent');
  render(<Search componentId="first" initialQuery="first" />);
  const [, listener] = bind.mock.calls.find(([id]) => id === 'first') ?? [];
  advance(300);
  act(() => void store.dispatch(LegacySearchActions.fetchSearchFailure('second')));
  expect(screen.getByTestId('SEARCH_BAR_FIELD').props['value']).toBe('first');
  act(() => listener?.componentDidAppear?.({} as never));
  expect(getQueries()).toEqual(['first', 'first']);
});

it('paginates the partition row with its own filter', () => {
  const filter = getSearchFilter(buildFilters(0, ['team:a', 'team:b']), 'search--bucket');
  expect(filter).toEqual({ label: '', content: 'team:a OR team:b' });
});
