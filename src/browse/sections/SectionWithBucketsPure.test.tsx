import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { FlatList, Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { TestIDs } from '#/base/TestIDs';
import type { ContentItem, ContentRow, Paging } from '#/content/types';
import { NavigationState } from '#/navigation/NavigationState';
import { WidgetManager } from '#/navigation/widget/WidgetManager';
import { host } from '#/platform/navigation';
import type { TabSelectedEvent } from '#/platform/navigation/types';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { setupTestApp } from '#/testing/setupTestApp';
import type { HeroSlider } from '../heroes/HeroSlider';
import type { Bucket } from '../rows/Bucket';
import { SectionWithBucketsPure, type SectionWithBucketsPureProps } from './SectionWithBucketsPure';

const MockRow = ({ banner, listIndex }: ComponentProps<typeof Bucket>) => (
  <Text>{`${listIndex} ${banner.title}`}</Text>
);
const MockHeroes = ({ isVisible }: ComponentProps<typeof HeroSlider>) => (
  <Text>{isVisible ? 'Heroes' : 'Heroes out of sight'}</Text>
);
jest.mock('../rows/Bucket', () => ({
  Bucket: (props: ComponentProps<typeof Bucket>) => <MockRow {...props} />,
}));
jest.mock('../heroes/HeroSlider', () => ({
  HeroSlider: (props: ComponentProps<typeof HeroSlider>) => <MockHeroes {...props} />,
}));

const scrollToIndex = jest.spyOn(FlatList.prototype, 'scrollToIndex').mockReturnValue();
const scrollToOffset = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockReturnValue();
const track = jest.spyOn(AnalyticsManager, 'track').mockReturnValue();

const noMore: Paging = { lastSeen: null, moreDataAvailable: false };
const more: Paging = { lastSeen: 'x', moreDataAvailable: true };

const makeRow = (name: string, fields: Partial<ContentRow> = {}): ContentRow => ({
  bucketId: name,
  exid: name,
  name,
  type: 'VOD',
  paging: noMore,
  contentList: [{ id: 1, type: 'VOD' }],
  ...fields,
});
const makeChannel = (id: number, categoryId: string): ContentItem => ({
  id,
  type: 'EPG',
  categoryId,
});

type Overrides = Partial<SectionWithBucketsPureProps>;
let change: (props: Overrides) => void;

function Page(first: SectionWithBucketsPureProps) {
  const [props, setProps] = useState<Overrides>({});
  change = next => act(() => setProps(current => ({ ...current, ...next })));
  return <SectionWithBucketsPure {...first} {...props} />;
}

function open(props: Overrides = {}) {
  const fetch = jest.fn();
  const fetchNext = jest.fn();
  setupTestApp().render(
    <SafeAreaInsetsContext value={{ top: 47, right: 0, bottom: 34, left: 0 }}>
      <Page
        buckets={[]}
        canSectionFetchMore={false}
        componentId="home"
        componentName="home"
        fetch={fetch}
        fetchNext={fetchNext}
        isFetching={false}
        section="home"
        {...props}
      />
    </SafeAreaInsetsContext>,
  );
  return { fetch, fetchNext };
}

const getList = () => screen.UNSAFE_getByProps({ testID: TestIDs.SCROLLABLE_LIST }).props;
const isShown = (text: string) => screen.queryByText(text) !== null;
const shortcuts = (names: string, paging = noMore) => ({
  items: [...names].map(name => ({ exid: name, name: `to ${name}` })),
  paging,
});
const rowsOf = (names: string) => [...names].map(name => makeRow(name));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

/** Rows after the first render only once the list has been laid out. */
async function findRow(text: string): Promise<void> {
  const list = screen.getByTestId(TestIDs.SCROLLABLE_LIST);
  const layout = { x: 0, y: 0, width: 400, height: 800 };
  fireEvent(list, 'layout', { nativeEvent: { layout } });
  fireEvent(list, 'contentSizeChange', 400, 200);
  await screen.findByText(text);
}

test('fetches once, shows a loader, then renders the rows', async () => {
  const { fetch } = open({ isFetching: true });
  expect(fetch).toHaveBeenCalledTimes(1);
  expect(screen.getByTestId(TestIDs.LOADER)).toBeTruthy();
  change({ isFetching: false, buckets: rowsOf('AB') });
  expect(isShown('0 A')).toBe(true);
  await findRow('1 B');
  expect(fetch).toHaveBeenCalledTimes(1);
});

test('shows the empty state with Retry, unless the page has heroes', () => {
  const { fetch } = open({ noResults: { title: 'noResultsHome' } });
  expect(isShown('No content available')).toBe(true);
  fireEvent.press(screen.getByText('Retry'));
  expect(fetch).toHaveBeenLastCalledWith(true);

  change({ heroes: [{ heroId: 1 }] });
  expect(isShown('Heroes')).toBe(true);
  expect(isShown('No content available')).toBe(false);
  change({ showHero: false });
  expect(isShown('Heroes')).toBe(false);
});

test('refetches an empty page when the device is back online', () => {
  const { fetch } = open({ isOffline: true });
  change({ isOffline: false });
  expect(fetch).toHaveBeenCalledTimes(2);
  change({ buckets: rowsOf('A') });
  change({ isOffline: true });
  change({ isOffline: false });
  expect(fetch).toHaveBeenCalledTimes(2);
});

test('requests more rows at the end of the list, or more channels on a guide-only page', () => {
  const { fetchNext } = open({ buckets: rowsOf('A'), canSectionFetchMore: true });
  act(() => getList().onEndReached());
  expect(fetchNext).toHaveBeenCalledWith({ bucketId: undefined });

  change({ buckets: [makeRow('G', { type: 'EPG' })], canBucketFetchMore: () => true });
  act(() => getList().onEndReached());
  expect(fetchNext).toHaveBeenLastCalledWith({ bucketId: 'G' });
});

test('offers Retry at the end of the list if more rows failed to load', () => {
  const { fetchNext } = open({ buckets: rowsOf('A'), canSectionFetchMore: true });
  change({ hasNextPageError: true });
  act(() => getList().onEndReached());
  expect(fetchNext).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Retry'));
  expect(fetchNext).toHaveBeenCalledWith({ bucketId: undefined });
});

test('scrolls from an anchor to its row, fetching the row first if it is missing', () => {
  const { fetchNext } = open({ buckets: rowsOf('AB'), bucketShortcuts: shortcuts('ABCDE') });
  fireEvent.press(screen.getByText('to B'));
  expect(scrollToIndex).toHaveBeenCalledWith(expect.objectContaining({ index: 1 }));

  fireEvent.press(screen.getByText('to E'));
  expect(fetchNext).toHaveBeenCalledWith({ lastSeen: 'C', rpp: 20 });
  change({ buckets: rowsOf('ABC') });
  expect(scrollToIndex).toHaveBeenCalledTimes(1);
  change({ buckets: rowsOf('ABCDE') });
  expect(scrollToIndex).toHaveBeenLastCalledWith(expect.objectContaining({ index: 4 }));
  expect(fetchNext).toHaveBeenCalledTimes(1);
});

test('repeats a jump while the list grows, until the user scrolls', () => {
  open({ buckets: rowsOf('ABC'), bucketShortcuts: shortcuts('ABC') });
  fireEvent.press(screen.getByText('to C'));
  act(() => getList().onContentSizeChange());
  expect(scrollToIndex).toHaveBeenCalledTimes(2);
  act(() => getList().onScrollBeginDrag({ nativeEvent: { contentOffset: { y: 0 } } }));
  act(() => getList().onContentSizeChange());
  expect(scrollToIndex).toHaveBeenCalledTimes(2);
});

test('scrolls to an unmeasured row in two steps, if it still exists', () => {
  open({ buckets: rowsOf('ABC'), bucketShortcuts: shortcuts('ABC') });
  fireEvent.press(screen.getByText('to C'));
  scrollToIndex.mockClear();
  const fail = () =>
    act(() => getList().onScrollToIndexFailed({ index: 2, averageItemLength: 300 }));
  fail();
  expect(scrollToOffset).toHaveBeenCalledWith({ offset: 600, animated: true });
  act(() => jest.advanceTimersByTime(100));
  expect(scrollToIndex).toHaveBeenCalledWith(expect.objectContaining({ index: 2 }));

  fail();
  change({ buckets: rowsOf('A') });
  act(() => jest.advanceTimersByTime(100));
  fail();
  screen.unmount();
  jest.runAllTimers();
  expect(scrollToIndex).toHaveBeenCalledTimes(1);
});

test('scrolls to a guide category once it is fully loaded', () => {
  const categories = ['A', 'B', 'C'].map(categoryId => ({ categoryId, title: `of ${categoryId}` }));
  const guide = (ids: string) => [
    makeRow('G', {
      type: 'EPG',
      categories,
      paging: more,
      contentList: [...ids].map((category, id) => makeChannel(id, category)),
    }),
  ];
  const { fetchNext } = open({ buckets: guide('AAB'), hasBackgroundVideo: true });
  fireEvent.press(screen.getByText('of B'));
  expect(fetchNext).toHaveBeenCalledWith({ bucketId: 'G', rpp: 18 });
  expect(scrollToOffset).not.toHaveBeenCalled();
  change({ buckets: guide('AABBC') });
  act(() => jest.advanceTimersByTime(50));
  expect(scrollToOffset).toHaveBeenCalledWith({ offset: 175, animated: true });
});

test('pauses heroes when they are scrolled mostly off screen', () => {
  open({ buckets: rowsOf('A'), heroes: [{ heroId: 1 }] });
  const scroll = (y: number) => {
    act(() => getList().onScroll({ nativeEvent: { contentOffset: { x: 0, y } } }));
    act(() => jest.advanceTimersByTime(50));
  };
  scroll(5000);
  expect(isShown('Heroes out of sight')).toBe(true);
  scroll(10);
  expect(isShown('Heroes')).toBe(true);
});

test('scrolls to the top when the active tab is pressed again, unless another screen covers the page', () => {
  let select: (event: TabSelectedEvent) => void = () => undefined;
  jest.spyOn(host, 'onTabSelected').mockImplementation(listener => {
    select = listener;
    return { remove: () => undefined };
  });
  const shown = jest.spyOn(NavigationState, 'componentName', 'get').mockReturnValue('home');
  open({ buckets: rowsOf('A'), tabIndex: 1 });
  select({ selectedTabIndex: 1, unselectedTabIndex: 0 });
  select({ selectedTabIndex: 0, unselectedTabIndex: 0 });
  shown.mockReturnValue('playlist');
  select({ selectedTabIndex: 1, unselectedTabIndex: 1 });
  expect(scrollToOffset).not.toHaveBeenCalled();

  // An iPhone's list rests below the status bar, at an offset that it only scrolls to on request.
  scrollToOffset.mockImplementationOnce(() => {
    expect(getList().scrollToOverflowEnabled).toBe(true);
  });
  shown.mockReturnValue('home');
  act(() => select({ selectedTabIndex: 1, unselectedTabIndex: 1 }));
  expect(scrollToOffset).toHaveBeenCalledWith({ offset: -47, animated: true });
  expect(getList().scrollToOverflowEnabled).toBe(false);
  shown.mockRestore();
});

test('titles schedule rows by day and updates the widget once', async () => {
  const setEvents = jest.spyOn(WidgetManager, 'setUpcomingEvents').mockReturnValue();
  const day = { id: 1, type: 'LIVE', startDate: new Date(2027, 0, 5, 20).getTime() };
  open({ isSchedule: true });
  change({ buckets: [makeRow('A', { contentList: [day] }), makeRow('B')] });
  expect(screen.getByText(/^0 .*5/)).toBeTruthy();
  await findRow('1 B');
  change({ buckets: [makeRow('A', { contentList: [day, { id: 2, type: 'LIVE' }] })] });
  expect(setEvents.mock.calls).toEqual([[[day]]]);
});

test('tracks each row on its first impression, if the realm enables it', () => {
  open({ buckets: rowsOf('AB') });
  expect(getList().onViewableItemsChanged).toBeUndefined();
  screen.unmount();

  const features = jest.spyOn(SupportedFeatures, 'dynamic', 'get');
  features.mockReturnValue({ enableCarouselPositionTracking: true } as never);
  const buckets = rowsOf('AB');
  open({ buckets });
  const { onViewableItemsChanged } = getList();
  const see = (...indices: number[]) =>
    onViewableItemsChanged({
      viewableItems: indices.map(index => ({ index, item: buckets[index] })),
    });
  see(0);
  see(0, 1);
  see(1);
  expect(track.mock.calls).toEqual([
    ['section.content.loaded', { id: 'A', rowName: 'A', rowPosition: 0, type: 'VOD' }],
    ['section.content.loaded', { id: 'B', rowName: 'B', rowPosition: 1, type: 'VOD' }],
  ]);
  features.mockRestore();
});
