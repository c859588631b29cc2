import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { FlatList } from 'react-native';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { ConnectionStateActions } from '#/base/state/connection/actions';
import { ContentActions, ContentActionTypes } from '#/content/actions';
import type { SectionPage } from '#/content/requests';
import type { ContentItem, ContentRow } from '#/content/types';
import { navigateToSeason } from '#/navigation/collections';
import { NavigationState } from '#/navigation/NavigationState';
import { setupTestApp } from '#/testing/setupTestApp';
import { Style } from '#/theme/Style';
import { SectionList } from './SectionList';
import { SectionListPure } from './SectionListPure';

jest.mock('#/navigation/collections');

const makeRow = (contentList: ContentItem[], moreDataAvailable = true): ContentRow => ({
  bucketId: 'row',
  contentList,
  paging: { lastSeen: 7, moreDataAvailable },
  type: 'VOD',
});
const video: ContentItem = { id: 1, type: 'VOD', title: 'Final' };
const getLabels = () =>
  screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel);
const reachEnd = () => act(() => screen.UNSAFE_getByType(FlatList).props.onEndReached());

it('renders the right card for each item type and skips unsupported types', () => {
  const kinds: Partial<ContentItem>[] = [
    { type: 'VOD' },
    { type: 'PLAYLIST', playlistType: 'BASIC', vodCount: 3 },
    { type: 'VOD_SEASON', episodeCount: 4, series: { seriesId: 9 } },
    { type: 'DATA_FEED' },
    { type: 'SECTION_LINK', sectionName: 'school' },
    { type: 'VOD_SERIES' },
    { type: 'EPG' },
  ];
  const items = kinds.map((kind, id) => ({ ...video, id, title: `Card ${id}`, ...kind }));
  setupTestApp().render(<SectionListPure buckets={[makeRow(items, false)]} componentId="home" />);
  expect(getLabels()).toEqual([
    'Card 0',
    'Card 1, 3 videos',
    'Card 2, 4 Episodes',
    'Card 3',
    'Card 4',
  ]);
  fireEvent.press(screen.getByLabelText('Card 2, 4 Episodes'));
  expect(navigateToSeason).toHaveBeenCalledWith('home', { seasonId: 2, selectedSeriesId: 9 });
});

it('shows the current programme of a live event', () => {
  const currentProgramme = {
    startDate: Date.now() - 60_000,
    endDate: Date.now() + 60_000,
    duration: 120_000,
    episode: 'Main card',
  };
  const event = { ...video, type: 'LIVE', programmingInfo: { currentProgramme } };
  setupTestApp().render(<SectionListPure buckets={[makeRow([event])]} />);
  screen.getByText('Final');
  screen.getByText('Main card');
});

it('offers Retry at its end if the next page failed to load', () => {
  const fetchNext = jest.fn();
  const buckets = [{ ...makeRow([video]), error: true }];
  setupTestApp().render(<SectionListPure buckets={buckets} fetchNext={fetchNext} />);
  reachEnd();
  expect(fetchNext).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Retry'));
  expect(fetchNext).toHaveBeenCalledWith('row');
});

it.each<[string, Partial<ComponentProps<typeof SectionListPure>>, boolean]>([
  ['there is more', {}, true],
  ['there is no more', { buckets: [makeRow([video], false)] }, false],
  ['the host wants no more', { shouldFetchMore: false }, false],
  [
    'the next page is on its way',
    { buckets: [{ ...makeRow([video]), isFetchingNext: true }] },
    false,
  ],
  ['it is no stored row', { buckets: [{ contentList: [video] }] }, false],
])('handles reaching the end of the list when %s', (_name, props, goesOn) => {
  const track = jest.spyOn(AnalyticsManager, 'track').mockReset();
  jest.spyOn(NavigationState, 'componentName', 'get').mockReturnValue('favourites');
  const fetchNext = jest.fn();
  setupTestApp().render(
    <SectionListPure buckets={[makeRow([video])]} fetchNext={fetchNext} {...props} />,
  );
  reachEnd();
  expect(fetchNext.mock.calls).toEqual(goesOn ? [['row']] : []);
  expect(track.mock.calls).toEqual(
    goesOn
      ? [
          [
            'favorites.more',
            { bucketId: 'row', lastSeen: '7', resultPerPage: Style.RESULTS_PER_BUCKET },
          ],
        ]
      : [],
  );
});

it('requests its section once and shows no empty state before the response', () => {
  const app = setupTestApp();
  const dispatch = jest.spyOn(app.store, 'dispatch');
  app.render(<SectionList resultPerPage={12} section="news" />);
  expect(dispatch.mock.calls).toEqual([
    [
      ContentActions.fetchContentRequest({
        section: 'news',
        endpoint: undefined,
        sectionProps: { displayGeoblocked: expect.anything(), resultPerPage: 12 },
      }),
    ],
  ]);
  expect(screen.queryByText('No content available')).toBeNull();
});

it('refetches on reconnect unless it already has content', () => {
  const app = setupTestApp();
  const connect = (isConnected: boolean) => {
    const network = { type: 'wifi' as const, isConnected, isInternetReachable: isConnected };
    act(() => void app.store.dispatch(ConnectionStateActions.updateNetwork(network)));
  };
  connect(false);
  app.render(<SectionList resultPerPage={12} section="news" />);
  const dispatch = jest.spyOn(app.store, 'dispatch');
  const countRequests = () =>
    dispatch.mock.calls.filter(
      ([action]) => 'type' in action && action.type === ContentActionTypes.FETCH_CONTENT_REQUEST,
    ).length;
  connect(true);
  expect(countRequests()).toBe(1);

  const page = {
    section: 'news',
    buckets: [{ exid: 'row', type: 'VOD_VIDEO', contentList: [video] }],
  };
  act(() => void app.store.dispatch(ContentActions.fetchContentSuccess(page as SectionPage)));
  connect(false);
  connect(true);
  expect(countRequests()).toBe(1);
});
